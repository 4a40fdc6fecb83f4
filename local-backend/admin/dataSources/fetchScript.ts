import type { SourceDefinition } from './catalogue'

export const SCRIPT_NAME = 'talvo-fetch.ps1'

/** Quotes a text for PowerShell so that nothing in it is run. PowerShell treats all of these as quotation marks. */
const quoted = (text: string) => `'${text.replace(/['‘’‚‛]/g, '$&$&')}'`

interface ScriptSettings {
  fileName: string
  /** Where the script sends the bundle, and the pass that allows it. */
  uploadUrl: string
  pass: string
  generatedFor: string
  serverVersion: string
}

/**
 * Fetches the official pages from the operator's own computer, since these sites shut out servers, and packs them with
 * a list of what they are. Runs in the PowerShell that comes with Windows.
 */
export function fetchScript(sources: readonly SourceDefinition[], settings: ScriptSettings): string {
  const { fileName, uploadUrl, pass, generatedFor, serverVersion } = settings
  // One page can hold the figures of several sources, and is fetched once.
  const urls = Array.from(new Set(sources.map(({ sourceUrl }) => sourceUrl)))
  const pages = urls.map((url, index) => {
    const keys = sources.filter(({ sourceUrl }) => sourceUrl === url).map(({ key }) => quoted(key))
    return `  @{ File = 'page-${index + 1}.html'; Url = ${quoted(url)}; Sources = @(${keys.join(', ')}) }`
  })
  return `# Fetches ${pages.length} official page(s) for Talvo, packs them into one ZIP file and uploads it.
# It reads public pages only, and changes nothing on this computer but that file.
$ErrorActionPreference = 'Stop'
$ProgressPreference = 'SilentlyContinue'
[Net.ServicePointManager]::SecurityProtocol = [Net.SecurityProtocolType]::Tls12

$Pages = @(
${pages.join('\n')}
)
$UploadUrl = ${quoted(uploadUrl)}
# Lets this script upload its results for one hour.
$Pass = ${quoted(pass)}

$Folder = Join-Path ([IO.Path]::GetTempPath()) ('talvo-' + [Guid]::NewGuid().ToString('N'))
New-Item -ItemType Directory -Path $Folder | Out-Null
$Results = @()
$LastHost = ''
foreach ($Page in $Pages) {
  $PageHost = ([Uri]$Page.Url).Host
  # These sites block anyone who sends requests too often.
  if ($PageHost -eq $LastHost) { Start-Sleep -Seconds 4 }
  $LastHost = $PageHost
  $Problem = $null
  try {
    Invoke-WebRequest -Uri $Page.Url -UseBasicParsing -TimeoutSec 60 -OutFile (Join-Path $Folder $Page.File)
    Write-Host ('OK      ' + $Page.Url)
  } catch {
    $Problem = $_.Exception.Message
    Write-Host ('FAILED  ' + $Page.Url + ' - ' + $Problem)
  }
  foreach ($Key in $Page.Sources) { $Results += @{ key = $Key; file = $Page.File; error = $Problem } }
}

$Manifest = @{
  generatedBy = ${quoted(fileName)}
  generatedFor = ${quoted(generatedFor)}
  serverVersion = ${quoted(serverVersion)}
  sources = @($Results)
}
ConvertTo-Json -InputObject $Manifest -Depth 4 | Set-Content -Path (Join-Path $Folder 'manifest.json') -Encoding UTF8

$Downloads = Join-Path $env:USERPROFILE 'Downloads'
$Bundle = Join-Path $Downloads ('talvo-bundle-' + (Get-Date -Format 'yyyyMMdd-HHmmss') + '.zip')
Compress-Archive -Path (Join-Path $Folder '*') -DestinationPath $Bundle
Remove-Item -Path $Folder -Recurse -Force
Write-Host ('Bundle: ' + $Bundle)

try {
  $Headers = @{ 'X-Upload-Pass' = $Pass }
  $Answer = Invoke-RestMethod -Uri $UploadUrl -Method Post -Headers $Headers -ContentType 'application/zip' -InFile $Bundle
  Write-Host ('Uploaded. Succeeded: ' + $Answer.ok + ', failed: ' + $Answer.failed + '. Review them in Data Health.')
} catch {
  Write-Host ('Not uploaded: ' + $_.Exception.Message)
  Write-Host 'Press "Upload bundle" in Data Health and choose the file above.'
}
`
}
