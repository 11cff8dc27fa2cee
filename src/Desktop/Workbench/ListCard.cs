/*
 * Fills one card with a sample of rich text and a scrolling list of forty numbered rows of fixed
 * height, so that markup and scrolling can both be tried by hand.
 */
using Cardboard;
using Engine.Objects;
using Engine.Ui.Building;

namespace Desktop.Workbench;

/// <summary>A text with everything a text can have, and a long list to scroll.</summary>
internal static class ListCard
{
    private const int RowCount = 40;
    private const string Sample =
        "A text may be <b>bold</b>, <i>slanted</i>, <color=#c2473a>red</color> or <size=24>large</size>, and goes on in the next line. Grüße! Привет! こんにちは!";

    public static void Build(Transform parent)
    {
        var card = parent.Card("Texts", share: 1.1f);
        card.Text("Sample", Sample, Letters.Small.Rich);

        var rows = card.List("List", spacing: 0).GrowHigh().Content!;
        // Counts from 1, so the last row reads "Row 40 of 40".
        for (var i = 1; i <= RowCount; i++)
        {
            rows.Rule();
            rows.Note($"Row {i} of {RowCount}").Sized(height: 36);
        }
    }
}
