/*
 * Checks that the pictures, blocks, programs, building instructions and videos an item refers to
 * can be found. A theme is checked for its pictures only; an activity goes on to the private
 * MissingIn, which also brings in the results of ProgramReview and TutorialReview. Bundles are
 * opened through PackedContent, and blocks are looked up in the BlockDefinitionManager, so the
 * block library has to be installed first.
 */
using Engine.Drawing;
using Engine.Resources;
using Halix;
using Programming;
using static Halix.AssetBundleUtility;

namespace Tool.Catalogue;

/// <summary>Looks for everything that a theme or an activity names.</summary>
internal sealed class NamedThings(PackedContent content)
{
    private readonly ProgramReview programs = new(content);

    /// <summary>
    /// The type test also picks the overload: with an ActivityData the inner call goes to the
    /// private method, while with the base type it would call itself without end.
    /// </summary>
    public IEnumerable<string> MissingIn(AbstractProgram item) =>
    [
        .. MissingPictures(item.UIAssetBundleTag, item.ImageId.ImageId),
        .. item is ActivityData activity ? MissingIn(activity) : [],
    ];

    private static IEnumerable<string> MissingBlocks(ActivityData activity)
    {
        var blocks = activity.Blocks;
        // Atomic blocks carry their names, while composite blocks, backdrops and calibrations have
        // theirs worked out by the activity. A name in two lists is reported twice here;
        // CatalogueReview drops the repeat.
        string[] names =
        [
            .. blocks.AtomicBlocks.Blocks.Select(block => block.Name),
            .. activity.GetBlockNames([.. blocks.CompositeBlocks.Blocks, .. blocks.Backdrops, .. blocks.Calibrations]),
        ];
        return names.Where(name => BlockDefinitionManager.Instance.GetBlockDefinition(name) is null).Select(name => $"The block \"{name}\" is missing.");
    }

    private IEnumerable<string> MissingIn(ActivityData activity)
    {
        // Records may leave out hints and briefings, and an absent list is treated as empty.
        var hints = activity.Hints ?? [];
        var briefings = activity.DynamicBriefings ?? [];
        return
        [
            .. MissingPictures(activity.UIAssetBundleTag, [activity.ConnectionIllustration.ImageId, .. activity.ImageRessources.Select(picture => picture.ImageData.ImageId)]),
            .. MissingPictures(HintsBundleName, hints.Select(hint => hint.IllustrationIdentifier)),
            .. MissingPictures(DynamicBriefingsBundleName, briefings.SelectMany(briefing => briefing.ConditionalReporterBlocks.Select(block => block.ImageId).Prepend(briefing.ImageId))),
            .. MissingBlocks(activity),
            .. programs.FaultsOf(activity),
            .. MissingInstructions(activity),
            .. TutorialReview.FaultsOf(activity),
            .. hints.Select(hint => hint.VideoID).Where(id => id.Length > 0 && !HasVideo(id)).Select(id => $"The video \"{id}\" is missing."),
        ];
    }

    /// <summary>An empty name asks for no picture.</summary>
    private IEnumerable<string> MissingPictures(string bundle, params IEnumerable<string> names) => names
        .Where(name => name.Length > 0 && content.Open(bundle)?.Load<Texture>(name) is null)
        .Select(name => $"The picture \"{name}\" is missing in the bundle \"{bundle}\".");

    /// <summary>
    /// A bundle that can't be opened and one without an "Entry" give the same fault.
    /// </summary>
    private IEnumerable<string> MissingInstructions(ActivityData activity) => (activity.BuildingInstructionSteps ?? [])
        .Where(step => content.Open(step.AssetBundleTag)?.Load<TextResource>("Entry") is null)
        .Select(step => $"The building instructions are missing: there is no \"Entry\" in the bundle \"{step.AssetBundleTag}\".");

    /// <summary>The JSON file of that name only describes it.</summary>
    private bool HasVideo(string id)
    {
        // The id may stand in braces, but the file name doesn't: "{ab12}" is looked up as
        // "ab12.*". With only ab12.json there, or without the folder, the video counts as missing.
        var folder = Path.Combine(content.World.Folders.StreamingAssets, "Videos/Hints");
        return Directory.Exists(folder) && Directory.EnumerateFileSystemEntries(folder, id.Trim('{', '}') + ".*").Any(file => Path.GetExtension(file) != ".json");
    }
}
