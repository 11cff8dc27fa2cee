using static Tool.Art.Pen;

namespace Tool.Art.Tiles;

/// <summary>A part of an enamelled tile, in canvas units.</summary>
/// <param name="Shape">The whole body; the part is cut out of it.</param>
/// <param name="Border">Left, bottom, right and top: what keeps its size when the part is stretched.</param>
internal sealed record Tile(string Name, Figure Shape, int Left, int Right, int Height, string Border = "0 0 0 0", Tones? Tones = null) : IDrawing
{
    private const float Rim = 2.5f;
    private const float Lip = 4.5f;

    /// <summary>Room above the body for what sticks out there.</summary>
    public int Above { get; init; }

    /// <summary>Room below the part that stays empty, so that another one can begin there.</summary>
    public int Below { get; init; }

    /// <summary>Where on the body the part begins, for those that stand below others.</summary>
    public int Top { get; init; }

    /// <summary>
    /// How far down from its top a body gets darker. Below that it has one colour, so that parts can be stretched to
    /// different heights and still fit side by side.
    /// </summary>
    public int Falloff { get; init; } = 40;

    public string ToSvg()
    {
        var tones = Tones ?? Tones.Channels;
        var window = Box(Left, Top - Above, Right - Left, Above + Height, 0.01f);
        var rim = Shape - Shape.Move(0, Rim);
        var lip = Shape - Shape.Move(0, -Lip);
        return $"""
            <svg xmlns="http://www.w3.org/2000/svg" width="{Right - Left}" height="{Above + Height + Below}" data-border="{Border}">
              <linearGradient id="light" gradientUnits="userSpaceOnUse" x1="0" y1="{Above - Top}" x2="0" y2="{Above - Top + Falloff}">
                <stop stop-color="{tones.Top}"/>
                <stop offset="1" stop-color="{tones.Bottom}"/>
              </linearGradient>
              <path fill="url(#light)" d="{Data(Shape & window)}"/>
              <path fill="{tones.Highlight}" d="{Data(rim & window)}"/>
              <path fill="{tones.Shadow}" d="{Data(lip & window)}"/>
            </svg>

            """;
    }

    private string Data(Figure part) => PathText.Write(part.Move(-Left, Above - Top).Bright);
}
