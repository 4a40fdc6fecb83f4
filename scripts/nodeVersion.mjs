// Imported before everything else, so it only uses syntax that an old Node understands.
const [major = 0, minor = 0] = process.versions.node.split('.').map(Number)
const serves = (major === 20 && minor >= 19) || (major === 22 && minor >= 13) || major > 22

if (!serves) {
  console.error(
    `Talvo needs Node 20.19, 22.13 or newer, and this is ${process.versions.node}: install a newer one.`,
  )
  process.exit(1)
}
