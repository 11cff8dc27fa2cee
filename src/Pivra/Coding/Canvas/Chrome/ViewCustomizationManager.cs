using Pivra;

namespace Programming;

public abstract class ViewCustomizationManager
{
    private static readonly ClassWide<IViewCustomizationManager> Registered = new();

    public static IViewCustomizationManager Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }
}
