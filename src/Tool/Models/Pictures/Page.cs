using Tool.Models.Bricks;
using Tool.Models.Rendering;

namespace Tool.Models.Pictures;

/// <summary>A page of the instructions that adds bricks.</summary>
/// <param name="Built">All that stands afterwards.</param>
/// <param name="IsTurned">Whether it is seen from another side than the page before.</param>
internal sealed record Page(BuildStage Stage, IReadOnlyList<Brick> Added, IReadOnlyList<Brick> Built, View View, bool IsTurned);
