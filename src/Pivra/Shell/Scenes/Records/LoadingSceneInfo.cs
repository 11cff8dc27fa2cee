/*
 * Tells the loading screen which panel to show, and for which activity. The constructors chain
 * from the shortest to the longest, and what one isn't given keeps its initial value: with only
 * Logo, ActivityId stays -1.
 */
using Newtonsoft.Json;
using static Halix.UICardboardBackground;

namespace Halix;

/// <summary>What the loading screen is to show.</summary>
public sealed class LoadingSceneInfo : SceneInfo
{
    /// <summary>
    /// SceneChanger falls back on this when no record can be read: the panel is then
    /// CardboardActivity, so the change isn't seamless.
    /// </summary>
    public LoadingSceneInfo()
    {
    }

    public LoadingSceneInfo(ELoadingPanelType loadingPanelType) => LoadingPanelType = loadingPanelType;

    public LoadingSceneInfo(int activityId, ELoadingPanelType loadingPanelType)
        : this(loadingPanelType) => ActivityId = activityId;

    public LoadingSceneInfo(ECardboardSetupMode cardboardSetup, int activityId, ELoadingPanelType loadingPanelType)
        : this(activityId, loadingPanelType) => CardboardSetup = cardboardSetup;

    /// <summary>How the model menu's background was composed when the change began.</summary>
    [JsonProperty("_cardboardSetup")]
    public ECardboardSetupMode CardboardSetup { get; private set; }

    [JsonProperty("_activityId")]
    public int ActivityId { get; private set; } = -1;

    [JsonProperty("_loadingPanelType")]
    public ELoadingPanelType LoadingPanelType { get; private set; } = ELoadingPanelType.CardboardActivity;

    public void SetSetup(ECardboardSetupMode setup) => CardboardSetup = setup;
}
