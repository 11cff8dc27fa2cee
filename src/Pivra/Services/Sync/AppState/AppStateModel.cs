using Newtonsoft.Json.Linq;

namespace Kivo.Sync;

public sealed class AppStateModel
{
    /// <summary>Its one member "content" holds the state, as a text.</summary>
    public JObject? Content { get; init; }
}
