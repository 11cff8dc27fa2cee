using System.Numerics;

namespace Programming;

internal static class LongPressSpinnerTemplate
{
    /// <summary>Wide enough to show around a finger.</summary>
    private static readonly Vector2 Size = new(96);

    public static void Build(EngineObject home)
    {
        var track = AddPicture(home, "Track");
        var ring = AddPicture(home, "Ring");
        ring.Mode = ImageMode.Filled;
        home.AddComponent<LongPressSpinner>(made => (made.BackgroundImage, made.SpinnerImage) = (track, ring));
    }

    private static Image AddPicture(EngineObject home, string name) => home.Transform.AddChild<Image>(name, made =>
    {
        made.Sprite = home.World.Resources.Load<Sprite>("Programming/LongPress/" + name);
        made.TakesHits = false;
        made.RectTransform.SizeDelta = Size;
    });
}
