using Modules.Common.Json;
using Newtonsoft.Json;

namespace Halix;

/// <summary>One thing that a tutorial does or waits for. Its type tells which of the derived kinds it must be.</summary>
[StoredName("Halix.TutorialAction")]
public class TutorialAction
{
    [JsonProperty("_type")]
    public TutorialActionType Type { get; init; } = TutorialActionType.DragBlockToCanvas;
}
