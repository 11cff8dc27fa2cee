namespace Engine.Input;

public enum TouchPhase
{
    Began,
    Moved,
    Resting,
    Ended,

    /// <summary>Taken away by the system: over, but no tap.</summary>
    Lost,
}
