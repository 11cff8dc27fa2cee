namespace Programming;

/// <summary>How a value is chosen.</summary>
public enum ValueFlavourCategory
{
    /// <summary>From a small picker.</summary>
    Enum = 0,

    /// <summary>From a library that fills the screen.</summary>
    BigLib = 1,

    /// <summary>As a number.</summary>
    Default = 2,
}
