using Cardboard;

namespace Halix;

/// <summary>The app's name as a strip of blocks, led by the one with the face.</summary>
internal sealed class LogoStrip
{
    /// <summary>From one block to the next.</summary>
    public const float Pitch = 146;

    /// <summary>From the middle of the strip to that of its first block.</summary>
    public const float FaceX = -2.5f * Pitch;

    /// <summary>From the screen's upper edge to the strip's middle, on the title's sign.</summary>
    public const float OnSign = 146;

    private const float BlockSize = 172;

    public LogoStrip(Component parent)
    {
        Root = parent.Place("Logo").Center(width: 6 * Pitch, height: BlockSize);
        Letters = [.. Enumerable.Range(1, 5).Select(letter => Root.Picture($"Shell/Logo/Letter{letter}", BlockSize).Center(x: FaceX + letter * Pitch))];
        Face = BuildFace(Root).Center(x: FaceX);
    }

    public RectTransform Root { get; }

    public Image Face { get; }

    public Image[] Letters { get; }

    /// <summary>It blinks now and then, by the world's clock: one that takes another's place carries on.</summary>
    public static Image BuildFace(Component parent)
    {
        var face = parent.Picture("AppIcon", BlockSize);
        var lids = face.Picture("Shell/Logo/Lids").Stretch();
        return face.Following(() => lids.Enabled = face.World.Clock.Time % 2.6 is > 0.72 and < 0.86);
    }
}
