using System.Drawing;
using Color = Engine.Drawing.Color;

namespace Engine.Windows;

/// <summary>A window that is yet to be opened. Sizes are in the desktop's units: on a high-density screen they take more pixels.</summary>
/// <param name="Least">The user can't make it smaller.</param>
public sealed record WindowPlan(string Title, Size Size, Size Least = default)
{
    /// <summary>Its upper left corner on the desktop; none leaves that to the desktop.</summary>
    public Point? Place { get; private init; }

    /// <summary>Whether it begins so. Its size is the one that it has afterwards.</summary>
    public bool IsMaximized { get; private init; }

    /// <summary>The part of its width, at the right, that is kept for a second world.</summary>
    public float SideShare { get; private init; }

    /// <summary>Seen there until that world is.</summary>
    public Color Ground { get; private init; }

    /// <summary>Makes it wider for a second world. Whatever size the user gives it, both keep their shares.</summary>
    public WindowPlan WithSide(int width, Color ground)
    {
        var whole = Size.Width + width;
        return this with
        {
            Size = new Size(whole, Size.Height),
            SideShare = (float)width / whole,
            Ground = ground,
        };
    }

    /// <summary>Puts it into the middle of a room, which it fills if that is narrower than it would like.</summary>
    /// <param name="scale">How much larger the user has set everything there.</param>
    public WindowPlan FitInto(Rectangle room, float scale)
    {
        var wanted = Size.Round(Size * scale);
        var size = Smaller(wanted, room.Size);
        return this with
        {
            Size = size,
            IsMaximized = size.Width < wanted.Width,
            // Not scaled: a smaller screen may take this one's place, or join it, and the window must still fit there.
            Least = Smaller(Least, room.Size),
            Place = room.Location + ((room.Size - size) / 2),
        };
    }

    private static Size Smaller(Size one, Size other) => new(Math.Min(one.Width, other.Width), Math.Min(one.Height, other.Height));
}
