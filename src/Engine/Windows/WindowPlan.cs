using System.Drawing;
using Color = Engine.Drawing.Color;

namespace Engine.Windows;

/// <summary>A window that is yet to be opened. Sizes are in the desktop's units: on a high-density screen they take more pixels.</summary>
/// <param name="Least">The user can't make it smaller.</param>
public sealed record WindowPlan(string Title, Size Size, Size Least = default)
{
    /// <summary>Its upper left corner on the desktop; none leaves that to the desktop.</summary>
    public Point? Place { get; init; }

    /// <summary>Whether it takes the keys and the wheel from the window that has them, as it opens.</summary>
    public bool TakesFocus { get; init; } = true;

    /// <summary>Shows where another window is to lie over it and doesn't yet.</summary>
    public Color Ground { get; init; }

    /// <summary>
    /// Puts windows side by side in the middle of a room. Where that is too small they all give way alike, but none below
    /// its least size; only then do they overlap.
    /// </summary>
    public static WindowPlan[] InRow(Rectangle room, params WindowPlan[] plans)
    {
        var wanted = plans.Sum(plan => plan.Size.Width);
        var free = Math.Min(wanted, room.Width);
        var left = room.X + ((room.Width - free) / 2);
        var row = new WindowPlan[plans.Length];
        for (var i = 0; i < plans.Length; i++)
        {
            var plan = plans[i];
            var width = Math.Max(plan.Least.Width, free * plan.Size.Width / wanted);
            var height = Math.Max(plan.Least.Height, Math.Min(plan.Size.Height, room.Height));
            var place = new Point(Math.Max(room.X, Math.Min(left, room.Right - width)), room.Y + Math.Max(0, (room.Height - height) / 2));
            row[i] = plan with { Size = new Size(width, height), Place = place };
            (left, free, wanted) = (left + width, free - width, wanted - plan.Size.Width);
        }

        return row;
    }

    /// <summary>The upper left corner of a window that lies over another's middle, and wholly in the room if that is large enough.</summary>
    public static Point Over(Rectangle owner, Size size, Rectangle room)
    {
        var (left, top) = (owner.X + ((owner.Width - size.Width) / 2), owner.Y + ((owner.Height - size.Height) / 2));
        return new Point(Math.Max(room.X, Math.Min(left, room.Right - size.Width)), Math.Max(room.Y, Math.Min(top, room.Bottom - size.Height)));
    }

    internal WindowPlan Scaled(float factor) => this with { Size = Size.Round(Size * factor), Least = Size.Round(Least * factor) };
}
