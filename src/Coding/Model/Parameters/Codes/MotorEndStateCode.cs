/*
 * Numbers the three states in which a motor can end, from 0.
 */
namespace Programming;

internal enum MotorEndStateCode
{
    Drift = 0,
    Brake = 1,
    Hold = 2,
}
