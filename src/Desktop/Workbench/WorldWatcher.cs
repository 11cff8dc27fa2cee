/*
 * Draws a window that names what lies under the mouse and lists the world's log. OnCreated
 * subscribes Add to the log and shows the window, and OnDestroyed ends the subscription. Add fills
 * the entries that Draw lists; Draw also keeps the window's place, the scroll position and the
 * toggle for its next call.
 */
using Engine.Geometry;
using Engine.Logging;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Developer;

namespace Desktop.Workbench;

/// <summary>A developers' window: what lies under the pointer, and what the world has logged.</summary>
internal sealed class WorldWatcher : Component, IDeveloperPanel
{
    private const int MostEntries = 200;

    private readonly List<string> entries = [];
    private readonly List<Hit> hits = [];
    private Rect place = new(420, 120, 440, 300);
    /// <summary>
    /// The largest value stands for the end of the list, where the newest entry is.
    /// </summary>
    private float scrolled = float.MaxValue;
    private bool showsAllHits;

    public void Draw(DeveloperGui gui) => place = gui.Window(1, place, "World", () =>
    {
        gui.Row(() =>
        {
            showsAllHits = gui.Toggle(showsAllHits, "All that lies under the pointer", 220);
            World.Input.TouchScreen.IsMultiTouch = gui.Toggle(World.Input.TouchScreen.IsMultiTouch, "Multi-touch", 100);
            if (gui.Button("Clear", 60))
                entries.Clear();
        });
        gui.Text(NameHits());
        scrolled = gui.Scroll(scrolled, place.Width - 10, 200, () => entries.ForEach(entry => gui.Text(entry)));
    });

    protected override void OnCreated()
    {
        World.Log.Written += Add;
        DeveloperScreen.Show(this);
    }

    protected override void OnDestroyed() => World.Log.Written -= Add;

    private string NameHits()
    {
        // The list is reused between calls, so the hits of the last one must go first.
        hits.Clear();
        World.Views.FindHits(World.Input.Mouse.Position, hits);
        return hits.Count == 0 ? "Nothing" : string.Join(" › ", hits.Take(showsAllHits ? hits.Count : 1).Select(hit => hit.Object.Name));
    }

    private void Add(LogEntry entry)
    {
        // Entries come one at a time, so this test holds the list at 200 by dropping the oldest.
        if (entries.Count == MostEntries)
            entries.RemoveAt(0);
        entries.Add($"[{entry.Kind}] {entry.Text}");
        // Each new entry brings the list back to its end, even if someone had scrolled up.
        scrolled = float.MaxValue;
    }
}
