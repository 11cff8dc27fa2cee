namespace BuildingInstructions.Data;

/// <summary>The places of a page: three for pictures, two for signs.</summary>
public static class ElementKeys
{
    public const string MAIN_INSTRUCTION_KEY = "MainInstruction";
    public const string ELEMENT_KEY = "Element";
    public const string START_PIC_KEY = "StartPic";
    public const string EYE_WARNING_KEY = "EyeWarning";
    public const string ROTATE_KEY = "Rotate";
}
