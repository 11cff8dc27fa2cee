using Kivo.Logger;
using Modules.Common.Json;
using Newtonsoft.Json;

namespace BuildingInstructions.Data;

/// <summary>The instructions for one stage of a model: the text "Entry" of their bundle.</summary>
public sealed class BuildingInstruction
{
    public BuildingInstruction()
    {
    }

    public BuildingInstruction(BuildingInstructionStep[] stepEntries) => StepEntries = stepEntries;

    /// <summary>The pages, in the order in which they are shown.</summary>
    [JsonProperty("stepEntries")]
    [NoNullItems]
    public BuildingInstructionStep[]? StepEntries { get; private init; }

    /// <summary>None for a text that is no document.</summary>
    public static BuildingInstruction? Read(string? text)
    {
        try
        {
            return PivraJsonParser.Parser.DeserializeJson<BuildingInstruction>(text ?? "");
        }
        catch (JsonException error)
        {
            LogManager.GetLogger<BuildingInstruction>().Error(error.Message);
            return null;
        }
    }
}
