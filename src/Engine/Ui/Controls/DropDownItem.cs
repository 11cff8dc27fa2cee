using Engine.Objects;

namespace Engine.Ui.Controls;

/// <summary>A choice in the open list of a <see cref="DropDown"/>.</summary>
public sealed class DropDownItem : Button
{
    [Authored]
    public Label? Label { get; set; }

    /// <summary>Shows only on the item that is chosen.</summary>
    [Authored]
    public Graphic? Mark { get; set; }

    internal void Show(string text, bool isChosen)
    {
        if (Label.IsAlive())
            Label.Text = text;
        if (Mark.IsAlive())
            Mark.Enabled = isChosen;
    }
}
