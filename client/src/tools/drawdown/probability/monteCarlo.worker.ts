import { answer } from '../../kit/calculation/answer'
import { simulateMarkets } from './simulateMarkets'

answer(simulateMarkets)
