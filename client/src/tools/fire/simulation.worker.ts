import { simulateFirePlan } from '../../engines/retirement/fireSimulation'
import { answer } from '../kit/calculation/answer'

answer(simulateFirePlan)
