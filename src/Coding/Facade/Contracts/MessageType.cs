namespace Programming;

/// <summary>What kind of news the coding component has for its host.</summary>
public enum MessageType
{
    Info = 0,
    Warning = 1,
    GenericError = 2,
    ProgramError = 3,
}
