using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Objects;
using Engine.Resources;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Ui.Layouts;

namespace Desktop.Workbench;

/// <summary>The look of the workbench: sheets of card on a table, with bright enamelled controls.</summary>
internal sealed class Kit(ResourceLibrary resources)
{
    public const float RowHeight = 44;

    public static readonly Color Ink = Color.FromHex("#4a3524");
    public static readonly Color Blue = Color.FromHex("#2f7fd6");
    public static readonly Color Green = Color.FromHex("#3aa655");
    public static readonly Color Orange = Color.FromHex("#f08a24");
    public static readonly Color Red = Color.FromHex("#d9483b");

    public Sprite Picture(string name) => resources.Load<Sprite>($"Workbench/{name}") ?? throw new FileNotFoundException($"The picture \"{name}\" is missing in content/resources/Workbench.");

    /// <summary>The place of the cards, on a canvas over the whole screen.</summary>
    public static RectTransform Cards(World world)
    {
        var canvas = world.CreateObject("Canvas").AddComponent<Canvas>();
        canvas.Object.AddComponent<CanvasScaler>(made =>
        {
            made.Mode = ScaleMode.ReferenceResolution;
            made.ReferenceResolution = new Vector2(1280, 800);
            made.Match = 1;
        });
        return canvas.Transform.AddChild<HorizontalLayout>("Cards", made =>
        {
            made.ExpandsWidth = true;
            made.ExpandsHeight = true;
            made.Spacing = 4;
        }).RectTransform;
    }

    /// <summary>A sheet with a heading, on which things follow each other downwards.</summary>
    /// <param name="share">How wide it is, weighed against the other cards.</param>
    public RectTransform Card(Transform parent, string heading, float share = 1)
    {
        var card = Stretch(parent, heading, "Card");
        card.Object.AddComponent<VerticalLayout>(made =>
        {
            made.Padding = new Border(26, 28, 26, 20);
            made.Spacing = 12;
            made.ExpandsWidth = true;
        });
        card.Object.AddComponent<LayoutElement>(made => (made.MinWidth, made.PreferredWidth, made.FlexibleWidth) = (0, 0, share));
        Text(card.Transform, heading, 24).Style = new TextStyle { Size = 24, Bold = true };
        return card.RectTransform;
    }

    /// <summary>Rows to scroll, in all the height that a card has left.</summary>
    public static T List<T>(Transform card, float spacing, float padding = 0) where T : ScrollView, new()
    {
        var list = card.AddChild<T>("List");
        list.Object.AddComponent<LayoutElement>(made => made.FlexibleHeight = 1);
        list.Object.AddComponent<Image>(made => made.Color = Color.FromHex("#efe2c8"));
        list.Object.AddComponent<Mask>();

        list.Content = list.Transform.AddChild<VerticalLayout>("Rows", made =>
        {
            made.Padding = new Border(padding, padding, padding, padding);
            made.Spacing = spacing;
            made.ExpandsWidth = true;
        }).RectTransform;
        list.Content.Pin(new Vector2(0, 1), Vector2.Zero, Vector2.Zero);
        list.Content.AnchorMax = Vector2.One;
        return list;
    }

    /// <summary>Things side by side.</summary>
    public RectTransform Row(Transform parent, float height = RowHeight)
    {
        var row = parent.AddChild<HorizontalLayout>("Row", made =>
        {
            made.Spacing = 12;
            made.ExpandsWidth = true;
            made.ExpandsHeight = true;
        });
        row.Object.AddComponent<LayoutElement>(made => (made.MinHeight, made.FlexibleHeight) = (height, 0));
        return row.RectTransform;
    }

    public Label Text(Transform parent, string text, float size = 17, HorizontalAlignment alignment = HorizontalAlignment.Left) => parent.AddChild<Label>(text, made =>
    {
        made.Text = text;
        made.Color = Ink;
        made.TakesHits = false;
        made.Style = new TextStyle { Size = size, Horizontal = alignment, Vertical = VerticalAlignment.Middle };
    });

    public Button Button(Transform parent, string text, Color color)
    {
        var button = Plate<Button>(parent, text, color);
        Caption(button.Transform, text);
        return button;
    }

    /// <summary>The text in the middle of a plate.</summary>
    public Label Caption(Transform plate, string text)
    {
        var label = Text(plate, text, alignment: HorizontalAlignment.Center);
        label.Color = Color.White;
        label.Style = label.Style with { Bold = true };
        label.RectTransform.Fill(new Border(0, 4, 0, 0));
        return label;
    }

    /// <summary>An enamelled plate that shows how its control is doing.</summary>
    public T Plate<T>(Transform parent, string name, Color color) where T : Selectable, new()
    {
        var plate = Stretch(parent, name, "Plate");
        var control = plate.Object.AddComponent<T>();
        plate.Object.AddComponent<StateTint>(made => made.Resting = color);
        return control;
    }

    /// <summary>The four tones of an enamelled tile, to be worn by an image in black.</summary>
    public static Material Enamel(string top, string bottom, string highlight, string shadow) => new(new BlockLook())
    {
        ["_TopColor"] = Color.FromHex(top),
        ["_BottomColor"] = Color.FromHex(bottom),
        ["_HighlightColor"] = Color.FromHex(highlight),
        ["_ShadowColor"] = Color.FromHex(shadow),
    };

    /// <summary>A picture of which only the middle is stretched.</summary>
    public Image Stretch(Transform parent, string name, string picture) =>
        parent.AddChild<Image>(name, made => (made.Sprite, made.Mode) = (Picture(picture), ImageMode.Sliced));

    /// <summary>A picture without a say in its parent's layout or in hits.</summary>
    public Image Mark(Transform parent, string picture, Color color) => parent.AddChild<Image>(picture, made =>
    {
        made.Sprite = Picture(picture);
        made.Color = color;
        made.KeepsAspect = true;
        made.TakesHits = false;
    });
}
