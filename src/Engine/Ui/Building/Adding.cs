using System.Numerics;
using Engine.Drawing;
using Engine.Objects;

namespace Engine.Ui.Building;

/// <summary>
/// Verbs that put something on a screen. Said to a component they make a child of its object; said to an object, such
/// as the empty one that a template is given, they dress that object itself.
/// </summary>
public static class Adding
{
    /// <summary>An empty object on its parent's layer.</summary>
    public static EngineObject Child(this Component parent, string name) => parent.Place(name).Object;

    /// <summary>A rectangle that shows nothing, for things that belong together.</summary>
    public static RectTransform Place(this Component parent, string name) => parent.Add<RectTransform>(name);

    public static RectTransform Place(this EngineObject home) => home.Transform as RectTransform ?? home.AddComponent<RectTransform>();

    /// <summary>A component on a new object in the middle of its parent.</summary>
    public static T Add<T>(this Component parent, string name, Action<T>? setUp = null) where T : Component, new() =>
        parent.Transform.AddChild<T>(name, added =>
        {
            added.Object.Layer = parent.Object.Layer;
            (added.Transform as RectTransform)?.AnchoredPosition = Vector2.Zero;
            setUp?.Invoke(added);
        });

    /// <summary>Puts another component beside this one, and gives the new one.</summary>
    public static T With<T>(this Component neighbour, Action<T>? setUp = null) where T : Component, new() => neighbour.Object.AddComponent(setUp);

    /// <summary>In one colour, over all of its parent. It takes hits, also when it is clear.</summary>
    public static Image Area(this Component parent, string name, Color color) => parent.Child(name).Area(color).Stretch();

    public static Image Area(this EngineObject home, Color color) => home.AddComponent<Image>(area => area.Color = color);

    /// <summary>In the sprite's own size and proportions. Pointers pass through it.</summary>
    public static Image Picture(this Component parent, string name, Sprite? sprite) => parent.Child(name).Picture(sprite);

    public static Image Picture(this EngineObject home, Sprite? sprite) => home.AddComponent<Image>(picture =>
    {
        picture.Sprite = sprite;
        picture.KeepsAspect = true;
        picture.TakesHits = false;
        picture.SetNaturalSize();
    });

    /// <summary>Stretched in its middle only, over all of its parent. It takes hits.</summary>
    public static Image Sliced(this Component parent, string name, Sprite? sprite) => parent.Child(name).Sliced(sprite).Stretch();

    public static Image Sliced(this EngineObject home, Sprite? sprite) =>
        home.AddComponent<Image>(picture => (picture.Sprite, picture.Mode) = (sprite, ImageMode.Sliced));

    /// <summary>Over all of its parent until it is placed. Pointers pass through it.</summary>
    public static Label Text(this Component parent, string name, string text, Lettering lettering) => parent.Child(name).Text(text, lettering).Stretch();

    public static Label Text(this EngineObject home, string text, Lettering lettering) => home.AddComponent<Label>(label =>
    {
        label.Text = text;
        label.Style = lettering.Style;
        label.Color = lettering.Color;
        label.TakesHits = false;
    });
}
