/*
 * Shows one character by swapping the sprite of a single image: a digit, a minus sign, a dot, or
 * nothing at all for the blank.
 */
namespace Programming;

/// <summary>One place of the counter.</summary>
internal sealed class UIBlockDigit : Component
{
    /// <summary>Stands for a place that shows nothing.</summary>
    public const char Blank = 'w';

    /// <summary>From 0 to 9.</summary>
    [Authored]
    public Sprite[] DigitSprites { get; set; } = null!;

    [Authored]
    public Sprite SignSprite { get; set; } = null!;

    [Authored]
    public Sprite SeperatorSprite { get; set; } = null!;

    [Authored]
    public Image DigitImage { get; set; } = null!;

    public void SetValue(char character)
    {
        // Set for each character, so that a place hidden by a blank comes back with the next
        // digit.
        SetVisibility(character != Blank);
        switch (character)
        {
            case Blank:
                break;
            case '-':
                DigitImage.Sprite = SignSprite;
                break;
            case '.':
                DigitImage.Sprite = SeperatorSprite;
                break;
            case >= '0' and <= '9':
                // '7' − '0' is 7, so the sprites must stand in the order of their digits.
                DigitImage.Sprite = DigitSprites[character - '0'];
                break;
            default:
                // The image is visible by now and keeps its previous sprite.
                World.Log.Log("Bad digit: " + character);
                break;
        }
    }

    public void SetVisibility(bool visible) => DigitImage.Object.SetActive(visible);
}
