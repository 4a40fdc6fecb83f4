import { AdminTab } from '../kit/AdminTab'

export const AdminUsers = () => <AdminTab title="Users">{null}</AdminTab>
