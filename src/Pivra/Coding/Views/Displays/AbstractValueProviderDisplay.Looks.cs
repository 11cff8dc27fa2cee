/*
 * Draws a look or a text on the display. SetDisplayLook sorts looks by type and ends in
 * SetDisplayText for words or SetSpriteAndColor for pictures and dots of colour, while FormatValue
 * prepares plain values for the text path. The icon is made when a picture or colour is first
 * drawn, and the code that only hides it leaves it unmade. A sprite that needs releasing is held
 * in resourceScope, which is emptied before the next picture goes in. Text colour has one routine
 * at a time, tracked in currentTextColorAnimation.
 */
using System.Collections;
using System.Globalization;
using Programming.Block.View;

namespace Programming.Block.Views;

/// <summary>How it puts looks and texts on show.</summary>
public abstract partial class AbstractValueProviderDisplay
{
    private const float FlashTime = 0.4f;

    private static readonly Color NormalText = Color.FromBytes(80, 80, 80);
    private static readonly Color ProblemText = Color.FromBytes(255, 64, 64);
    private static readonly Color ProblemFlashText = Color.FromBytes(255, 128, 128);

    /// <summary>
    /// Stays null until Icon is first read, so code that must not create it uses this field with a
    /// null check.
    /// </summary>
    [Authored]
    private ValueIcon? icon;
    private Routine? currentTextColorAnimation;

    private ValueIcon Icon => icon ??= CreateIcon();

    protected virtual Color NormalTextColor => NormalText;

    protected virtual Color ProblemTextColor => ProblemText;

    protected virtual Color ProblemFlashTextColor => ProblemFlashText;

    /// <param name="hideOppositeLook">Whether a text replaces what icon there was, and an icon the text.</param>
    public void SetDisplayLook(SmallLibValueLook? look, bool hideOppositeLook)
    {
        switch (look)
        {
            // Both halves are drawn with hideOppositeLook false, since otherwise the icon, drawn
            // second, would switch off the text just set.
            case TextAndIconLook both:
                SetDisplayLook(both.TextLook, hideOppositeLook: false);
                SetDisplayLook(both.IconLook, hideOppositeLook: false);
                break;
            case TextLook text:
                SetDisplayText(text.Value, problematic: false, hideBorder: true, hideOppositeLook);
                break;
            // A picture that is already on show matches no case and is left alone, so its resource
            // isn't released while in use.
            case IconLook picture when (picture.IconSprite ?? SpriteRepo.Instance?.UnknownSprite) is var sprite && sprite != icon?.Picture.Sprite:
                // Comes before the new sprite is registered; the other way round, it would release
                // the sprite about to be shown.
                resourceScope.Dispose();
                SetSpriteAndColor(sprite, picture.SpriteSource, Color.White, picture.ShowBorder, hideOppositeLook);
                break;
            case ColorLook color:
                resourceScope.Dispose();
                SetSpriteAndColor(WhiteCircleSprite, SpriteSource.Unmanaged, color.Color, showBorder: true, hideOppositeLook);
                break;
            case null:
                Logger.Error("Bad look: ");
                SetDisplayText(NoLook, problematic: true, hideBorder: true, hideSprite: false);
                break;
        }
    }

    /// <param name="problematic">Whether the value can't be right: it then shows in red.</param>
    public void SetDisplayText(string text, bool problematic, bool hideBorder, bool hideSprite)
    {
        DisplayText.Object.SetActive(true);
        // Forgetting the sprite lets the same icon be drawn again after a text, as SetDisplayLook
        // skips a sprite that equals the current one.
        if (hideSprite)
            icon?.Picture.Sprite = null;
        // The icon's object holds both picture and border, so it goes off only when both are
        // hidden.
        icon?.Object.SetActive(!hideSprite || !hideBorder);
        icon?.Border.Enabled = !hideBorder;
        icon?.Picture.Enabled = !hideSprite;
        DisplayText.Text = text;
        SetDisplayTextColor(problematic);
    }

    private static string FormatValue(object? value) => value switch
    {
        null => "",
        string text => text,
        _ when Parameter.IsNumber(value) => FormatNumber(CapNumber(Parameter.AsNumberValue(value))),
        _ => value.ToString() ?? "",
    };

    /// <summary>
    /// Limits only what is written, not the value itself.
    /// </summary>
    private static float CapNumber(float number) => Math.Clamp(number, -ValueFlavour.ValueLimit, ValueFlavour.ValueLimit);

    /// <summary>
    /// Keeps at most two decimals. A small negative such as -0.001 would come out as "-0", so that
    /// is turned into "0".
    /// </summary>
    private static string FormatNumber(float number) => number.ToString("0.##", CultureInfo.CurrentCulture) is var text && text == "-0" ? "0" : text;

    private void SetSpriteAndColor(Sprite? newSprite, SpriteSource spriteSource, Color newColor, bool showBorder, bool hideText)
    {
        DisplayText.Object.SetActive(!hideText);
        Icon.Object.SetActive(true);
        Icon.Picture.Enabled = true;
        Icon.Border.Enabled = showBorder;
        Icon.Picture.Color = newColor;
        Icon.Picture.Sprite = newSprite;
        // Unmanaged sprites, like the shared white circle, stay out of the scope, so a change of
        // look doesn't release them.
        if (newSprite is not null && spriteSource != SpriteSource.Unmanaged)
            resourceScope.AddResource(newSprite, isEngineResource: spriteSource == SpriteSource.Resource);
    }

    private ValueIcon CreateIcon()
    {
        var home = World.Instantiate(IconTemplate, Transform);
        LayerManager.SetLayer(home.Transform, Object.Layer);
        return home.GetComponent<ValueIcon>()!;
    }

    private void SetDisplayTextColor(bool problematic)
    {
        // An older flash has to stop first, or it would go on overwriting the colour set below.
        StopRoutine(currentTextColorAnimation);
        currentTextColorAnimation = null;
        if (problematic && Object.ActiveInHierarchy)
            currentTextColorAnimation = StartRoutine(FlashTextColorAnimation(ProblemFlashTextColor, ProblemTextColor, FlashTime));
        else
            DisplayText.Color = problematic ? ProblemTextColor : NormalTextColor;
    }

    private IEnumerator FlashTextColorAnimation(Color color1, Color color2, float duration)
    {
        // Each frame adds its share of the duration: at 0.1 s a frame and 0.4 s in all, t grows by
        // about 0.25.
        for (var t = 0f; t < 1; t += World.Clock.Delta / duration)
        {
            DisplayText.Color = Color.Lerp(color1, color2, t);
            yield return null;
        }

        // The loop ends without drawing t = 1, so the last colour is set here exactly.
        DisplayText.Color = color2;
        currentTextColorAnimation = null;
    }
}
