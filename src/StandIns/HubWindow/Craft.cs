using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Files;
using Engine.Objects;
using Engine.Resources;
using Engine.Ui;
using Engine.Ui.Controls;

namespace StandIns.HubWindow;

/// <summary>Lays pictures, writing and buttons on the table. Places are counted from the middle of what they lie on, y upwards.</summary>
internal sealed class Craft
{
    public static readonly Color Ink = Color.FromHex("#43301d");
    public static readonly Color Blue = Color.FromHex("#2f7fd6");
    public static readonly Color Green = Color.FromHex("#2f9c4c");
    public static readonly Color Orange = Color.FromHex("#f08a24");
    public static readonly Color Red = Color.FromHex("#d9483b");
    public static readonly Color Purple = Color.FromHex("#8a58c8");
    public static readonly Color Grey = Color.FromHex("#7a6e62");

    private readonly ResourceLibrary pictures = new();

    public Craft() => pictures.AddFolder(Folders.Shipped("kit"));

    public Sprite Picture(string name) => pictures.Load<Sprite>(name) ?? throw new FileNotFoundException($"The picture \"{name}\" is missing in content/kit.");

    /// <summary>A place of its own for things that belong together.</summary>
    public static RectTransform Spot(Transform parent, string name, float x, float y, float width = 0, float height = 0)
    {
        var spot = parent.AddChild<RectTransform>(name);
        spot.Pin(new Vector2(0.5f), new Vector2(x, y), new Vector2(width, height));
        return spot;
    }

    /// <summary>A picture in its own size, which pointers pass through.</summary>
    public Image Lay(Transform parent, string picture, float x = 0, float y = 0)
    {
        var laid = parent.AddChild<Image>(picture, made =>
        {
            made.Sprite = Picture(picture);
            made.TakesHits = false;
        });
        laid.SetNaturalSize();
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

    public Image Tile(Transform parent, Color color, float x, float y, float width, float height)
    {
        var tile = Stretch(parent, "Tile", x, y, width, height);
        (tile.Color, tile.Material) = (Color.Black, Enamel.Of(color));
        return tile;
    }

    public static Label Write(Transform parent, string text, float x, float y, float size, HorizontalAlignment alignment = HorizontalAlignment.Center, bool isBold = false, float width = 200)
    {
        var label = parent.AddChild<Label>(text, made =>
        {
            made.Text = text;
            made.Color = Ink;
            made.TakesHits = false;
            made.Style = new TextStyle { Size = size, Bold = isBold, Horizontal = alignment, Vertical = VerticalAlignment.Middle, Wraps = false, RichText = false };
        });
        label.RectTransform.Pivot = new Vector2(alignment switch { HorizontalAlignment.Left => 0, HorizontalAlignment.Right => 1, _ => 0.5f }, 0.5f);
        (label.RectTransform.AnchoredPosition, label.RectTransform.SizeDelta) = (new Vector2(x, y), new Vector2(width, size * 1.4f));
        return label;
    }

    /// <summary>An enamelled button that goes down when it is pressed.</summary>
    public Button Button(Transform parent, string name, Color color, float x, float y, float width, float height)
    {
        var tile = Tile(parent, color, x, y, width, height);
        tile.Object.Name = name;
        tile.TakesHits = true;
        tile.Object.AddComponent<Sinking>();
        return tile.Object.AddComponent<Button>();
    }
}
