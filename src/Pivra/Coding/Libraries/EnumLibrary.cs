using Pivra;

namespace Programming;

/// <summary>The custom enumerations that ship with the app.</summary>
public abstract class EnumLibrary
{
    private static readonly ClassWide<EnumLibrary?> Registered = new();

    public static EnumLibrary? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    /// <summary>None when there is no such enumeration, or when it can't be read.</summary>
    public abstract CustomEnum? GetEnum(string flavourName);
}
