using Engine.Ui.Controls;

namespace Cardboard;

/// <summary>Buttons, and the look of one for controls of any class. They are blue unless a paint is named.</summary>
public static class Buttons
{
    private const float CaptionedWidth = 220;
    private const float SignMargin = 0.13f;

    public static Button Button(this Component parent, string name, Sign? sign, Color? paint = null) => parent.Key(name, sign, paint).With<Button>();

    /// <summary>A button that stays yellow while it is on.</summary>
    public static Toggle ToggleButton(this Component parent, string name, Sign? sign, Color? paint = null) => parent.Key(name, sign, paint).With<Toggle>();

    /// <summary>Only the look: put the control beside it with <c>With</c>.</summary>
    public static Face Key(this Component parent, string name, Sign? sign, Color? paint = null) => parent.Child(name).Key(sign, paint);

    public static Face Key(this EngineObject home, Sign? sign, Color? paint = null)
    {
        var key = home.Area(Color.Clear).RectTransform;
        key.Size = new(Sizes.Button);
        key.Sliced("KeyCut").Stretch(left: -4, right: -4, top: 0, bottom: -8).PassingHits();
        var top = key.Place("Top").Stretch();
        top.Sliced("Key").Stretch(left: -4, right: -4, top: -4, bottom: 0).PassingHits();
        var patch = top.Patch("Paint", Color.White).Stretch(left: 5, right: 5, top: 4.5f, bottom: 11.5f);

        return key.With<Face>(face =>
        {
            face.Top = top;
            face.Patch = patch;
            face.Paint = paint ?? Paints.Blue;
            face.Sign = sign is { } shown ? patch.Picture("Sign", home.World.Sprite(shown)).Spanning(SignMargin, 1 - SignMargin, SignMargin, 1 - SignMargin) : null;
        });
    }

    /// <summary>Writes on a button, beside its sign. In a row it becomes as wide as that needs.</summary>
    public static T Captioned<T>(this T button, string text) where T : Component
    {
        button.Caption().Text = text;
        if (button.Object.Place() is { Width: Sizes.Button } square)
            square.Width = CaptionedWidth;
        return button;
    }

    /// <summary>For the one thing to do next: higher, with a sign and a caption to match. Say it before the caption.</summary>
    public static T Large<T>(this T button, float width) where T : Component
    {
        button.Face().IsLarge = true;
        return button.Sized(width, Sizes.LargeButton);
    }

    /// <summary>The label on a button, for a text that changes or is translated.</summary>
    public static Label Caption(this Component button) => button.Face().Caption;

    public static Face Face(this Component button) => button.GetComponent<Face>()
        ?? throw new InvalidOperationException($"'{button.Object.Path}' is no button of the kit: make it with Button or Key.");

    /// <summary>Makes a picture or a card answer the control beside it, by shrinking about its pivot.</summary>
    public static T Pressable<T>(this T thing, float shrinksBy = 0.06f) where T : Component
    {
        (thing.GetComponent<Graphic>() ?? thing.Object.Area(Color.Clear)).TakingHits();
        thing.With<Sinking>(made => (made.Shrinking, made.ShrinksBy) = (thing.Transform, shrinksBy));
        return thing;
    }

    public static T OnClick<T>(this T button, Action action) where T : Button
    {
        button.Clicked += action;
        return button;
    }

    /// <summary>A row of tabs, of which one is on at a time.</summary>
    public static ToggleGroup Tabs(this Component parent, string name) =>
        parent.Place(name).Row(Sizes.Tight, along: Align.Fill).Sized(height: Sizes.Button).With<ToggleGroup>();

    /// <summary>The first one starts as the one that is on.</summary>
    public static Toggle Tab(this ToggleGroup tabs, string name, Sign? sign)
    {
        var tab = tabs.ToggleButton(name, sign, Paints.Grey);
        tab.IsOn = tabs.Transform.Children.Count == 1;
        tab.Group = tabs;
        return tab;
    }
}
