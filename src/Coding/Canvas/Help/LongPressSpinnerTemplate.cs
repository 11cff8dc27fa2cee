using Cardboard;

namespace Programming;

internal static class LongPressSpinnerTemplate
{
    /// <summary>Wide enough to show around a finger.</summary>
    private const float Size = 96;

    public static void Build(EngineObject home)
    {
        var track = home.Transform.Picture("Programming/LongPress/Track", Size);
        var ring = home.Transform.Picture("Programming/LongPress/Ring", Size);
        ring.Mode = ImageMode.Filled;
        home.AddComponent<LongPressSpinner>(made => (made.BackgroundImage, made.SpinnerImage) = (track, ring));
    }
}
