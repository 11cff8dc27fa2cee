/*
 * Adds to TutorialAction the data that particular actions need, as read from the activities' JSON.
 * StoredName and JsonProperty hold the names used there, so classes and properties can be renamed
 * in code as long as these strings stay.
 */
using Modules.Common.Json;
using Newtonsoft.Json;

namespace Halix;

/// <summary>
/// Block is null where the record names none.
/// </summary>
[StoredName("Halix.TutorialSingleBlockAction")]
public class TutorialSingleBlockAction : TutorialAction
{
    [JsonProperty("_block")]
    public TutorialBlock? Block { get; init; }
}

[StoredName("Halix.TutorialMultiBlockAction")]
public sealed class TutorialMultiBlockAction : TutorialSingleBlockAction
{
    /// <summary>
    /// Unlike in the base class, Block starts as an empty TutorialBlock with NoStrip, so a record
    /// that leaves it out doesn't yield null.
    /// </summary>
    public TutorialMultiBlockAction() => Block = new TutorialBlock();

    /// <summary>What the block is snapped behind, or into.</summary>
    [JsonProperty("_targetBlock")]
    public TutorialBlock TargetBlock { get; init; } = new();
}

[StoredName("Halix.TutorialAdornerAction")]
public sealed class TutorialAdornerAction : TutorialSingleBlockAction
{
    /// <summary>Which item of the block's editor is to be pressed.</summary>
    [JsonProperty("_indexValue")]
    public int IndexValue { get; init; }
}

/// <summary>
/// StripsToAdd is empty, not null, where the record leaves it out.
/// </summary>
[StoredName("Halix.TutorialModelBlockCreationAction")]
public sealed class TutorialModelBlockCreationAction : TutorialSingleBlockAction
{
    /// <summary>The ids of the strips that go into the new block.</summary>
    [JsonProperty("_stripsToAdd")]
    public int[] StripsToAdd { get; init; } = [];

    [JsonProperty("_enterOnFinish")]
    public bool EnterOnFinish { get; init; }
}

[StoredName("Halix.TutorialUIAction")]
public sealed class TutorialUIAction : TutorialAction
{
    /// <summary>
    /// Replaces the base class's default, DragBlockToCanvas. A type given in the record is set
    /// after the constructor and wins.
    /// </summary>
    public TutorialUIAction() => Type = TutorialActionType.WaitForUIInput;

    /// <summary>
    /// Left out of a record, it is BackButton, the element numbered 0.
    /// </summary>
    [JsonProperty("_uiToNotify")]
    public TutorialUIElement UIToNotify { get; init; }
}

[StoredName("Halix.TutorialValueAction")]
public sealed class TutorialValueAction : TutorialAction
{
    /// <summary>Seconds to wait.</summary>
    [JsonProperty("_value")]
    public float Value { get; init; }
}

/// <summary>
/// Has no data of its own. Its Type must come from the record, or it stays DragBlockToCanvas.
/// </summary>
[StoredName("Halix.TutorialModelBlockAddToCanvasAction")]
public sealed class TutorialModelBlockAddToCanvasAction : TutorialAction;

/// <summary>
/// Here too only the record's type tells what to do.
/// </summary>
[StoredName("Halix.TutorialAudioBlockCreationAction")]
public sealed class TutorialAudioBlockCreationAction : TutorialAction;
