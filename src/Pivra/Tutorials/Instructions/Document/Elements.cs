using System.Numerics;
using Modules.Common.Json;
using Newtonsoft.Json;

namespace BuildingInstructions.Data;

/// <summary>Something on a page. Its measures are canvas units, before the device's scale factor.</summary>
[StoredName("BuildingInstructions.Data.Element")]
public class Element
{
    [JsonProperty("position")]
    public Vector2 Position { get; set; }

    [JsonProperty("size")]
    public Vector2 Size { get; set; }

    /// <summary>Canvas units for a pixel of the picture.</summary>
    public float ZoomValue { get; set; } = 1;
}

/// <summary>A picture.</summary>
[StoredName("BuildingInstructions.Data.BuildingInstructionStepElement")]
public class BuildingInstructionStepElement(string path) : Element
{
    public BuildingInstructionStepElement()
        : this("")
    {
    }

    /// <summary>Below the folder that the activity names in the bundle.</summary>
    public string Path { get; set; } = path;
}

/// <summary>Documents may hold it; the viewer shows it as any other picture.</summary>
[StoredName("BuildingInstructions.Data.ExpandableBuildingInstructionStepElement")]
public sealed class ExpandableBuildingInstructionStepElement : BuildingInstructionStepElement
{
    [JsonProperty("expandedPosition")]
    public Vector2 ExpandedPosition { get; set; }

    [JsonProperty("expandedSize")]
    public Vector2 ExpandedSize { get; set; }
}

/// <summary>A sign. The viewer picks its picture by its key, and gives it the size of the settings.</summary>
[StoredName("BuildingInstructions.Data.InformationElement")]
public sealed class InformationElement : Element
{
    public InformationElement()
    {
    }

    public InformationElement(InformationElementType informationType) => (InformationType, Size) = (informationType, new Vector2(256));

    [JsonProperty("informationType")]
    public InformationElementType InformationType { get; private init; }
}
