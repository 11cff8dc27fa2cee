using System.Numerics;

namespace Kivo.Nodra;

/// <summary>A model of bricks, as its file tells it.</summary>
public sealed class Nodra
{
    public Brick[] bricks { get; set; } = [];

    public NodraCamera? camera { get; set; }

    /// <summary>Those at the top of the tree.</summary>
    public BrickGroup[]? groups { get; set; }

    public Version? nodraVersion { get; set; }

    public string? name { get; set; }

    public sealed record Brick(string designId, Brick.Part[] parts, int refId)
    {
        /// <param name="bones">One slot, which is empty when the part has no bone.</param>
        public sealed record Part(Part.Bone?[] bones, int[]? decorations, string designId, int[] materials, int refId)
        {
            /// <summary>Where its part sits, in the scene's frame.</summary>
            public sealed record Bone(Vector3 position, int refId, Quaternion rotation);
        }
    }

    public sealed class BrickGroup
    {
        public BrickGroup[]? children { get; set; }

        public BrickGroup? parent { get; set; }

        /// <summary>Its own parts. A group at the top has those of all groups below it as well, depth first.</summary>
        public int[] partRefs { get; set; } = [];
    }

    public sealed record NodraCamera(float distance, float fov, float[] transformation);
}
