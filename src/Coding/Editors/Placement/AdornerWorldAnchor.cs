using System.Numerics;

namespace Programming;

/// <summary>Where in the world something lies at which an editor is to open.</summary>
/// <param name="worldCorners">Bottom left, top left, top right, bottom right.</param>
public readonly record struct AdornerWorldAnchor(Vector3[] worldCorners, float zPosition);
