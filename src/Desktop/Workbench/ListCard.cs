using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Ui.Layouts;

namespace Desktop.Workbench;

/// <summary>A text with everything a text can have, and a long list to scroll.</summary>
internal sealed class ListCard(Kit kit)
{
    private const int RowCount = 40;

    public void Build(Transform parent)
    {
        var card = kit.Card(parent, "Texts", share: 1.1f);
        var text = kit.Text(card, "A text may be <b>bold</b>, <i>slanted</i>, <color=#d9483b>red</color> or <size=24>large</size>, and goes on in the next line. Grüße! Привет! こんにちは!");
        text.Style = text.Style with { Vertical = VerticalAlignment.Top };

        var list = Kit.List<ScrollView>(card, spacing: 6, padding: 8);
        list.IsHorizontal = false;
        list.Content!.Object.AddComponent<SizeFitter>(made => made.Height = FitMode.Preferred);
        for (var i = 1; i <= RowCount; i++)
            AddRow(list.Content, i);
    }

    private void AddRow(Transform rows, int number)
    {
        var row = rows.AddChild<Image>($"Row {number}", made => made.Color = number % 2 == 0 ? Color.White : Color.FromHex("#fdf7ea"));
        row.Object.AddComponent<LayoutElement>(made => made.MinHeight = 36);
        kit.Text(row.Transform, $"Row {number} of {RowCount}", 16).RectTransform.Fill(new Border(14, 0, 0, 0));
    }
}
