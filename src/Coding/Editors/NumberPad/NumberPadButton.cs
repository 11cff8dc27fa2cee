/*
 * Runs one key of the number pad: Initialize gives it a text or a picture and an action. The
 * pushed picture follows both pointer and keyboard, while the action is left to clicks.
 * NumberPadKeyboardListener does the typing for the physical keys, so running the action for them
 * as well would enter a digit twice.
 */
using Modules.Common.Input;
using Modules.Common.Platform;

namespace Programming;

internal sealed class NumberPadButton : AdornerItemView, IPointerClickHandler, IPointerDownHandler, IPointerUpHandler
{
    private const float DisabledAlpha = 0.4f;

    private Action? onButtonPressed;

    [Authored]
    public Label Value { get; set; } = null!;

    [Authored]
    public Image NormalImage { get; set; } = null!;

    /// <summary>Shown while it is pressed.</summary>
    [Authored]
    public Image PushedImage { get; set; } = null!;

    public void Initialize(NumberPadAdorner dialPad, IKeyboardInputListener keyboardInputListener, NumpadButtonConfig numpadConfig)
    {
        Object.Name = "Key " + numpadConfig.DisplayText;
        onButtonPressed = numpadConfig.OnButtonPressed;
        if (numpadConfig.DisplaySprite is null)
            Write(numpadConfig.DisplayText);
        else
            Show(numpadConfig.DisplaySprite, numpadConfig.PressedDisplaySprite);

        keyboardInputListener.AddKeyDownJob(dialPad, () => PushedImage.Enabled = true, numpadConfig.KeyCodes);
        keyboardInputListener.AddKeyUpJob(dialPad, () => PushedImage.Enabled = false, numpadConfig.KeyCodes);
    }

    public void OnPointerClick(PointerEventData eventData) => onButtonPressed?.Invoke();

    public void OnPointerDown(PointerEventData eventData) => PushedImage.Enabled = true;

    public void OnPointerUp(PointerEventData eventData) => PushedImage.Enabled = false;

    public override void SetInteractable(bool interactable, bool changeColor)
    {
        base.SetInteractable(interactable, changeColor);
        // Without a colour change the key locks but looks the same; the number pad's lock requests
        // ask for that.
        if (!changeColor)
            return;

        foreach (var image in (Image[])[NormalImage, PushedImage])
            image.Color = image.Color.WithAlpha(interactable ? 1 : DisabledAlpha);
    }

    /// <summary>
    /// A key hidden while pressed may get no release, and would then come back looking pressed.
    /// </summary>
    protected override void OnDisabled() => PushedImage.Enabled = false;

    /// <summary>Bit 1 of the platform's style stands for bold, bit 2 for italic.</summary>
    private void Write(string text)
    {
        // A style of 3 sets both.
        var style = PlatformUtil.PlatformSettings.PlatformFontStyle;
        Value.Style = Value.Style with { Font = FontHandler.Font!, Bold = (style & 1) != 0, Italic = (style & 2) != 0 };
        Value.Text = text;
    }

    private void Show(Sprite normal, Sprite? pushed)
    {
        (NormalImage.Sprite, NormalImage.Mode, NormalImage.KeepsAspect) = (normal, ImageMode.Plain, true);
        (PushedImage.Sprite, PushedImage.Mode, PushedImage.KeepsAspect) = (pushed, ImageMode.Plain, true);
        // Value is gone after this, so a key with a picture can't be given a text later.
        World.Destroy(Value.Object);
    }
}
