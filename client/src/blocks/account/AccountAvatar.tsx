import { useAuth } from '../../state/auth/authContext'
import { Avatar } from '../../ui/avatar/Avatar'

/** The picture of the person who is signed in. */
export function AccountAvatar({ size }: { size: 'sm' | 'md' | 'lg' }) {
  const { profile, user } = useAuth()
  return (
    <Avatar
      name={profile?.display_name}
      username={profile?.username}
      email={user?.email}
      id={user?.id}
      size={size}
    />
  )
}
