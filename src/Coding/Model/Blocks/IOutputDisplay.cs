namespace Programming;

/// <summary>The live value beside a free data block.</summary>
public interface IOutputDisplay
{
    void SetSuspended(bool suspended);

    void SetEnabled(bool enabled);

    void SetDisplayedValue(object? value, ParameterValueType valueType, ValueFlavour valueFlavour);
}
