using Cardboard;
using Engine.Files;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Programming;

namespace Tool.Samples;

/// <summary>Names the open sample project, and leafs through all of them. What is opened is the user's own copy.</summary>
internal sealed class SampleShelf
{
    private const string First = "SweetSorter";

    private readonly string[] samples = [.. Directory.GetDirectories(Folders.Shipped("samples")).Order()];
    private readonly IZIBInterface facade;
    private readonly Label name;

    private int open;

    public SampleShelf(IZIBInterface facade, Transform panel)
    {
        this.facade = facade;
        var row = panel.Place("Samples").TopLeft(left: Sizes.Gap, top: Sizes.Gap).Row(Sizes.Tight).Hug();
        row.Button("Previous", Sign.Previous).OnClick(() => Open(open - 1));
        name = row.Paper("Note").Sized(width: 200, height: Sizes.Button - 4).Text("Name", "", Letters.Caption).Inset(Sizes.Tight);
        row.Button("Next", Sign.Next).OnClick(() => Open(open + 1));

        // Within a composite block, the way back stands there.
        facade.OnCanvasChanged += block => row.Object.SetActive(string.IsNullOrEmpty(block));
    }

    public event Action<Unrest>? UnrestChanged;

    /// <summary>None when the copy is damaged.</summary>
    public IProjectHandle? Project { get; private set; }

    public void OpenFirst() => Open(Array.FindIndex(samples, sample => Path.GetFileName(sample) == First));

    private void Open(int index)
    {
        Project?.Close(null);
        open = (index + samples.Length) % samples.Length;
        var info = facade.GetProjectInfo(new ProjectFolder(CopyOf(samples[open]), SaveStrategy.NormalSave));
        Project = info is null ? null : facade.OpenProject(info, onClose: null, allowProjectUpgrade: true);
        Project?.OnUnrestChanged += unrest => UnrestChanged?.Invoke(unrest);
        UnrestChanged?.Invoke(Project?.CurrentUnrest ?? Unrest.None);
        name.Text = Project is null ? "Damaged" : info!.Name;
    }

    /// <summary>It is made aside, so that half a copy never counts as the user's.</summary>
    private string CopyOf(string sample)
    {
        var copy = Path.Combine(name.World.Folders.PersistentData, "Samples", Path.GetFileName(sample));
        if (Directory.Exists(copy))
            return copy;

        var aside = copy + ".new";
        foreach (var file in Directory.EnumerateFiles(sample, "*", SearchOption.AllDirectories))
            SafeFile.Write(Path.Combine(aside, Path.GetRelativePath(sample, file)), File.ReadAllBytes(file));
        Directory.Move(aside, copy);
        return copy;
    }
}
