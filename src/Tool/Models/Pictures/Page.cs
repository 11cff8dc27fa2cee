using Tool.Models.Bricks;
using Tool.Models.Rendering;
using Tool.Models.Rules;

namespace Tool.Models.Pictures;

/// <summary>A page of the instructions that adds bricks, or plugs a cable in.</summary>
/// <param name="Built">All that stands afterwards.</param>
/// <param name="IsTurned">Whether it is seen from another side than the page before.</param>
internal sealed record Page(BuildStage Stage, IReadOnlyList<Brick> Added, IReadOnlyList<Brick> Built, View View, bool IsTurned)
{
    /// <summary>The cable that it plugs in, on a page that adds no bricks.</summary>
    public Cable? Plugged { get; init; }

    /// <summary>The end of it that is pointed out.</summary>
    public Plug Plug { get; init; }

    /// <summary>The page before has taken the cable from the table, and plugged its other end in.</summary>
    public bool IsContinued { get; init; }

    /// <summary>All cables that are plugged in afterwards.</summary>
    public IReadOnlyList<Cable> Cables { get; init; } = [];
}
