using Newtonsoft.Json;

namespace Halix;

/// <summary>Where an activity's building instructions lie.</summary>
public sealed class BuildingInstructionStep(EInstructionStepType instructionStep, string? identifier, string assetBundleTag = "")
{
    public BuildingInstructionStep()
        : this(EInstructionStepType.TwoDimensional, null)
    {
    }

    [JsonProperty("_instructionStep")]
    public EInstructionStepType InstructionStep { get; init; } = instructionStep;

    /// <summary>The folder of the pictures within the bundle.</summary>
    [JsonProperty("_identifier")]
    public string? Identifier { get; init; } = identifier;

    [JsonProperty("_assetBundleTag")]
    public string AssetBundleTag { get; init; } = assetBundleTag;
}
