/*
 * Builds the number pad's grid and supplies the template from which NumberPadAdorner makes its
 * keys.
 */
using Cardboard;

namespace Programming;

/// <summary>White keys like a pocket calculator's. The one that shows a sign keeps its paint.</summary>
internal static class NumberPadTemplate
{
    private static readonly Template Button = new("Key", BuildButton);

    public static void Build(EngineObject home)
    {
        // Three columns turn the pad's order of creation into the rows 7 8 9, 4 5 6, 1 2 3 and
        // last the sign, 0 and the separator.
        var keys = home.Place().Place("Keys").Stretch(top: 11).Grid(cellWidth: 59, cellHeight: 61, spacing: 5, columns: 3);
        home.AddComponent<NumberPadAdorner>(pad => (pad.ButtonArea, pad.ButtonTemplate) = (keys, Button));
    }

    private static void BuildButton(EngineObject home)
    {
        var key = home.Key(sign: null);
        var normal = key.Patch.Patch("Normal", Color.White).Inset(-0.5f);
        var pushed = key.Patch.Patch("Pushed", Paints.Yellow).Inset(-0.5f);
        // Stays empty until NumberPadButton writes the text, and is destroyed when the key shows a
        // picture.
        var digit = key.Patch.Text("Digit", "", Letters.Title.OneLine.OfSize(32));
        key.SinkWith(pushed);
        key.With<NumberPadButton>(button =>
        {
            button.HitArea = key.GetComponent<Image>()!;
            button.NormalImage = normal;
            button.PushedImage = pushed;
            button.Value = digit;
        });
    }
}
