using System.Numerics;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Ui.Layouts;

namespace Desktop.Workbench;

/// <summary>Everything that can be pressed, dragged or typed into. Most of it changes the sample picture.</summary>
internal sealed class ControlsCard(Kit kit, Image sample)
{
    private static readonly Color[] Colors = [Color.White, Kit.Blue, Kit.Green, Kit.Orange];

    public void Build(Transform parent)
    {
        var card = kit.Card(parent, "Controls", share: 1.3f);
        AddButton(card);
        AddColors(card);
        AddSlider(card);
        AddDropDown(card);
        AddField(card, "Type a name", isMultiLine: false, Kit.RowHeight);
        AddField(card, "Type some lines", isMultiLine: true, 130);
        AddWatcher(card);
    }

    private void AddWatcher(Transform card)
    {
        var button = kit.Button(kit.Row(card), "Developers' window", Kit.Ink);
        var watcher = button.Object.AddComponent<WorldWatcher>(made => made.Enabled = false);
        button.Clicked += () =>
        {
            watcher.Enabled = !watcher.Enabled;
            watcher.World.Log.Log(watcher.Enabled ? "The developers' window is open." : "It was closed.");
        };
    }

    private void AddButton(Transform card)
    {
        var row = kit.Row(card);
        var button = kit.Button(row, "Press me", Kit.Blue);
        var isLocked = kit.Plate<Toggle>(row, "Lock", Kit.Red);
        var tick = kit.Mark(isLocked.Transform, "Tick", Color.White);
        tick.RectTransform.Pin(new Vector2(0, 0.5f), new Vector2(10, 2), new Vector2(24, 24));
        tick.Object.SetActive(false);
        var label = kit.Caption(isLocked.Transform, "Locked");

        var presses = 0;
        button.Clicked += () => button.Object.GetComponentInChildren<Label>()!.Text = $"Pressed {++presses}×";
        isLocked.ValueChanged += locked =>
        {
            tick.Object.SetActive(locked);
            label.RectTransform.Fill(new Border(locked ? 24 : 0, 4, 0, 0));
            button.Interactable = !locked;
        };
    }

    private void AddColors(Transform card)
    {
        var row = kit.Row(card);
        var group = row.Object.AddComponent<ToggleGroup>();
        foreach (var color in Colors)
        {
            var toggle = kit.Plate<Toggle>(row, "Color", color);
            var mark = kit.Mark(toggle.Transform, "Knob", color == Color.White ? Kit.Ink : Color.White);
            mark.RectTransform.Pin(new Vector2(0.5f), new Vector2(0, 2), new Vector2(16, 16));
            mark.Enabled = false;
            toggle.ValueChanged += isOn =>
            {
                mark.Enabled = isOn;
                if (isOn)
                    sample.Color = color;
            };
            toggle.Group = group;
        }

        row.Children[0].Object.GetComponent<Toggle>()!.IsOn = true;
    }

    private void AddSlider(Transform card)
    {
        var row = kit.Row(card);
        var slider = row.AddChild<Slider>("Slider");
        var way = kit.Stretch(slider.Transform, "Way", "Field");
        (way.RectTransform.AnchorMin, way.RectTransform.AnchorMax) = (new Vector2(0, 0.5f), new Vector2(1, 0.5f));
        way.RectTransform.SizeDelta = new Vector2(-36, 16);
        var bar = way.Transform.AddChild<Image>("Bar", made => made.Color = Kit.Orange);
        bar.RectTransform.Fill(new Border(4, 4, 0, 4));
        var knob = kit.Mark(way.Transform, "Knob", Kit.Orange);
        knob.TakesHits = true;
        knob.RectTransform.SizeDelta = new Vector2(34, 34);

        (slider.Bar, slider.Knob) = (bar.RectTransform, knob.RectTransform);
        slider.ValueChanged += value => sample.FillAmount = value;
        slider.Value = 0.8f;
    }

    private void AddDropDown(Transform card)
    {
        var dropDown = kit.Plate<DropDown>(kit.Row(card), "Mode", Kit.Green);
        dropDown.Caption = kit.Text(dropDown.Transform, "");
        dropDown.Caption.Color = Color.White;
        dropDown.Caption.RectTransform.Fill(new Border(14, 4, 40, 0));
        kit.Mark(dropDown.Transform, "Arrow", Color.White).RectTransform.Pin(new Vector2(1, 0.5f), new Vector2(-10, 2), new Vector2(26, 26));

        dropDown.ListTemplate = new Template("List", BuildList);
        dropDown.Options = Enum.GetNames<ImageMode>();
        dropDown.ValueChanged += value => sample.Mode = (ImageMode)value;
        dropDown.Value = (int)ImageMode.Filled;
    }

    private void BuildList(EngineObject made)
    {
        var sheet = made.AddComponent<Image>();
        (sheet.Sprite, sheet.Mode) = (kit.Picture("Field"), ImageMode.Sliced);
        sheet.RectTransform.SizeDelta = new Vector2(200, 300);
        var list = made.AddComponent<DropDownList>();
        list.Content = sheet.Transform.AddChild<VerticalLayout>("Content", layout =>
        {
            layout.Padding = new Border(6, 8, 6, 6);
            layout.ExpandsWidth = true;
        }).RectTransform;
        list.Content.Object.AddComponent<SizeFitter>(fitter => fitter.Height = FitMode.Preferred);
        list.Content.Pin(new Vector2(0, 1), Vector2.Zero, new Vector2(0, 100));
        (list.Content.AnchorMax, list.Content.SizeDelta) = (Vector2.One, Vector2.Zero);
        list.ItemTemplate = new Template("Item", BuildItem);
    }

    private void BuildItem(EngineObject made)
    {
        made.AddComponent<LayoutElement>(element => element.MinHeight = 36);
        made.AddComponent<Image>();
        var item = made.AddComponent<DropDownItem>();
        made.AddComponent<StateTint>(tint => tint.Resting = Color.White);
        item.Label = kit.Text(made.Transform, "");
        item.Label.RectTransform.Fill(new Border(36, 0, 0, 0));
        item.Mark = kit.Mark(made.Transform, "Tick", Kit.Green);
        item.Mark.RectTransform.Pin(new Vector2(0, 0.5f), new Vector2(6, 0), new Vector2(24, 24));
    }

    private void AddField(Transform card, string hint, bool isMultiLine, float height)
    {
        var frame = kit.Stretch(kit.Row(card, height), hint, "Field");
        var opening = frame.Transform.AddChild<Mask>("Opening").RectTransform;
        opening.Fill(new Border(12, 6, 12, 6));

        var alignment = isMultiLine ? VerticalAlignment.Top : VerticalAlignment.Middle;
        var marks = opening.AddChild<TextMarks>("Marks", made => made.Color = Kit.Blue);
        var text = kit.Text(opening, "");
        var placeholder = kit.Text(opening, hint);
        placeholder.Color = Kit.Ink.WithAlpha(0.45f);
        foreach (var label in (Label[])[text, placeholder])
            label.Style = label.Style with { Vertical = alignment, Wraps = isMultiLine };
        foreach (var part in (Graphic[])[marks, text, placeholder])
            part.RectTransform.Fill();

        var field = frame.Object.AddComponent<InputField>(made => made.IsMultiLine = isMultiLine);
        (field.Label, field.Placeholder, field.Marks) = (text, placeholder, marks);
    }
}
