namespace Programming.AtomicBlocks;

/// <summary>Worked out from where the stick stands, −100 to 100 on each axis.</summary>
internal abstract class JoystickValue : AbstractValueProvider
{
    public sealed override object? GetValue(IValueReadAccess scope) =>
        UIBlockWidgetPanel.Instance?.GetLatestValues(UIBlockType.Joystick) is [float x, float y] ? GetValue(x, y) : 0f;

    protected abstract float GetValue(float x, float y);
}

/// <summary>How far the stick is from the middle; negative when it is pulled back.</summary>
internal sealed class JoystickSpeedValue : JoystickValue
{
    protected override float GetValue(float x, float y) => MathF.Min(float.Hypot(x, y), 100) * (y < 0 ? -1 : 1);
}

/// <summary>Gentle near straight ahead and sharp at the sides. Pulled back, left and right change places.</summary>
internal sealed class JoystickSteeringValue : JoystickValue
{
    protected override float GetValue(float x, float y)
    {
        var turn = MathF.Atan2(y >= 0 ? x : -x, MathF.Abs(y)) / (MathF.PI / 2);
        return 50 * (turn + MathF.Pow(turn, 5));
    }
}
