using Programming.Block.Views;

namespace Programming;

/// <summary>A parameter's own value, to be seen and tapped where no block is plugged in.</summary>
public sealed class LiteralInput : AbstractValueProviderDisplay, IPointerClickHandler, IPointerDownHandler
{
    private ISettableValueProvider? valueProvider;

    /// <summary>What it is drawn on.</summary>
    [Authored]
    public List<Image> AllBackgroundImages { get; set; } = [];

    /// <summary>Where editors that open below it point to.</summary>
    public RectTransform AdornerAttachPointBottom => field ??= this.Point("EditorBelow").Bottom();

    public RectTransform AdornerAttachPointRight => field ??= this.Point("EditorBeside").Right();

    public IParameter Parameter
    {
        get;
        set
        {
            field = value;
            ValueType = value.ParameterDefinition.ValueType;
        }
    } = null!;

    /// <summary>Holds the value. Whatever value it gets from anywhere shows at once.</summary>
    public ISettableValueProvider? ValueProvider
    {
        get => valueProvider;
        set
        {
            if (value == valueProvider)
                return;

            valueProvider?.OnNewValue -= OnValueUpdated;
            valueProvider = value;
            valueProvider?.OnNewValue += OnValueUpdated;
            OnValueUpdated(GetValue());
        }
    }

    public override object? GetValue() => valueProvider?.Value;

    /// <summary>Opens what the value is chosen with.</summary>
    public void OnPointerClick(PointerEventData eventData)
    {
        // The copy that shows while a new block grows has no parameter.
        if (Parameter is null || !InteractionLifespan.CurrentInteractionIsInterruptable)
            return;

        InteractionLifespan.SetInteraction(null);
        var flavour = ValueFlavourManager.Instance.CalculateValueFlavour(Parameter);
        if (flavour.GetBigLib(out var library, out var itemValueFun))
            OpenBigLibraryAdorner(library!, itemValueFun!);
        else
            InteractionLifespan.SetInteraction(new InputAdornerInteractionLifespan(this, flavour, Object.GetComponentInParent<BlockView>()!));
    }

    /// <summary>Takes the press, so that a tap can follow.</summary>
    public void OnPointerDown(PointerEventData eventData)
    {
    }

    public void OpenBigLibraryAdorner(IBigLib library, Func<IBigLibItem, int> itemValueFun) =>
        BigLibView.Instance?.Show(library, null, item => SetValue(itemValueFun(item)), null, currentSelection: "");

    /// <summary>Shows a value that is still being chosen.</summary>
    public void SetTemporaryValue(string value, bool problematic) => SetDisplayText(value, problematic, hideBorder: true, hideSprite: true);

    /// <summary>Keeps a value, converted to what the parameter takes.</summary>
    public void SetValue(object? value) => valueProvider?.SetValue(Programming.Parameter.Fit(value, Parameter.ParameterDefinition.ValueType));

    protected override void OnDestroyed()
    {
        if (valueProvider is not null)
        {
            valueProvider.OnNewValue -= OnValueUpdated;
            Parameter.OnValueFlavourChanged -= SetValueFlavour;
        }

        base.OnDestroyed();
    }
}
