/*
 * Builds pages on request and drops them again, so that only wanted ones hold textures. Load
 * starts the routine Build, which runs one LoadPicture for each picture place, waits for them,
 * adds the signs and puts the page into the loaded list. KeepOnly sets the rule for which pages
 * may stay; Build applies it again to each page that arrives. Call KeepOnly before the first Load
 * has finished, because until then no page is wanted and a finished one is dropped at once.
 */
using System.Collections;
using System.Numerics;
using BuildingInstructions;
using BuildingInstructions.Data;
using Kivo.Logger;
using static BuildingInstructions.Data.ElementKeys;
using Page = BuildingInstructions.Data.BuildingInstructionStep;

namespace Halix;

/// <summary>The pages of a document, of which only a few have their pictures in memory.</summary>
/// <param name="runner">Carries the routines that build pages.</param>
internal sealed class InstructionPages(Component runner, BuildingInstructionStep source, Page[] pages)
{
    private static readonly ILog Logger = LogManager.GetLogger<InstructionPages>();
    private static readonly string[] PictureKeys = [MAIN_INSTRUCTION_KEY, ELEMENT_KEY, START_PIC_KEY];

    private readonly List<LoadedStep> loaded = [];
    /// <summary>
    /// Indices whose Build hasn't finished. Add returns false for one already in it, which keeps
    /// Load from building a page twice.
    /// </summary>
    private readonly HashSet<int> underWay = [];
    private Func<int, bool> isWanted = _ => false;

    public int Count => pages.Length;

    public IReadOnlyList<LoadedStep> Loaded => loaded;

    /// <summary>
    /// LoadedStep is a struct, so a search without a match yields its default, and thereby null as
    /// Content.
    /// </summary>
    public BuildingInstructionsViewContent? Find(int index) => loaded.Find(step => step.Index == index).Content;

    /// <summary>Starts to build a page, unless it is there or on its way.</summary>
    public void Load(int index)
    {
        // An index outside the document is ignored, so callers may ask for the neighbours of the
        // first and the last page.
        if (index >= 0 && index < Count && Find(index) is null && underWay.Add(index))
            runner.StartRoutine(Build(index));
    }

    /// <summary>Unloads all other pages, and those on their way when they arrive.</summary>
    public void KeepOnly(Func<int, bool> wanted)
    {
        isWanted = wanted;
        var dropped = loaded.FindAll(step => !wanted(step.Index));
        // The dropped pages leave the list before any is unloaded. Otherwise their own textures
        // would count as kept and stay in memory.
        loaded.RemoveAll(dropped.Contains);
        foreach (var step in dropped)
            step.Content.Unload(kept: loaded.SelectMany(other => other.Content.Textures));
    }

    /// <summary>
    /// Null if the page has no such element, or one of another type. The latter is logged, and
    /// costs the page one element instead of ending its routine.
    /// </summary>
    private static T? ElementOf<T>(Page page, string key) where T : Element
    {
        try
        {
            page.TryGetStepElement<T>(key, out var element);
            return element;
        }
        catch (InvalidCastException)
        {
            Logger.Error($"The element \"{key}\" is no {typeof(T).Name}: the page is shown without it.");
            return null;
        }
    }

    private IEnumerator Build(int index)
    {
        var page = pages[index];
        var elements = new Dictionary<string, BuildingInstructionsViewElement>();
        // ConvertAll starts all three routines before the loop waits for the first, so the
        // pictures load side by side.
        foreach (var picture in Array.ConvertAll(PictureKeys, key => runner.StartRoutine(LoadPicture(page, key, elements))))
        {
            if (!picture.IsDone)
                yield return picture;
        }

        AddSign(EYE_WARNING_KEY, Settings.Content.EyeWarningSize);
        AddSign(ROTATE_KEY, Settings.Content.RotateBlockSize);
        // No yield lies between here and the entry in the list, so Load can't find the page in
        // neither place and start it again.
        underWay.Remove(index);
        loaded.Add(new LoadedStep(index, new BuildingInstructionsViewContent(elements, page.PageNumber)));
        // The child may have turned on while the page was being built; then it is unloaded here.
        KeepOnly(isWanted);

        void AddSign(string key, float size)
        {
            if (ElementOf<InformationElement>(page, key) is not { } sign)
                return;

            // Replaces the size in the document's own element. Later changes to the settings reach
            // it only when the page is built again.
            sign.Size = new Vector2(size);
            elements[key] = new BuildingInstructionsViewElement(null, sign);
        }
    }

    private IEnumerator LoadPicture(Page page, string key, Dictionary<string, BuildingInstructionsViewElement> elements)
    {
        if (ElementOf<BuildingInstructionStepElement>(page, key) is not { } element)
            yield break;

        // Names in the bundle use forward slashes. On Windows "Set" and "1.png" join to
        // "Set\1.png", which becomes "Set/1.png".
        var name = Path.Join(source.Identifier, element.Path).Replace(Path.DirectorySeparatorChar, '/');
        var load = AssetBundleManager.Instance.LoadAssetAsync(source.AssetBundleTag, name, typeof(Texture));
        yield return load;

        var texture = load.GetAsset<Texture>();
        // A PixelTexture arrives without its pixels; IsLoaded is checked below only after this
        // wait.
        if (texture is PixelTexture pixels)
            yield return pixels.ReadAhead(runner.World);

        if (texture is null or PixelTexture { IsLoaded: false })
            Logger.Error($"The picture \"{name}\" in \"{source.AssetBundleTag}\" can't be loaded: the page is shown without it.");
        else
            elements[key] = new BuildingInstructionsViewElement(SpriteUtility.CreateSprite(texture), element);
    }
}
