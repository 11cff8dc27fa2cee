/*
 * A record for the start scene with one flag, true unless a caller says otherwise.
 */
using Newtonsoft.Json;

namespace Halix;

public sealed class StartSceneInfo(bool loadPersistence) : SceneInfo
{
    public StartSceneInfo()
        : this(loadPersistence: true)
    {
    }

    [JsonProperty("_loadPersistence")]
    public bool LoadPersistence { get; private set; } = loadPersistence;
}
