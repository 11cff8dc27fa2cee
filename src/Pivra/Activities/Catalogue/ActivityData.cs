using System.Numerics;
using Newtonsoft.Json;
using static Halix.PASubject;

namespace Halix;

/// <summary>One guided activity, with all that the code canvas needs to run it.</summary>
public sealed class ActivityData : AbstractProgram
{
    [JsonProperty("_canvasLock"), PASubject(Subject.General)]
    public bool CanvasLock { get; init; }

    /// <summary>Whether the back button calls for attention after <see cref="BackbuttonIndicatorDelay"/> seconds.</summary>
    [JsonProperty("_backbuttonIndicator"), PASubject(Subject.General)]
    public bool BackButtonIndicator { get; init; }

    [JsonProperty("_requireSensor"), PASubject(Subject.General)]
    public bool RequireSensor { get; init; } = true;

    [JsonProperty("_requireMotor"), PASubject(Subject.General)]
    public bool RequireMotor { get; init; } = true;

    [JsonProperty("_enableHelpSystem"), PASubject(Subject.General)]
    public bool EnableHelpSystem { get; init; }

    [JsonProperty("_backbuttonIndicatorDelay"), PASubject(Subject.General)]
    public float BackbuttonIndicatorDelay { get; init; } = 5;

    [JsonProperty("_specialSetup"), PASubject(Subject.General)]
    public ESetupIllustration SpecialSetup { get; init; }

    [JsonProperty("_showBackButtonIcon"), PASubject(Subject.MenuSetup)]
    public bool ShowBackButtonIcon { get; init; } = true;

    [JsonProperty("_imageRessources"), PASubject(Subject.General)]
    public ActivityImageRessource[] ImageRessources { get; init; } = [];

    [JsonProperty("_backButtonMaskOffset"), PASubject(Subject.MenuSetup)]
    public Vector2 BackButtonMaskOffset { get; init; }

    /// <summary>The colours of the blocks that fly out of its tile when it is done.</summary>
    [JsonProperty("_unlockBlockColors"), PASubject(Subject.MenuSetup)]
    public Color[] UnlockBlockColors { get; init; } = [];

    [JsonProperty("_blocks"), PASubject(Subject.Blocks, Subject.Palette)]
    public ActivityBlocks Blocks { get; init; } = new();

    [JsonProperty("_showTabs"), PASubject(Subject.Blocks, Subject.Palette)]
    public bool ShowTabs { get; init; }

    [JsonProperty("_showNewSoundBlockButton"), PASubject(Subject.Blocks, Subject.Palette)]
    public bool ShowNewSoundBlockButton { get; init; }

    [JsonProperty("_showNewCompositeBlockButton"), PASubject(Subject.Blocks, Subject.Palette)]
    public bool ShowNewCompositeBlockButton { get; init; }

    [JsonProperty("_showDuplicateTool"), PASubject(Subject.Blocks, Subject.Palette)]
    public bool ShowDuplicateTool { get; init; }

    [JsonProperty("_showUndoRedoTool"), PASubject(Subject.Blocks, Subject.Palette)]
    public bool ShowUndoRedoTool { get; init; }

    [JsonProperty("_showToggleModelBlockType"), PASubject(Subject.Blocks, Subject.Palette)]
    public bool ShowToggleModelBlockType { get; init; }

    [JsonProperty("_dynamicBriefings"), PASubject(Subject.DynamicBriefings)]
    public DynamicBriefing[]? DynamicBriefings { get; init; }

    [JsonProperty("_buildingInstructionSteps"), PASubject(Subject.BuildingInstruction)]
    public BuildingInstructionStep[]? BuildingInstructionSteps { get; init; }

    [JsonProperty("_connectionIllustration"), PASubject(Subject.MenuSetup)]
    public ActivityImageData ConnectionIllustration { get; init; } = new();

    [JsonProperty("_hints"), PASubject(Subject.Hints)]
    public Hint[]? Hints { get; init; }

    [JsonProperty("_tutorial"), PASubject(Subject.Tutorial)]
    public Tutorial? Tutorial { get; init; }

    /// <summary>The JSON text of a whole program. The loader takes it from an asset of its own.</summary>
    [PASubject(Subject.PredefinedSetup)]
    public string PredefinedProgram { get; set; } = "";

    /// <summary>Their paths in the block library.</summary>
    public string[] GetBlockNames(BlockContainerData[]? blocks) => Array.ConvertAll(blocks ?? [], block => block.LibraryPath);

    public string[] GetCalibrationNames() => GetBlockNames(Blocks.Calibrations);

    public string[] GetBackdropNames() => GetBlockNames(Blocks.Backdrops);

    /// <summary>The pictures whose keys contain the text.</summary>
    public List<ActivityImageData> GetImageResources(string key) =>
        [.. ImageRessources.Where(picture => picture.Key.Contains(key, StringComparison.Ordinal)).Select(picture => picture.ImageData)];

    /// <summary>The folder of the program that comes with it.</summary>
    public SorelProjectFolder GetProjectFolder() => new(Utilities.PathUtility.DefaultActivityZIBFolderPath(this), isReadOnly: false);

    public bool HasTutorial() => Tutorial is { Actions.Length: > 0 } && (DataStorage.Config?.EnableTutorials ?? true);

    public bool HasBuildingInstructions() => BuildingInstructionSteps is { Length: > 0 };

    public bool IsConnectionRequired() => Model != ModelType.CreativeCanvas && DataStorage.GetThemeOf(this) is not { IsFreePlay: true };

    public void SetCompleted(bool completed) => Prefs.SetActivityCompleted(this, completed);

    public void SetHasPlayedUnlockAnimation(bool hasPlayed)
    {
        Prefs.SetHasPlayedUnlockAnimation(this, hasPlayed);
        Prefs.SetHasPlayedActivityBlockUnlock(this, hasPlayed);
        Prefs.SetHasPlayedFreeplayBlocks(this, hasPlayed);
    }

    public override bool IsUnlockedInternal() => Prefs.GetIsUnlocked(this);

    public override void Unlock()
    {
        Prefs.SetIsUnlocked(this, true);
        Prefs.SetHasPlayedUnlockAnimation(this, true);
        Prefs.Save();
    }
}
