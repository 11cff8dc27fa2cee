using Pivra;

namespace Programming;

/// <summary>The pictures that variables are named by.</summary>
public abstract class VariableIconLibrary
{
    private static readonly ClassWide<VariableIconLibrary?> Registered = new();

    public static VariableIconLibrary? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract ITypedBigLib<int> BigLibrary { get; }
}
