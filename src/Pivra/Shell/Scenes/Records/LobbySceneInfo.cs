using Newtonsoft.Json;

namespace Halix;

/// <summary>Where in the lobby the user was.</summary>
public sealed class LobbySceneInfo : SceneInfo
{
    public LobbySceneInfo()
    {
    }

    public LobbySceneInfo(bool modelSelected, ModelType modelType, ActivityTheme? theme) => (ModelSelected, Model, ThemeSelected) = (modelSelected, modelType, theme);

    /// <summary>Whether a model's menu was open.</summary>
    [JsonProperty("_modelSelected")]
    public bool ModelSelected { get; private set; }

    [JsonProperty("_modelType")]
    public ModelType Model { get; private set; }

    /// <summary>Null for the list of themes.</summary>
    [JsonProperty("_themeSelected")]
    public ActivityTheme? ThemeSelected { get; private set; }
}
