using System.Globalization;
using System.Numerics;
using Modules.Common.Observers;
using Modules.SnapSystem;
using Modules.ConnectionCenter;
using Pivra.Ble.Permissions;

namespace Programming;

/// <summary>
/// The coding component as its host sees it. Until <see cref="ZIBFactory.CreateZIB"/> has handed it over, only
/// <see cref="Initialized"/> may be asked. Blocks on the canvas are named by their <see cref="ISnapBlock.Name"/>.
/// </summary>
public interface IZIBInterface
{
    bool Initialized { get; }

    IViewCustomizationManager ViewCustomization { get; }

    IPaletteHandler PaletteHandler { get; }

    IConnectionCenter ConnectionCenter { get; }

    ICanvasHandling CanvasHandling { get; }

    IDeviceConnection DeviceConnection { get; }

    IBlockExecution BlockExecution { get; }

    IExecutionEnvironmentCommunicationLink ExecutionEnvironmentCommunicationLink { get; }

    IAdornerHandler AdornerHandler { get; }

    IPlayCanvasWidgetFactory WidgetFactory { set; }

    IBigLibrary BigLibrary { get; }

    /// <summary>Closes the open project and ends the component, for good.</summary>
    void DisposeZIB(Action? callbackWhenDisposeIsDone);

    void ToggleVisibility(bool visible);

    /// <returns>None when the folder has no sound metadata.</returns>
    IProjectInfo? GetProjectInfo(IProjectFolder projectFolder);

    IProjectHandle? NewProject(Action? onProjectClose);

    ProjectCreationResponse CreateProject(Action? onProjectClose);

    /// <summary>Makes a project in a new folder of the host's, and opens it.</summary>
    ProjectCreationResponse CreateProject(Action? onProjectClose, ProjectOptions projectOptions);

    void CreateProjectAsync(Action<ProjectCreatedEventArgs>? onComplete);

    /// <summary>Makes a project without opening it, and calls back before it returns.</summary>
    void CreateProjectAsync(ProjectOptions projectOptions, Action<ProjectCreatedEventArgs>? onComplete);

    /// <returns>None when it can't be opened; a message has then told why.</returns>
    /// <exception cref="InvalidOperationException">Another one is open.</exception>
    IProjectHandle? OpenProject(IProjectInfo projectInfo, Action? onClose, bool allowProjectUpgrade);

    /// <summary>Not for the open project.</summary>
    void DeleteProject(IProjectInfo projectMetadata);

    ProjectUpgradeResponse IsProjectOutdated(IProjectFolder projectFolder);

    ProjectUpgradeResponse UpgradeProject(IProjectFolder projectFolder);

    void LoadThumbnail(IProjectInfo projectMetadata, Action<Texture?> callbackWhenLoaded);

    /// <summary>Of the thumbnails that are saved with projects, in pixels.</summary>
    Vector2 ThumbnailDimensions { get; set; }

    /// <param name="height">The share of the screen that the component may use, from the bottom.</param>
    void SetNormalizedHeight(float height);

    ICameraConfig GetCameraConfig();

    void SetButtonLayout(IButtonLayout buttonLayout);

    void SetToolbarButtonLayout(IToolbarButtonLayout buttonLayout);

    /// <summary>Has no effect.</summary>
    void SetGUILayout(IGUILayout layout);

    /// <summary>A program or a calibration has got its first activity (true), or lost its last.</summary>
    event Action<ExecutionType, bool>? OnExecutionStatusChanged;

    bool ExecutionRequiresHubConnection { get; set; }

    event Action? OnExecuteRequestWithoutRequiredConnection;

    bool ContinueExecutionOnDeviceOrServiceDisconnect { get; set; }

    event Action<IProjectInfo>? OnThumbnailUpdated;

    /// <summary>Tells the camera's place in the world and its orthographic size.</summary>
    event Action<Vector3, float>? OnCameraChanged;

    void SetZoomAndPanLocks(bool lockZoom, bool lockPan);

    void CanvasZoomToFit();

    /// <summary>The share of the view that blocks fill after a zoom to fit.</summary>
    float ZoomToFitBorderScale { get; set; }

