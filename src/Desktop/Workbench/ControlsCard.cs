/*
 * Builds a card whose controls act on each other and on the image passed in. The slider sets how
 * much of the image is filled, the drop-down its mode and the toggles its colour, each by a
 * handler on its change event. The two text fields have no handler here and are only there to be
 * typed into.
 */
using Cardboard;
using Engine.Drawing;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;

namespace Desktop.Workbench;

/// <summary>Everything that can be pressed, dragged or typed into. Most of it changes the sample picture.</summary>
internal sealed class ControlsCard(Image sample)
{
    private static readonly Color[] Colors = [Paints.Paper, Paints.Blue, Paints.Green, Paints.Orange];

    public RectTransform Build(Transform parent)
    {
        var card = parent.Card("Controls", share: 1.3f);
        AddButton(card);
        AddColors(card);

        var slider = card.Slider("Slider");
        // Subscribed before the value is set, so that a change raised by setting it reaches the
        // image.
        slider.ValueChanged += value => sample.FillAmount = value;
        slider.Value = 0.8f;

        var mode = card.DropDown("Mode");
        mode.Options = Enum.GetNames<ImageMode>();
        // The position in the list is cast to the enum, which holds only while the modes are
        // numbered from 0 without gaps.
        mode.ValueChanged += value => sample.Mode = (ImageMode)value;
        mode.Value = (int)ImageMode.Filled;

        card.Field("Name", hint: "Type a name");
        card.Field("Lines", hint: "Type some lines", lines: 3);
        AddWatcher(card);
        return card;
    }

    private static void AddWatcher(Transform card)
    {
        var button = card.Action("Developers' window", Paints.Grey);
        var watcher = button.With<WorldWatcher>(made => made.Enabled = false);
        button.Clicked += () =>
        {
            watcher.Enabled = !watcher.Enabled;
            watcher.World.Log.Log(watcher.Enabled ? "The developers' window is open." : "It was closed.");
        };
    }

    private static void AddButton(Transform card)
    {
        var row = card.Place("Row").Row(Sizes.Tight);
        var button = row.Action("Press me");
        var presses = 0;
        button.Clicked += () => button.Caption().Text = $"Pressed {++presses}×";
        row.ToggleButton("Lock", Sign.Lock, Paints.Red).Square(Sizes.Line).ValueChanged += isLocked => button.Interactable = !isLocked;
    }

    private void AddColors(Transform card)
    {
        var group = card.Pair().With<ToggleGroup>();
        foreach (var color in Colors)
        {
            var toggle = group.ToggleButton("Color", Sign.Tick, color).Sized(height: Sizes.Line).GrowWide();
            toggle.Face().PaintWhenOn = color;
            // Set before the handler below is attached, so that building the toggles leaves the
            // image's colour alone.
            toggle.IsOn = color == Paints.Paper;
            toggle.Group = group;
            toggle.Following(() => toggle.Face().Sign!.Enabled = toggle.IsOn);
            // A toggle that goes off keeps the colour, so the one that goes on decides, whichever
            // reports first.
            toggle.ValueChanged += isOn => sample.Color = isOn ? color : sample.Color;
        }
    }
}
