using System.Numerics;
using Programming.Block.Views;

namespace Programming;

/// <summary>A parameter's own value, to be seen and tapped where no block is plugged in.</summary>
public sealed partial class LiteralInput : AbstractValueProviderDisplay, IPointerClickHandler, IPointerDownHandler
{
    private ISettableValueProvider? valueProvider;

    /// <summary>What it is drawn on.</summary>
    [Authored]
    public List<Image> AllBackgroundImages { get; set; } = [];

    /// <summary>Where editors that open below it point to.</summary>
    public RectTransform AdornerAttachPointBottom => field ??= Transform.AddPlace("EditorBelow").AsPoint(new Vector2(0.5f, 0));

    public RectTransform AdornerAttachPointRight => field ??= Transform.AddPlace("EditorBeside").AsPoint(new Vector2(1, 0.5f));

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
        if (!InteractionLifespan.CurrentInteractionIsInterruptable)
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
    public void SetValue(object? value) => valueProvider?.SetValue(Parameter.ParameterDefinition.ValueType switch
    {
        ParameterValueType.Number => Programming.Parameter.AsNumberValue(value),
        ParameterValueType.Boolean => Programming.Parameter.AsBooleanValue(value),
        ParameterValueType.String => value?.ToString(),
        _ => value,
    });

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
