using System.Numerics;
using Programming.Palette;
using Programming.Persistence;

namespace Programming;

/// <summary>Opens and closes projects, and tells of the open one. Where nothing else is said, one has to be open.</summary>
public interface ICanvasHandler : ICanvasHandling
{
    /// <summary>Told the block's type name.</summary>
    event Action<string>? OnCompositeBlockDefinitionDeleted;

    event Action? OnAllPlayCanvasWidgetsLoaded;

    IProgrammingCanvasView CurrentProgrammingCanvasView { get; }

    IPlayCanvasView CurrentPlayCanvasView { get; }

    /// <summary>The parent of all blocks on the canvas.</summary>
    Transform CurrentCanvasTransform { get; }

    /// <summary>None from the moment that it begins to close.</summary>
    ProjectLifespan? CurrentProject { get; }

    IProjectFolder ProjectLocation { get; }

    SaveStrategy ProjectSaveStrategy { get; }

    /// <summary>That of its folder.</summary>
    string ProjectName { get; }

    /// <summary>The type name of the composite block whose canvas is open; none on the main canvas, and without a project.</summary>
    string? EditedBlockId { get; }

    /// <summary>Where recordings for the open canvas go; none without one.</summary>
    CustomAudioBank? CurrentAudioBankForCanvas { get; }

    /// <summary>Whether the project's own blocks, their icons or their parameters have changed since this canvas was opened.</summary>
    bool CompositeBlockDefinitionsChanged { get; set; }

    /// <summary>Takes the place of a project that is open or still closing.</summary>
    /// <param name="resourceScope">Disposed when the project closes.</param>
    /// <returns>False when its canvas couldn't be built: then the host has been told, and the project is closed again.</returns>
    bool LoadProject(PProject project, PalettePersistenceModel? paletteContent, IPersistence persistence, ResourceScope? resourceScope, PaletteLevel paletteLevel);

    /// <summary>Saves and closes the project, if there is one.</summary>
    /// <param name="callbackWhenDoneClosing">Called in a later frame; at once when there is no project.</param>
    void ExitProject(Action? callbackWhenDoneClosing);

    /// <inheritdoc cref="ProjectLifespan.SaveProject"/>
    void SaveProject(bool forceSave, bool generateThumbnail, Action? onDoneSaving);

    /// <inheritdoc cref="ProjectLifespan.ChangeSaveLocation"/>
    void ChangeProjectFolder(IProjectFolder? newProjectFolder, bool saveBeforeChangingLocation, Action? callbackWhenDone);

    /// <param name="listener">Told of the old project and the new one, which is none when the old one was closed.</param>
    void RegisterProjectOnLifespanChanged(LifespanHolder<ProjectLifespan>.OnLifespanChanged listener);

    void UnregisterProjectOnLifespanChanged(LifespanHolder<ProjectLifespan>.OnLifespanChanged listener);

    /// <inheritdoc cref="ProjectLifespan.SaveCanvasToJson"/>
    string GetCanvasAsJson();

    /// <summary>Puts the blocks of a <see cref="PCanvas"/> in place of those on the open canvas.</summary>
    /// <inheritdoc cref="CreateProgrammingCanvasContent"/>
    void LoadMainCanvas(string json);

    /// <summary>Puts the blocks of a <see cref="PCompositeBlockDefinition"/> in place of those on the open canvas.</summary>
    /// <inheritdoc cref="CreateProgrammingCanvasContent"/>
    void LoadCompositeBlock(string json);

    /// <summary>Builds a canvas that only cameras of the thumbnail layer see. The caller destroys it. Needs no project.</summary>
    /// <inheritdoc cref="CreateProgrammingCanvasContent"/>
    EngineObject CreateCanvasContent(PCanvas canvas);

    /// <summary>Puts the blocks of a canvas in place of those on a view.</summary>
    /// <exception cref="InvalidDataException">They can't be built; the log tells why.</exception>
    void CreateProgrammingCanvasContent(PCanvas canvas, IProgrammingCanvasView canvasToPopulate);

    /// <inheritdoc cref="CreateProgrammingCanvasContent"/>
    void CreateCanvasContentOnCurrentCanvas(PCanvas canvas);

    /// <summary>Copies a block with all that hangs from it, as far as the palette has blocks left. The caller places the copy.</summary>
    /// <returns>The view of the copy's first block; none when nothing was copied.</returns>
    BlockView? DuplicateBlocks(IBlock firstBlock);

    /// <summary>Empties both canvases.</summary>
    void ClearCanvas();

    void ChangeState(EditorState newState);

    /// <inheritdoc cref="IProgrammingCanvasView.ScreenPointOverViews"/>
    bool ScreenPointOverViews(Vector2 screenPoint, Camera canvasCamera);

    /// <summary>For the play canvas to say so.</summary>
    void PlayCanvasWidgetsLoaded();

    /// <param name="visitor">Wants to see every block of the open project, when it opens and after each edit.</param>
    void AddBlockVisitor(PBlockVisitor visitor);

    void RemoveBlockVisitor(PBlockVisitor visitor);

    /// <summary>Does nothing without a project.</summary>
    void RunAllBlockVisitors();

    event Action? BlocksChanged;

    /// <summary>For a program that is run without being opened.</summary>
    void RunAllBlockVisitors(PProject project);

    bool HasCompositeBlock(string typeName);

    /// <summary>Whether a block of this type stands on any canvas of the project.</summary>
    bool IsBlockInUse(string typeName);

    /// <inheritdoc cref="ProjectLifespan.AddCompositeBlocks"/>
    void AddCompositeBlocks(IReadOnlyList<PCompositeBlockDefinition> pBlockDefs);

    /// <summary>
    /// Opens a composite block's canvas, unless the user is in the middle of something. In place of a block that belongs
    /// neither to the project nor to the library it opens a new, empty one of that kind.
    /// </summary>
    void LoadCompositeBlock(ICompositeBlockDefinition block);

    /// <summary>Goes back to the main canvas, unless the user is in the middle of something.</summary>
    void CloseCompositeBlockView();

    /// <summary>Writes the open canvas into its composite block, and makes that known.</summary>
    void SaveAndUpdateEditedBlock();

    /// <summary>Adds a block to the project, or makes its changes known. Developers change library blocks in the library itself.</summary>
    void UpdateCompositeBlockDefinition(PCompositeBlockDefinition? compositeBlockDef);

    /// <summary>Gives the block whose canvas is open another icon, and saves.</summary>
    void UpdateCurrentCompositeIcon(string iconPath);

    void UpdateIconOnVisibleBlocksOfType(IBlockDefinition blockDef);

    /// <summary>Does nothing without a project or without such a block.</summary>
    void DeleteCompositeBlockDefinition(string operation);
}
