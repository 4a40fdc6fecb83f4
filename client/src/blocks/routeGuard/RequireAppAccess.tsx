import { type ReactNode, useEffect, useState } from 'react'
import { Navigate } from 'react-router'
import { WEB_ROOT_PATH } from '../../data/paths'
import { isGuestTool, isToolKey } from '../../data/toolKeys'
import { useAuth } from '../../state/auth/authContext'
import { setPendingTool } from '../../state/pendingTool/pendingTool'
import { PageSkeleton } from '../pageSkeleton/PageSkeleton'

function SignUpFirst({ tool }: { tool: string }) {
  useEffect(() => setPendingTool(tool), [tool])
  return <Navigate to={WEB_ROOT_PATH} replace />
}

/** A guest who asks for a calculator that needs an account goes to the first page, which offers to sign up. */
export function RequireAppAccess({ children }: { children: ReactNode }) {
  const { user, isLoading } = useAuth()
  const [tool] = useState(() => new URLSearchParams(window.location.search).get('tool'))
  if (isLoading) return <PageSkeleton />
  if (!user && isToolKey(tool) && !isGuestTool(tool)) return <SignUpFirst tool={tool} />
  return children
}