    void ZoomToFitOnBlock(RectTransform targetRectTransform);

    float MinCameraZoom { get; set; }

    float MaxCameraZoom { get; set; }

    /// <summary>Only kept for the host, as is <see cref="PlayCanvasScale"/>.</summary>
    bool AllowPlayCanvas { get; set; }

    float PlayCanvasScale { get; set; }

    /// <summary>Tells the type of the composite block whose inside is now shown; none for the main canvas.</summary>
    event Action<string?>? OnCanvasChanged;

    void Undo();

    void Redo();

    void EnterDuplicationMode(Action? callbackOnDuplicationModeEntered, Action? callbackOnDuplicationModeExited);

    void ExitDuplicationMode();

    /// <summary>Changes how many blocks of a type may be used.</summary>
    void AdjustBlockCount(string typeName, int delta);

    event Action<int, int>? OnUndoRedoCountChanged;

    event Action<bool>? OnVisibilityChanged;

    event Action? OnAllPlayCanvasWidgetsLoaded;

    /// <param name="atomicLevel">True for the palette of the main canvas, false for that within composite blocks.</param>
    void AddBlockToTab(string tabName, string blockTypeName, bool atomicLevel);

    void AddBlockToActiveTab(string blockTypeName, bool atomicLevel);

    void RemoveBlockFromTab(string tabName, string blockTypeName, bool atomicLevel);

    void RemoveBlockFromActiveTab(string blockTypeName, bool atomicLevel);

    /// <param name="callback">Owns the block's picture from then on. It isn't called for an unknown type.</param>
    void CreateHelpBlockPaletteView(string blockTypeName, Action<EngineObject> callback);

    /// <returns>False when the user is busy with something else; <paramref name="onDialogClose"/> is then never called.</returns>
    bool OpenHardwareConnectionDialog(Action? onDialogClose);

    void CloseHardwareConnectionDialog();

    /// <summary>Sounds that speak are chosen by it.</summary>
    CultureInfo CurrentCultureInfo { get; set; }

    /// <returns>What is wrong with it; none when it can be opened.</returns>
    string? ValidateProject(IProjectFolder projectLocation, bool allowProjectUpgrade);

    void SetupModelBlockDropZone(Sprite? backgroundSprite, Color normalColor, Color hoverColor, Color notSupportedColor);

    /// <summary>None brings the platform's font back.</summary>
    Font? CurrentFont { get; set; }

    float BlockSoundVolume { get; set; }

    float InteractionSoundVolume { get; set; }

    float UserSoundAmplification { get; set; }

    bool DefaultBlockExecutionHighlighting { get; set; }

    /// <summary>The user wants help on a block, named by its type, or on a button.</summary>
    event Action<string>? OnHelpAssistanceRequest;

    /// <summary>How many seconds a press lasts that asks for help.</summary>
    float LongPressTime { get; set; }

    void ToggleModelBlockTypeConfigurator(bool isActive);

    void SetBlockGhostColor(Color color);

    /// <summary>Draws a project that isn't open, one at a time.</summary>
    /// <param name="onComplete">Always called, and never at once. It owns the picture, which is none when it can't be drawn.</param>
    void GenerateThumbnail(IProjectFolder projectFolder, ThumbnailGenerationOptions options, Action<PixelTexture?> onComplete);

    void Calibrate(Action<bool>? completionAction);

    bool CalibrateOnConnect { get; set; }

    void SetBlockSnappability(string name, bool value);

    void ResetBlockSnappability();

    void SetBlockStartExecutionOnSingleTapAllowed(bool enable);

    void CloseActiveAdorner();

    event Action<string>? OnCompositeBlockDefinitionDeleted;

    bool AllowDeletionOfCompositeBlockDefinitions { get; set; }

    INativeReporter GetNativePermissionReporter();

    INativeRequester GetNativePermissionRequester();

    bool IsPhone { get; }

    /// <summary>Tells the names of the new blocks.</summary>
    event Action<string[]>? onBlocksDuplicated;

    ISnapBlockWorld GetSnapBlockWorld();

    IApplicationEventObserver GetApplicationEventObserver();
}
