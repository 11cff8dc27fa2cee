namespace Cardboard;

/// <summary>Distances and sizes, in canvas units.</summary>
public static class Sizes
{
    /// <summary>Between the parts of one thing.</summary>
    public const float Tight = 8;

    /// <summary>Between neighbours, and to the edge of the screen.</summary>
    public const float Gap = 16;

    /// <summary>Between groups, and from the edge of a board to what is on it.</summary>
    public const float Wide = 28;

    /// <summary>Nothing to tap is smaller.</summary>
    public const float LeastTap = 44;

    /// <summary>The height of fields, sliders, switches and rows.</summary>
    public const float Line = 52;

    public const float Button = 64;

    /// <summary>For the one thing to do next.</summary>
    public const float LargeButton = 88;

    /// <summary>How thick a board is at its lower edge.</summary>
    public const float Cut = 11;

    /// <summary>The padding of a row or a column that lies directly on a board.</summary>
    public static readonly Border OnBoard = Border.Of(sides: Wide, top: Wide, bottom: Wide + Cut);

    public static readonly Border OnPaper = Border.Of(sides: 24, top: 20, bottom: 22);
}
