using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Files;
using Engine.Objects;
using Engine.Resources;
using Engine.Ui;
using Engine.Ui.Controls;

namespace StandIns.HubWindow;

/// <summary>
/// Lays things on the table: the kit's in enamel, everything else in paper and painted board. Places are counted from the
/// middle of what a thing lies on, y upwards.
/// </summary>
public sealed class Craft
{
    public static readonly Color Ink = Color.FromHex("#4a3524");
    public static readonly Color Blue = Color.FromHex("#4676a8");
    public static readonly Color Green = Color.FromHex("#3b8a4a");
    public static readonly Color Orange = Color.FromHex("#d97a2b");
    public static readonly Color Red = Color.FromHex("#c2473a");
    public static readonly Color Grey = Color.FromHex("#7d6c5b");
    public static readonly Color Pale = Color.FromHex("#c3a479");

    private const float CutEdge = 5;

    private readonly ResourceLibrary pictures = new();

    public Craft() => pictures.AddFolder(Folders.Shipped("kit"));

    public Sprite Picture(string name) => pictures.Load<Sprite>(name) ?? throw new FileNotFoundException($"The picture \"{name}\" is missing in content/kit.");

    /// <summary>With a minus sign as it is printed.</summary>
    public static string Number(int number) => $"{number}".Replace('-', '−');

    /// <summary>A place for things that belong together.</summary>
    public static RectTransform Spot(Transform parent, string name, float x, float y, float width = 0, float height = 0)
    {
        var spot = parent.AddChild<RectTransform>(name);
        spot.Pin(new Vector2(0.5f), new Vector2(x, y), new Vector2(width, height));
        return spot;
    }

    /// <summary>A picture in its own size, or as wide as it is said to be. Pointers pass through it.</summary>
    public Image Lay(Transform parent, string picture, float x = 0, float y = 0, float? width = null)
    {
        var laid = parent.AddChild<Image>(picture, made =>
        {
            made.Sprite = Picture(picture);
            made.TakesHits = false;
        });
        var size = laid.NaturalSize;
        laid.RectTransform.SizeDelta = width is { } wanted ? size * (wanted / size.X) : size;
        laid.RectTransform.AnchoredPosition = new Vector2(x, y);
        return laid;
    }

    /// <summary>A picture of which only the middle is stretched.</summary>
    public Image Stretch(Transform parent, string picture, float x, float y, float width, float height)
    {
        var laid = Lay(parent, picture, x, y);
        laid.Mode = ImageMode.Sliced;
        laid.RectTransform.SizeDelta = new Vector2(width, height);
        return laid;
    }

    public void AddShadow(Transform parent, float x, float y, float width, float height)
    {
        const float blur = 40;
        Stretch(parent, "Shadow", x, y - 8, width + blur, height + blur).Color = Color.White.WithAlpha(0.45f);
    }

    /// <summary>An enamelled piece of the kit.</summary>
    public Image Tile(Transform parent, Color color, float x, float y, float width, float height)
    {
        var tile = Stretch(parent, "Tile", x, y, width, height);
        (tile.Color, tile.Material) = (Color.Black, Enamel.Of(color));
        return tile;
    }

    /// <summary>A piece of painted board that can be pressed.</summary>
    public Button Button(Transform parent, string name, Color paint, float x, float y, float width, float height)
    {
        var board = Stretch(parent, "Board", x, y, width, height);
        board.Object.Name = name;
        board.TakesHits = true;
        var painted = Stretch(board.Transform, "Paint", 0, 0, 0, 0);
        painted.Color = paint;
        painted.RectTransform.Fill(new Border(6, CutEdge + 6, 6, 4));
        board.Object.AddComponent<Sinking>(made => (made.Paint, made.Color) = (painted, paint));
        return board.Object.AddComponent<Button>();
    }

    public static Label Write(Transform parent, string text, float x, float y, float size, HorizontalAlignment alignment = HorizontalAlignment.Center, bool isBold = false)
    {
        var label = parent.AddChild<Label>(text, made =>
        {
            made.Text = text;
            made.Color = Ink;
            made.TakesHits = false;
            made.Style = new TextStyle { Size = size, Bold = isBold, Horizontal = alignment, Vertical = VerticalAlignment.Middle, Wraps = false, RichText = false };
        });
        var pivot = new Vector2(alignment switch { HorizontalAlignment.Left => 0, HorizontalAlignment.Right => 1, _ => 0.5f }, 0.5f);
        (label.RectTransform.Pivot, label.RectTransform.AnchoredPosition, label.RectTransform.SizeDelta) = (pivot, new Vector2(x, y), new Vector2(240, 1.4f * size));
        return label;
    }

    /// <summary>Writes a value that is kept up to date.</summary>
    public static Label Write<T>(Transform parent, Func<T> value, Func<T, string> text, float x, float y, float size, HorizontalAlignment alignment = HorizontalAlignment.Center, bool isBold = false)
    {
        var label = Write(parent, "", x, y, size, alignment, isBold);
        label.Object.AddComponent<LiveText<T>>(made => (made.Value, made.Text) = (value, text));
        return label;
    }
}
