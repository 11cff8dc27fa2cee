/*
 * Turns a value into a label, an icon or both. OnValueUpdated brings numbers into one form and
 * asks ParameterLookProvider for a look; SetDisplayLook shows it, and without one the formatted
 * value goes to SetDisplayText. ValueType and CurrentValueFlavour steer that choice, so they need
 * to be set before the value is shown. The resource scope holds the managed sprite on show: it is
 * emptied before another picture or colour is set, and when the display is destroyed.
 */
using System.Collections;
using System.Globalization;
using Kivo.Logger;
using Modules.Common.Platform;
using Programming.Block.View;

namespace Programming.Block.Views;

/// <summary>Shows a value as its flavour wants it: as a number, an icon, a dot of colour or a short text.</summary>
public abstract class AbstractValueProviderDisplay : UiComponent
{
    private const string NoLook = "∌";

    private static readonly ILog Logger = LogManager.GetLogger<AbstractValueProviderDisplay>();

    /// <summary>Owns what the look on show is made of.</summary>
    private readonly BasicResourceScope resourceScope = new();

    private const float FlashTime = 0.4f;

    private static readonly Color NormalText = Color.FromBytes(80, 80, 80);
    private static readonly Color ProblemText = Color.FromBytes(255, 64, 64);
    private static readonly Color ProblemFlashText = Color.FromBytes(255, 128, 128);

    /// <summary>
    /// Null until a look needs it. Code that only hides or clears the icon uses this field, so that
    /// a plain text never creates one.
    /// </summary>
    [Authored]
    private ValueIcon? icon;
    /// <summary>
    /// The flash that is running, or null. It is stopped before another starts, so there is at most
    /// one.
    /// </summary>
    private Routine? currentTextColorAnimation;

    /// <summary>
    /// Reading this creates the icon if there is none yet.
    /// </summary>
    private ValueIcon Icon => icon ??= CreateIcon();

    protected virtual Color NormalTextColor => NormalText;

    protected virtual Color ProblemTextColor => ProblemText;

    protected virtual Color ProblemFlashTextColor => ProblemFlashText;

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

    public ValueFlavour CurrentValueFlavour { get; set; } = ValueFlavour.Plain;

    /// <summary>The value that the display stands for.</summary>
    public abstract object? GetValue();

    /// <summary>
    /// Null counts as Plain. The current value is shown again at once under the new flavour.
    /// </summary>
    public void SetValueFlavour(ValueFlavour? flavour)
    {
        CurrentValueFlavour = flavour ?? ValueFlavour.Plain;
        OnValueUpdated(GetValue());
    }

    /// <param name="usingDefault">Whether the value counts; a block that is plugged in takes its place otherwise.</param>
    public void OnUsingDefaultVPChanged(bool usingDefault)
    {
        // The notice may come after the display was destroyed, and is then ignored.
        if (this.IsAlive())
            Object.SetActive(usingDefault);
    }

    /// <summary>
    /// Changes only the type and the background; the value itself is formatted anew with the next
    /// OnValueUpdated.
    /// </summary>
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
        // Numbers of other types are converted here so that the float case below can match them.
        if (value is not null && ValueType == ParameterValueType.Number)
            value = Parameter.AsNumberValue(value);

        // True when the flavour calls for something other than the default display and there is a
        // value to show.
        var isChosen = value is not null && CurrentValueFlavour.Category != ValueFlavourCategory.Default;
        // A truth value asks for a look under any flavour, a number only under one that isn't
        // default; anything else becomes text.
        var look = value switch
        {
            bool truth => ParameterLookProvider.GetLookFromFlavor(CurrentValueFlavour, truth),
            float number when isChosen => FindLook(number),
            _ => null,
        };

