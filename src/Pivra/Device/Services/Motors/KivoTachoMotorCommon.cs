/*
 * Gives tacho motors their mode numbers, the values of those modes and the basic commands. Each
 * value property looks its mode up with ValueForMode and may be null. The factory methods just
 * create a command; sending it is up to the caller.
 */
namespace KivoDeviceSDK;

/// <summary>What all motors with a tachometer share, single ones and pairs.</summary>
public abstract partial class KivoTachoMotorCommon(KivoService.Builder builder) : KivoService(builder), IKivoTachoMotor
{
    public const int MaxAllowedPower = 100;

    public int PowerModeNo => (int)MotorWithTachoMode.Power;

    public int SpeedModeNo => (int)MotorWithTachoMode.Speed;

    public int PositionModeNo => (int)MotorWithTachoMode.Position;

    public int AbsolutePositionModeNo => (int)MotorWithTachoMode.AbsolutePosition;

    public KivoValue? Speed => ValueForMode(SpeedModeNo);

    public KivoValue? Position => ValueForMode(PositionModeNo);

    public KivoValue? Power => ValueForMode(PowerModeNo);

    public KivoValue? AbsolutePosition => ValueForMode(AbsolutePositionModeNo);

    public bool IsInternalMotor => IsInternalService;

    /// <summary>
    /// These three are implemented explicitly because the nested command classes already have their
    /// names, and a class can't have a method and a nested type of one name.
    /// </summary>
    KivoServiceCommand IKivoMotorBase.SetPowerCommand(int power) => new SetPowerCommand { Power = power };

    KivoServiceCommand IKivoMotorBase.BrakeCommand() => new BrakeCommand();

    KivoServiceCommand IKivoMotorBase.DriftCommand() => new DriftCommand();
}
