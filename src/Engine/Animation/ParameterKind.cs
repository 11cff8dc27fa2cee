namespace Engine.Animation;

public enum ParameterKind
{
    /// <summary>A flag that the transition which it lets through takes back.</summary>
    Trigger,

    Bool,

    Float,
}
