using Kivo.Logger;
using Pivra;
using Programming;
using Utilities;

namespace Halix;

/// <summary>
/// Swaps the open project's palette while a tutorial runs. The tutorials' palettes lie in the activity's "Code" folder; one
/// that is missing there is first written from the resource of its name.
/// </summary>
public sealed class PaletteLoadingController : IBaseController
{
    private static readonly ILog Logger = LogManager.GetLogger<PaletteLoadingController>();

    public ActivityData? CurrentActivityData => ZIBHub.Instance.CurrentActivityData;

    private ActivityData Activity => CurrentActivityData ?? throw new InvalidOperationException($"No activity is open: call {nameof(ZIBHub.OpenProjectDirect)} first.");

    public void Initialize(IZIBInterface zibInterface)
    {
    }

    public void TearDown()
    {
    }

    /// <param name="fileName">In the open project's own folder.</param>
    public void LoadPalette(string fileName) => ((IZIBExperimental)ZIBHub.Facade).LoadNewPaletteFromJson(fileName);

    public void LoadPaletteByName(string name) => LoadSeeded(name, seed: name);

    public void LoadModelBlockCreationPalette() => LoadPaletteByName("ModelBlockCreationPalette");

    public void LoadModelBlockDragPalette() => LoadPaletteByName("ModelBlockDragPalette");

    public void LoadSoundBlockPalette() => LoadPaletteByName("SoundBlockCreationPalette");

    public void LoadEmptyPalette() => LoadSeeded("emptyPalette", Activity.ShowNewCompositeBlockButton ? "EmptyPaletteCompositeEditing" : "EmptyPalette");

    private void LoadSeeded(string name, string seed)
    {
        var path = Path.Combine(PathUtility.DefaultActivityZIBFolderPath(Activity), name + ".json");
        Logger.Debug("LoadPalette: " + path);
        if (File.Exists(path) || TryWrite(path, App.World.Resources.Load<TextResource>(seed)?.Text ?? throw new FileNotFoundException($"There is no palette '{seed}' among the resources.")))
            LoadPalette(path);
    }

    /// <summary>On a full disk the tutorial goes on with the palette that is shown.</summary>
    private static bool TryWrite(string path, string palette)
    {
        try
        {
            SafeFile.Write(path, palette);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Logger.Error($"The palette {path} couldn't be written: {error.Message}");
            return false;
        }
    }
}
