using Kivo.Logger;
using Modules.Common.Platform;
using Programming.Block.View;

namespace Programming.Block.Views;

/// <summary>Shows a value as its flavour wants it: as a number, an icon, a dot of colour or a short text.</summary>
public abstract partial class AbstractValueProviderDisplay : UiComponent
{
    private const string NoLook = "∌";

    private static readonly ILog Logger = LogManager.GetLogger<AbstractValueProviderDisplay>();

    /// <summary>Owns what the look on show is made of.</summary>
    private readonly BasicResourceScope resourceScope = new();

    private ValueFlavour currentValueFlavour = ValueFlavour.Plain;

    /// <summary>Which of its block's inputs the value stands for, as far as its background tells them apart.</summary>
    public enum Shape
    {
        Left = 0,
        Right = 1,
        Symmetric = 2,
    }

    [Authored]
    public Label DisplayText { get; set; } = null!;

    /// <summary>Made with the first value that needs it, which most values never do.</summary>
    [Authored]
    public Template IconTemplate { get; set; } = null!;

    /// <summary>The dot that colours are shown with.</summary>
    [Authored]
    public Sprite? WhiteCircleSprite { get; set; }

    [Authored]
    public Image BackgroundImage { get; set; } = null!;

    public ParameterValueType ValueType { get; set; }

    public ValueFlavour CurrentValueFlavour
    {
        get => currentValueFlavour;
        set
        {
            currentValueFlavour = value;
            ClampValueToFlavourRange();
        }
    }

    /// <summary>The value that the display stands for.</summary>
    public abstract object? GetValue();

    /// <summary>For displays whose value has to suit its flavour.</summary>
    public virtual void ClampValueToFlavourRange()
    {
    }

    public void SetValueFlavour(ValueFlavour? flavour)
    {
        CurrentValueFlavour = flavour ?? ValueFlavour.Plain;
        OnValueUpdated(GetValue());
    }

    /// <param name="usingDefault">Whether the value counts; a block that is plugged in takes its place otherwise.</param>
    public void OnUsingDefaultVPChanged(bool usingDefault)
    {
        if (this.IsAlive())
            Object.SetActive(usingDefault);
    }

    public void SetShapeAndType(Shape shape, ParameterValueType type)
    {
        ValueType = type;
        var name = shape switch
        {
            Shape.Left => "defaultBinaryInput_left",
            Shape.Right => "defaultBinaryInput_right",
            _ => "statementLiteralInput",
        };
        BackgroundImage.Sprite = SpriteRepo.Instance?.GetSpriteFromNameAndType(name, type);
    }

    public void OnValueUpdated(object? value)
    {
        if (value is not null && ValueType == ParameterValueType.Number)
            value = Parameter.AsNumberValue(value);

        var isChosen = value is not null && CurrentValueFlavour.Category != ValueFlavourCategory.Default;
        var look = value switch
        {
            bool truth => ParameterLookProvider.GetLookFromFlavor(CurrentValueFlavour, truth),
            float number when isChosen => FindLook(number),
            _ => null,
        };

        if (look is not null)
            SetDisplayLook(look, hideOppositeLook: true);
        else
            SetDisplayText(FormatValue(value), isChosen, hideBorder: true, hideSprite: true);
    }

    protected override void OnCreated()
    {
        SetPlatformFontStyle();
        DisplayText.Style = DisplayText.Style with { Font = FontHandler.Font! };
    }

    protected override void OnDestroyed() => resourceScope.Dispose();

    /// <summary>Bit 1 stands for bold, bit 2 for italic.</summary>
    protected void SetPlatformFontStyle()
    {
        var style = PlatformUtil.PlatformSettings.PlatformFontStyle;
        DisplayText.Style = DisplayText.Style with { Bold = (style & 1) != 0, Italic = (style & 2) != 0 };
    }

    /// <summary>None for numbers that no list of things to choose from can have.</summary>
    private SmallLibValueLook? FindLook(float number) =>
        MathF.Abs(number) < 1L << 31 ? ParameterLookProvider.GetLookFromFlavor(CurrentValueFlavour, Rounding.HalfToEven(number)) : null;
}
