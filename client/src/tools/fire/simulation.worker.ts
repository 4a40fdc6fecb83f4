import { simulateFirePlans } from '../../engines/retirement/fireSimulation'
import { answer } from '../kit/calculation/answer'

answer(simulateFirePlans)
