using System.Numerics;
using Tutorial;

namespace Halix;

/// <summary>
/// A place that the hand goes to. It is worked out whenever it is asked for, so the hand stays on its thing while the
/// canvas zooms or the window is resized. When the thing is gone, it stays where that was last.
/// </summary>
public sealed class HandSpot
{
    private readonly Transform element;
    private readonly Func<Vector2> find;
    private Vector2 point;
    private float scale = 1;

    private HandSpot(Transform element, Func<Vector2> find) => (this.element, this.find) = (element, find);

    public Vector2 ScreenPoint => element.IsAlive() ? point = find() : point;

    /// <summary>How large things are there: pixels to the unit of its element.</summary>
    public float Scale => element.IsAlive()
        ? scale = Vector2.Distance(TutorialHandUtility.GetScreenPoint(element, Vector2.Zero), TutorialHandUtility.GetScreenPoint(element, Vector2.UnitX))
        : scale;

    /// <summary>The middle of an element.</summary>
    public static HandSpot On(RectTransform element) => new(element, () => TutorialHandUtility.GetScreenPoint(element, element.Rect.Center));

    /// <param name="offset">From its pivot, in its own units.</param>
    public static HandSpot On(Transform element, Vector2 offset) => new(element, () => TutorialHandUtility.GetScreenPoint(element, offset));

    /// <param name="viewPoint">In shares of the screen.</param>
    /// <param name="asLargeAs">Gives its <see cref="Scale"/>.</param>
    public static HandSpot InView(Vector2 viewPoint, Transform asLargeAs) => new(asLargeAs, () => viewPoint * asLargeAs.World.Screen.Size);

    /// <summary>The screen around it.</summary>
    /// <param name="size">In the units of its element.</param>
    public Rect Around(Vector2 size) => new(ScreenPoint - (size * Scale / 2), size * Scale);

    /// <summary>Puts something there that is anchored at the lower left of a parent as large as the screen.</summary>
    public void Place(RectTransform thing) => thing.AnchoredPosition = TutorialHandUtility.GetBlockScreenSpacePosition((RectTransform)thing.Parent!, ScreenPoint);
}
