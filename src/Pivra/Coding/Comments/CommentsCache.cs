using Kivo.Logger;
using Modules.Common.Features;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Newtonsoft.Json;
using Pivra;
using Programming.Persistence;
using Texts = System.Collections.Generic.Dictionary<string, string>;

namespace Programming;

/// <summary>
/// The texts of the comment blocks of all canvases, by the blocks' identifiers. Each canvas has a file of its own for them,
/// which is written while that canvas is open.
/// </summary>
public sealed class CommentsCache : IManager
{
    public const string MAIN_CANVAS_NAME = "MAIN_CANVAS";

    private const string FileName = PersistenceUtil.CommentsJsonFileName;

    private static readonly ILog Logger = LogManager.GetLogger<CommentsCache>();
    private static readonly ClassWide<CommentsCache> Registered = new();

    private readonly Dictionary<string, Texts> commentsByCanvas = [];
    private readonly Dictionary<string, CanvasLifespan> unsaved = [];
    private CanvasLifespan? canvas;

    public static CommentsCache Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SnapSystemFacade)];

    private string CurrentCanvas => KeyOf(canvas);

    public void Initialize(IManagerBundle bundle)
    {
        ProjectLifespan.RegisterCanvasOnLifespanChanged(OnLifeSpanChanged);
        Registered.Value = this;
    }

    public void TearDown()
    {
        ProjectLifespan.UnregisterCanvasOnLifespanChanged(OnLifeSpanChanged);
        Registered.Value = null;
    }

    /// <summary>Looks among the texts of all canvases, those of the open one first.</summary>
    public bool TryGetComment(string id, out string comment)
    {
        var text = commentsByCanvas.GetValueOrDefault(CurrentCanvas)?.GetValueOrDefault(id)
            ?? commentsByCanvas.Values.Select(texts => texts.GetValueOrDefault(id)).FirstOrDefault(found => found is not null);
        comment = text ?? "";
        return text is not null;
    }

    /// <summary>Stores the text for the canvas that is open.</summary>
    public void SetComment(string id, string comment)
    {
        if (TryGetComment(id, out var old) && old != comment)
            CanvasHandler.Instance.CurrentProject?.MarkChanged();

        commentsByCanvas.TryAdd(CurrentCanvas, []);
        commentsByCanvas[CurrentCanvas][id] = comment;
    }

    public void RemoveComment(string id)
    {
        if (commentsByCanvas.GetValueOrDefault(CurrentCanvas)?.Remove(id) == true)
            CanvasHandler.Instance.CurrentProject?.MarkChanged();
    }

    /// <summary>
    /// Writes the texts of the comment blocks that the open canvas's record has, where the project may be written. Those of
    /// blocks that were thrown away stay in memory, for an undo.
    /// </summary>
    public void SaveComments(PProject project)
    {
        if (!FeatureManager.Instance.FeatureIsEnabled(FeatureManager.Feature.CommentBlocks) || canvas is null)
            return;

        unsaved.Remove(CurrentCanvas);
        foreach (var left in unsaved.Values.Where(left => left.IsMainProgram || project.compositeBlockDefinitions.Exists(block => block.typeName == left.EditedBlockID)))
            Save(left, project.ProjectLocation);
        unsaved.Clear();
        Save(canvas, project.ProjectLocation);
    }

    /// <summary>A save has failed: the next one writes the open canvas's texts, even if another is open by then.</summary>
    public void KeepForNextSave()
    {
        if (canvas is not null)
            unsaved[CurrentCanvas] = canvas;
    }

    private static string KeyOf(CanvasLifespan? canvas) => canvas?.EditedBlockID ?? MAIN_CANVAS_NAME;

    private static WritableDiskCompositeBlockFolder LibraryFolderOf(string typeName) => new(BlockLibrary.UserBlockLibraryPath.Combine(typeName[1..]).AbsoluteDiskPath);

    private static void SaveInLibrary(string typeName, string json)
    {
        var folder = LibraryFolderOf(typeName);
        folder.EnsureBlockFolderExists();
        folder.SaveText(FileName, json);
    }

    private static void SaveInProject(IProjectFolder project, string? typeName, string json)
    {
        IWriteableFolder folder = typeName is null ? project : new ProjectFolderCompositeBlockFolder(project, typeName);
        folder.EnsureFolderExists("");
        folder.SaveText(FileName, json);
    }

    private void Save(CanvasLifespan owner, IProjectFolder project)
    {
        var shown = owner.Canvas.positionedCommentBlocks?.Select(block => block.PositionedObject.identifier).ToHashSet() ?? [];
        if (commentsByCanvas.GetValueOrDefault(KeyOf(owner))?.Where(text => shown.Contains(text.Key)).ToDictionary() is not { Count: > 0 } texts)
            return;

        var json = JsonParser.Parser.SerializeToJson(texts);
        if (owner.IsLibraryBlock)
            SaveInLibrary(KeyOf(owner), json);
        else if (PersistenceManager.IsWriteable(project))
            SaveInProject(project, owner.EditedBlockID, json);
    }

    /// <summary>A canvas is never left without a save, so there is nothing to write here.</summary>
    private void OnLifeSpanChanged(CanvasLifespan? currentvalue, CanvasLifespan? newValue)
    {
        canvas = newValue;
        if (currentvalue is null || newValue is null)
        {
            commentsByCanvas.Clear();
            unsaved.Clear();
        }

        if (currentvalue is null)
            LoadComments(CanvasHandler.Instance.ProjectLocation);
        else if (newValue is { IsLibraryBlock: true })
            AddCommentsToCache(CurrentCanvas, LibraryFolderOf(CurrentCanvas));
    }

    private void LoadComments(IProjectFolder project)
    {
        AddCommentsToCache(MAIN_CANVAS_NAME, project);
        foreach (var block in CanvasHandler.Instance.CurrentProject!.Project.compositeBlockDefinitions.Where(block => block.folder is not null))
            AddCommentsToCache(block.typeName!, block.folder!);
    }

    /// <summary>Damaged texts keep no project shut. Those that can't be read now do, or the next save would write over them.</summary>
    private void AddCommentsToCache(string key, IReadableFolder folder)
    {
        try
        {
            if (JsonParser.Parser.DeserializeJson<Texts>(folder.ReadText(FileName, isRequired: false) ?? "") is { } texts)
                commentsByCanvas[key] = texts;
        }
        catch (Exception error) when (error is JsonException || canvas is { IsLibraryBlock: true })
        {
            Logger.Error($"The comments of {folder} can't be read: {error.Message}");
        }
    }
}
