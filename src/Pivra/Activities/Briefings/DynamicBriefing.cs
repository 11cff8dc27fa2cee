using System.Numerics;
using Newtonsoft.Json;

namespace Halix;

/// <summary>A picture that tells the child what to do while the program runs: wave a hand, show a colour.</summary>
public sealed class DynamicBriefing
{
    public const int OwnPicture = -1;

    public enum BlockType : byte
    {
        Execution = 0,
        Trigger = 1,
    }

    public enum Position : byte
    {
        Top = 0,
        Left = 1,
        Bottom = 2,
        Right = 3,
    }

    [JsonProperty("_name")]
    public string Name { get; init; } = "";

    /// <summary>In the bundle "dynamicbriefings".</summary>
    [JsonProperty("_imageId")]
    public string ImageId { get; init; } = "";

    [JsonProperty("_size")]
    public Vector2 Size { get; init; }

    [JsonProperty("_blockType")]
    public BlockType Type { get; init; }

    [JsonProperty("_defaultPosition")]
    public Position DefaultPosition { get; init; }

    [JsonProperty("_executeBlock")]
    public ShowBlock? ExecuteBlock { get; init; }

    [JsonProperty("_blockToShowAt")]
    public ShowBlock? BlockToShowAt { get; init; }

    [JsonProperty("_blockToHideAt")]
    public ShowBlock? BlockToHideAt { get; init; }

    [JsonProperty("_appearBehaviour")]
    public AppearBehaviour? AppearBehaviour { get; init; }

    [JsonProperty("_conditionalReporterBlocks")]
    public ConditionalReporterBlock[] ConditionalReporterBlocks { get; init => field = value ?? []; } = [];

    [JsonIgnore]
    public Sprite? Illustration { get; set; }

    /// <summary>None for one that appears at its block.</summary>
    [JsonIgnore]
    public EWidgetElement Widget => AppearBehaviour?.WidgetBehaviour ?? EWidgetElement.None;

    /// <param name="index">Of a conditional picture, or <see cref="OwnPicture"/>.</param>
    public Sprite? IllustrationAt(int index) => index == OwnPicture ? Illustration : ConditionalReporterBlocks[index].Illustration;
}
