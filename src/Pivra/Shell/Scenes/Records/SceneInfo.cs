using System.Globalization;
using Newtonsoft.Json;
using Pivra;

namespace Halix;

/// <summary>Base of the records that one screen leaves for the next.</summary>
public class SceneInfo
{
    /// <summary>When it was stored, in UTC.</summary>
    [JsonProperty("_time", Order = -2)]
    public string? Time { get; private set; }

    public void SetTime() => Time = App.Now.ToUniversalTime().ToString("s", CultureInfo.InvariantCulture);
}
