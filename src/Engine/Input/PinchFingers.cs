using System.Numerics;
using Engine.Objects;

namespace Engine.Input;

/// <summary>
/// Two fingers that the wheel, with Ctrl held, or a trackpad moves apart and together about the mouse. They lift when
/// nothing has moved them for a moment, and never tap. They keep away while the mouse holds something: they would take
/// hold of what lies beside it.
/// </summary>
internal sealed class PinchFingers(World world, Mouse mouse, TouchScreen screen)
{
    private const float NotchFactor = 1.15f;

    /// <summary>About that of a child's fingers. The closer they begin, the less a turn moves them.</summary>
    private const float StartReach = 100;

    private const double LongestRest = 0.25;

    private bool isDown;
    private long left; // Every pinch has fingers of its own, with negative numbers; the other is left + 1.
    private Vector2 center;
    private float reach;
    private double lastSpread;

    public void Turn(float notches, double now) => Spread(MathF.Pow(NotchFactor, notches), now);

    public void Spread(float factor, double now)
    {
        if (!screen.IsMultiTouch || mouse.IsHeld || !float.IsFinite(factor) || factor <= 0)
            return;

        lastSpread = now;
        if (!isDown)
        {
            (isDown, reach) = (true, StartReach);
            var room = new Vector2(reach, 0);
            center = Vector2.Clamp(mouse.Position, room, world.Screen.Size - room);
            left -= 2;
            screen.Land(left, center - new Vector2(reach, 0), now);
            screen.Land(left + 1, center + new Vector2(reach, 0), now);
        }

        reach *= factor;
    }

    /// <summary>Brings them to where the last frame's turns sent them.</summary>
    public void BeginFrame(double now)
    {
        if (!isDown)
            return;

        if (now - lastSpread > LongestRest)
        {
            Lift();
            return;
        }

        screen.Move(left, center - new Vector2(reach, 0));
        screen.Move(left + 1, center + new Vector2(reach, 0));
    }

    public void Lift()
    {
        isDown = false;
        screen.Lose(left);
        screen.Lose(left + 1);
    }
}
