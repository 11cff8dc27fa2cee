/*
 * Two dictionaries take turns: Get moves a block from the older to the newer, so what BeginPass
 * still finds in the older went unasked for a whole pass and is disposed.
 */
using Engine.Drawing.Texts;

namespace Engine.Ui.Developer;

/// <summary>Keeps the texts that are said again every frame, until one is no longer said.</summary>
internal sealed class GuiTexts
{
    private Dictionary<(string Text, float Size), TextBlock> current = [];
    private Dictionary<(string Text, float Size), TextBlock> before = [];

    public TextBlock Get(string text, float size)
    {
        if (current.TryGetValue((text, size), out var known))
            return known;
        // Taken out, not just read, or the next BeginPass would dispose a block still in use.
        if (!before.Remove((text, size), out known))
            known = new TextBlock(text, new TextStyle { Size = size, RichText = false });
        return current[(text, size)] = known;
    }

    public void BeginPass()
    {
        foreach (var left in before.Values)
            left.Dispose();
        before.Clear();
        (current, before) = (before, current);
    }
}
