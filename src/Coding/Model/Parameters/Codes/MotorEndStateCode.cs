namespace Programming;

public enum MotorEndStateCode
{
    Drift = 0,
    Brake = 1,
    Hold = 2,
}
