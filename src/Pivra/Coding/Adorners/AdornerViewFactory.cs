using Pivra;

namespace Programming;

/// <summary>Makes what values are chosen with.</summary>
public abstract class AdornerViewFactory
{
    private static readonly ClassWide<AdornerViewFactory?> Registered = new();

    public static AdornerViewFactory? Instance
    {
        get => Registered.Value;
        protected set => Registered.Value = value;
    }

    public abstract AdornerContainerView CreateAdornerView(LiteralInput theInput, ValueFlavour valueFlavour);
}
