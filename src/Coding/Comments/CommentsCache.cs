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
    private readonly Dictionary<string, PCanvas> unsaved = [];
    private CanvasLifespan? canvas;

    public static CommentsCache Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SnapSystemFacade)];

    private string CurrentCanvas => canvas?.EditedBlockID ?? MAIN_CANVAS_NAME;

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
        foreach (var (key, left) in unsaved.Where(left => left.Key == MAIN_CANVAS_NAME || project.compositeBlockDefinitions.Exists(block => block.typeName == left.Key)))
            Save(key, left, project.ProjectLocation);
        unsaved.Clear();
        Save(CurrentCanvas, canvas.Canvas, project.ProjectLocation);
    }

    /// <summary>A save has failed: the next one writes the open canvas's texts, even if another is open by then.</summary>
    public void KeepForNextSave()
    {
        if (canvas is not null)
            unsaved[CurrentCanvas] = canvas.Canvas;
    }

    /// <summary>Comment blocks of the open canvas have moved into a composite block: the next save writes their texts there.</summary>
    public void MoveInto(PCompositeBlockDefinition block)
    {
        foreach (var comment in block.canvas.positionedCommentBlocks ?? [])
        {
            if (comment.PositionedObject.identifier is not { } id || commentsByCanvas.GetValueOrDefault(CurrentCanvas)?.Remove(id, out var text) != true)
                continue;

            commentsByCanvas.TryAdd(block.typeName!, []);
            commentsByCanvas[block.typeName!][id] = text!;
            unsaved[block.typeName!] = block.canvas;
        }
    }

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

    private void Save(string key, PCanvas record, IProjectFolder project)
    {
        var shown = record.positionedCommentBlocks?.Select(block => block.PositionedObject.identifier).ToHashSet() ?? [];
        if (commentsByCanvas.GetValueOrDefault(key)?.Where(text => shown.Contains(text.Key)).ToDictionary() is not { Count: > 0 } texts)
            return;

        var json = JsonParser.Parser.SerializeToJson(texts);
        if (ModelUtil.TypeNameIsLibraryBlock(key))
            SaveInLibrary(key, json);
        else if (PersistenceManager.IsWriteable(project))
            SaveInProject(project, key == MAIN_CANVAS_NAME ? null : key, json);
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
