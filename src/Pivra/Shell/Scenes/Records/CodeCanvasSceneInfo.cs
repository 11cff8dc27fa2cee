/*
 * Carries the model, activity and project to the code canvas as a JSON record. The attributes fix
 * the stored names, so a property can be renamed without losing old records.
 */
using Newtonsoft.Json;

namespace Halix;

/// <summary>What the code canvas is to open.</summary>
public sealed class CodeCanvasSceneInfo : SceneInfo
{
    public CodeCanvasSceneInfo()
    {
    }

    /// <summary>
    /// Model and id come from the same data and so agree. Without a step the record holds -1, like
    /// one made by the empty constructor.
    /// </summary>
    public CodeCanvasSceneInfo(string? projectPath, ActivityData data, int buildingInstructionStep = -1) =>
        (Model, ActivityId, ProjectPath, BuildingInstructionStep) = (data.Model, data.Id, projectPath, buildingInstructionStep);

    [JsonProperty("_model")]
    public ModelType Model { get; init; } = ModelType.Generic;

    [JsonProperty("_activityId")]
    public int ActivityId { get; init; } = -1;

    [JsonProperty("_projectPath")]
    public string? ProjectPath { get; init; }

    [JsonProperty("_buildingInstructionStep")]
    public int BuildingInstructionStep { get; private set; } = -1;

    public void SetBuildingInstructionStep(int step) => BuildingInstructionStep = step;
}
