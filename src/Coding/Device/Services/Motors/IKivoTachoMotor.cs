namespace KivoDeviceSDK;

/// <summary>A motor that knows how fast and how far it turns. Its readings are none until the hub reports the mode.</summary>
public interface IKivoTachoMotor : IKivoMotorBase
{
    int PowerModeNo { get; }

    int SpeedModeNo { get; }

    int PositionModeNo { get; }

    int AbsolutePositionModeNo { get; }

    KivoValue? Speed { get; }

    KivoValue? Position { get; }

    KivoValue? Power { get; }

    KivoValue? AbsolutePosition { get; }

    /// <summary>Whether it is built into the hub.</summary>
    bool IsInternalMotor { get; }
}
