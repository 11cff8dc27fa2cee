/*
 * Lays out a picker's grid and describes the button that fills it. Build puts a picker of type T
 * on the home object and gives it the grid, the toggle group and the button template; BuildButton
 * makes one key and hands its parts to a SmallLibItemView.
 */
using System.Numerics;
using Cardboard;

namespace Programming;

/// <summary>White keys with a picture or a dot of colour each. The chosen one is yellow, in a blue frame.</summary>
internal static class SmallLibTemplate
{
    private const float Spacing = 5;
    /// <summary>
    /// The gap is taken off, so that a key and its spacing together fill ToggleSize points.
    /// </summary>
    private const float KeySize = (SmallLibAdorner.ToggleSize * BaseAdorner.UnitsPerPoint) - Spacing;

    private static readonly Template Button = new("Item", BuildButton);

    public static void Build<T>(EngineObject home) where T : SmallLibAdorner, new()
    {
        var grid = home.Place().Place("Items").Stretch().Grid(KeySize, KeySize, Spacing).GetComponent<GridLayout>()!;
        grid.Alignment = new Vector2(0.5f);
        home.AddComponent<T>(picker =>
        {
            picker.ButtonGrid = grid;
            picker.ToggleGroup = grid.With<ToggleGroup>();
            picker.ButtonTemplate = Button;
        });
    }

    private static void BuildButton(EngineObject home)
    {
        var key = home.Key(sign: null, Paints.Pale);
        var background = key.Patch.Patch("White", Color.White).Inset(-0.5f);
        // It reaches 4.5 beyond the white patch. The yellow inside is inset by 4, which leaves a
        // blue rim 4 wide. Inactive until the item view switches it on.
        var selected = background.Patch("Chosen", Paints.Blue).Inset(-4.5f).Inactive();
        selected.Patch("Paint", Paints.Yellow).Inset(4);

        var icon = background.Picture("Icon", sprite: null).Center(width: 44, height: 44);
        var dot = background.Picture("Dot", BodyParts.Sprite("whiteCircle")).Center(width: 42, height: 42);
        dot.Picture("Rim", BodyParts.Sprite("circleBorder")).Stretch();

        var toggle = key.With<Toggle>();
        key.With<SmallLibItemView>(view =>
        {
            view.Toggle = toggle;
            view.BackgroundImage = background;
            view.SelectedImage = selected;
            view.IconImage = icon;
            view.ColorImage = dot;
        });
    }
}
