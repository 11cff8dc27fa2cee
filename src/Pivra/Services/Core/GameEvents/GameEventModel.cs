namespace Kivo.Core.GameEvents;

public sealed record GameEventModel(DateTime EventDate, string? Experience, string? ActionName, AdditionalPropModel Data)
{
    public GameEventModel(DateTime eventDate, string? experience, string? actionName, string? additionalProp1, string? additionalProp2, string? additionalProp3)
        : this(eventDate, experience, actionName, new AdditionalPropModel(additionalProp1, additionalProp2, additionalProp3))
    {
    }
}
