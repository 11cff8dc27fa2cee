using Pivra;

namespace Programming;

/// <summary>Hands commands to motors that know their position.</summary>
public abstract class MotorWithTachoController
{
    private static readonly ClassWide<MotorWithTachoController?> Registered = new();

    /// <summary>None until it has been initialised.</summary>
    public static MotorWithTachoController? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    /// <summary>Forgets the maximum powers that a program has set.</summary>
    public abstract void ResetMaxPower();
}