        // A value that should have had a look but got none shows as red text: 7 under such a
        // flavour reads as a red "7". Null gives an empty text and is never red.
        if (look is not null)
            SetDisplayLook(look, hideOppositeLook: true);
        else
            SetDisplayText(FormatValue(value), isChosen, hideBorder: true, hideSprite: true);
    }

    protected override void OnCreated()
    {
        SetPlatformFontStyle();
        // Replaces only the font; the bold and italic set just before are kept.
        DisplayText.Style = DisplayText.Style with { Font = FontHandler.Font! };
    }

    protected override void OnDestroyed() => resourceScope.Dispose();

    /// <summary>Bit 1 stands for bold, bit 2 for italic.</summary>
    protected void SetPlatformFontStyle()
    {
        // A style of 3 gives both, 0 neither.
        var style = PlatformUtil.PlatformSettings.PlatformFontStyle;
        DisplayText.Style = DisplayText.Style with { Bold = (style & 1) != 0, Italic = (style & 2) != 0 };
    }

    /// <param name="hideOppositeLook">Whether a text replaces what icon there was, and an icon the text.</param>
    public void SetDisplayLook(SmallLibValueLook? look, bool hideOppositeLook)
    {
        switch (look)
        {
            // Each half is shown without hiding its opposite, otherwise the icon would switch off
            // the text set just before it.
            case TextAndIconLook both:
                SetDisplayLook(both.TextLook, hideOppositeLook: false);
                SetDisplayLook(both.IconLook, hideOppositeLook: false);
                break;
            case TextLook text:
                SetDisplayText(text.Value, problematic: false, hideBorder: true, hideOppositeLook);
                break;
            // A look without a sprite gets the unknown one. If the sprite is already on show, no
            // case matches, so its resource is neither released nor added again.
            case IconLook picture when (picture.IconSprite ?? SpriteRepo.Instance?.UnknownSprite) is var sprite && sprite != icon?.Picture.Sprite:
                // The scope must be emptied before SetSpriteAndColor adds the new sprite, or it
                // would release that one as well.
                resourceScope.Dispose();
                SetSpriteAndColor(sprite, picture.SpriteSource, Color.White, picture.ShowBorder, hideOppositeLook);
                break;
            case ColorLook color:
                resourceScope.Dispose();
                // The dot is shared by all colours and tinted; as Unmanaged it stays out of the
                // scope.
                SetSpriteAndColor(WhiteCircleSprite, SpriteSource.Unmanaged, color.Color, showBorder: true, hideOppositeLook);
                break;
            // OnValueUpdated turns to text by itself when there is no look, so null comes from
            // other callers or from half of a combined look.
            case null:
                Logger.Error("Bad look: ");
                SetDisplayText(NoLook, problematic: true, hideBorder: true, hideSprite: false);
                break;
        }
    }

    /// <param name="problematic">Whether the value can't be right: it then shows in red.</param>
    public void SetDisplayText(string text, bool problematic, bool hideBorder, bool hideSprite)
    {
        // An earlier icon may have switched the label off.
        DisplayText.Object.SetActive(true);
        // Clearing the sprite also lets SetDisplayLook show the same picture again later, since it
        // passes over a sprite that is still set.
        if (hideSprite)
            icon?.Picture.Sprite = null;
        // The icon's object stays on while either part is wanted: with the sprite hidden and the
        // border not, only the border shows.
        icon?.Object.SetActive(!hideSprite || !hideBorder);
        icon?.Border.Enabled = !hideBorder;
        icon?.Picture.Enabled = !hideSprite;
        DisplayText.Text = text;
        SetDisplayTextColor(problematic);
    }

    /// <summary>None for numbers that no list of things to choose from can have.</summary>
    private SmallLibValueLook? FindLook(float number) =>
        MathF.Abs(number) < 1L << 31 ? ParameterLookProvider.GetLookFromFlavor(CurrentValueFlavour, Rounding.HalfToEven(number)) : null;

    /// <summary>
    /// Null becomes an empty text and strings stay as they are; numbers are capped before they are
    /// formatted.
    /// </summary>
    private static string FormatValue(object? value) => value switch
    {
        null => "",
        string text => text,
        _ when Parameter.IsNumber(value) => FormatNumber(CapNumber(Parameter.AsNumberValue(value))),
        _ => value.ToString() ?? "",
    };

    private static float CapNumber(float number) => Math.Clamp(number, -ValueFlavour.ValueLimit, ValueFlavour.ValueLimit);

    /// <summary>
    /// At most two decimals, with the separator of the current culture: 3.14159 gives 3.14 and 2.5
    /// stays 2.5. A small negative such as -0.004 would read "-0" and is shown as "0".
    /// </summary>
    private static string FormatNumber(float number) => number.ToString("0.##", CultureInfo.CurrentCulture) is var text && text == "-0" ? "0" : text;

    private void SetSpriteAndColor(Sprite? newSprite, SpriteSource spriteSource, Color newColor, bool showBorder, bool hideText)
    {
        DisplayText.Object.SetActive(!hideText);
        // Creates the icon if this is the first look that needs one.
        Icon.Object.SetActive(true);
        Icon.Picture.Enabled = true;
        Icon.Border.Enabled = showBorder;
        Icon.Picture.Color = newColor;
        Icon.Picture.Sprite = newSprite;
        // Only managed sprites go into the scope, which will release them; an Unmanaged one
        // belongs to someone else.
        if (newSprite is not null && spriteSource != SpriteSource.Unmanaged)
            resourceScope.AddResource(newSprite, isEngineResource: spriteSource == SpriteSource.Resource);
    }

    private ValueIcon CreateIcon()
    {
        var home = World.Instantiate(IconTemplate, Transform);
        // The new icon takes over the display's layer, so that both are drawn by the same cameras.
        LayerManager.SetLayer(home.Transform, Object.Layer);
        return home.GetComponent<ValueIcon>()!;
    }

    private void SetDisplayTextColor(bool problematic)
    {
        // A flash still running would go on overwriting the colour set below.
        StopRoutine(currentTextColorAnimation);
        currentTextColorAnimation = null;
        // An inactive display skips the flash and takes its final colour at once.
        if (problematic && Object.ActiveInHierarchy)
            currentTextColorAnimation = StartRoutine(FlashTextColorAnimation(ProblemFlashTextColor, ProblemTextColor, FlashTime));
        else
            DisplayText.Color = problematic ? ProblemTextColor : NormalTextColor;
    }

    private IEnumerator FlashTextColorAnimation(Color color1, Color color2, float duration)
    {
        // Fades over the given time: with 0.4 seconds and frames of 0.1, t runs through 0, 0.25,
        // 0.5 and 0.75.
        for (var t = 0f; t < 1; t += World.Clock.Delta / duration)
        {
            DisplayText.Color = Color.Lerp(color1, color2, t);
            yield return null;
        }

        // The loop ends without drawing t = 1, so the final colour is set here.
        DisplayText.Color = color2;
        currentTextColorAnimation = null;
    }
}
