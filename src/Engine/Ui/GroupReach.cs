using System.Numerics;
using Engine.Geometry;

namespace Engine.Ui;

/// <summary>The area that a group takes with everything below it.</summary>
/// <param name="Size">The size that the group itself had.</param>
/// <param name="Layers">Those that its camera showed.</param>
internal readonly record struct GroupReach(Rect Area, Vector2 Size, uint? Layers);
