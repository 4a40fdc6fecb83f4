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

/**
 * Sends guests to the first page if they want to open a calculator that needs an account. That page then offers to sign
 * up.
 */
export function RequireAppAccess({ children }: { children: ReactNode }) {
  const { user, isLoading } = useAuth()
  const [tool] = useState(() => new URLSearchParams(window.location.search).get('tool'))
  if (isLoading) return <PageSkeleton />
  if (!user && isToolKey(tool) && !isGuestTool(tool)) return <SignUpFirst tool={tool} />
  return children
}
