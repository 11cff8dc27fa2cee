namespace Programming;

/// <summary>The type in which a parameter or data block stores and passes its value.</summary>
public enum ParameterValueType
{
    Undefined = 0,
    Number = 1,
    Boolean = 2,
    String = 3,
}
