using System.Collections;
using System.Numerics;
using Engine.Files;
using Engine.Objects;
using Engine.Routines;
using Programming;
using StandIns.HubWindow;

namespace Desktop.Samples;

/// <summary>Names the open sample project, and leafs through all of them.</summary>
internal sealed class SampleShelf(Craft craft)
{
    private const float NameWidth = 190;
    private const float ButtonSize = 56;
    private const string First = "SweetSorter";

    private readonly string[] samples = [.. Directory.GetDirectories(Folders.Shipped("samples")).Order()];

    private int open;

    public void Build(Transform panel)
    {
        var place = Craft.Spot(panel, "Samples", 0, 0, NameWidth + (2 * ButtonSize), ButtonSize);
        place.Pin(new Vector2(0, 1), new Vector2(14, -14), place.SizeDelta);
        var note = craft.Stretch(place, "Note", 0, 0, NameWidth, ButtonSize + 4);
        var name = Craft.Write(note.Transform, "", 0, 3, 19, isBold: true);
        AddButton(place, "Previous", -1);
        AddButton(place, "Next", 1);
        panel.World.Runner.StartRoutine(OpenFirst());

        // The table is there at once; the blocks follow when it has been seen.
        IEnumerator OpenFirst()
        {
            yield return Pause.EndOfFrame;
            Open(Array.FindIndex(samples, sample => Path.GetFileName(sample) == First));
        }

        void AddButton(Transform parent, string title, int step)
        {
            var button = craft.Button(parent, title, Craft.Blue, step * (NameWidth + ButtonSize) / 2, 0, ButtonSize, ButtonSize);
            craft.Lay(button.Transform, "Next", 0, 2, 30).RectTransform.LocalScale = new Vector3(step, 1, 1);
            button.Clicked += () => Open(open + step);
        }

        void Open(int index)
        {
            open = (index + samples.Length) % samples.Length;
            name.Text = ProjectOpener.Open(new ProjectFolder(samples[open], SaveStrategy.NeverSave)).metaData?.name ?? "";
        }
    }
}
