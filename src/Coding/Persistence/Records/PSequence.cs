using Modules.Common.Json;
using Newtonsoft.Json;

namespace Programming.Persistence;

/// <summary>A strip of blocks from top to bottom, on a canvas or in a lane of another block.</summary>
public sealed class PSequence
{
    [JsonRequired, NoNullItems]
    public List<PInstruction> instructions = [];
}
