/*
 * Shows a dot as current or not, and reports taps on it. Activate and Deactivate both go through
 * Look, which swaps the picture at once and fades the colour in a routine. The row that owns the
 * dots listens to the click event and decides which dot is active; a tap alone changes nothing
 * here.
 */
using System.Collections;
using Modules.Common.Extensions;

namespace Halix;

/// <summary>Stands for one page, and shows whether that is in view.</summary>
[Needs(typeof(Image))]
public sealed class PageDot : UiComponent
{
    private const double FadeSeconds = 0.2;

    /// <summary>
    /// The running fade, or null once it has reached its target.
    /// </summary>
    private Routine? colorFadeRoutine;

    public event Action<PageDot>? OnDotClicked;

    [Authored]
    public Color OnFocusColor { get; set; } = Color.FromBytes(144, 204, 243);

    [Authored]
    public Color OnExitColor { get; set; } = Color.White;

    /// <summary>None leaves the picture as it is.</summary>
    [Authored]
    public Sprite? OnFocusSprite { get; set; }

    [Authored]
    public Sprite? OnExitSprite { get; set; }

    private Image Image => field ??= GetComponent<Image>()!;

    public void SetActivation(bool active)
    {
        if (active)
            Activate();
        else
            Deactivate();
    }

    public void Activate() => Look(OnFocusSprite, OnFocusColor);

    public void Deactivate() => Look(OnExitSprite, OnExitColor);

    /// <summary>A dot that is switched off keeps its colour.</summary>
    public void StartColorAnimation(Color targetColor)
    {
        if (!Object.ActiveInHierarchy)
            return;

        // Two fades at once would both write the colour in every frame, so the older one is
        // stopped.
        StopRoutine(colorFadeRoutine);
        colorFadeRoutine = StartRoutine(ColorRoutine(targetColor));
    }

    protected override void OnCreated() => Image.AddEvent(() => OnDotClicked?.Invoke(this), EventKinds.Up);

    private void Look(Sprite? sprite, Color color)
    {
        if (sprite != null)
        {
            Image.Sprite = sprite;
            // Pictures for the two states may differ in size; without this the new one would be
            // stretched to the old one's.
            Image.SetNaturalSize();
        }

        StartColorAnimation(color);
    }

    private IEnumerator ColorRoutine(Color target)
    {
        // Starts from the colour shown now, so a fade that interrupts another doesn't jump. After
        // 0.1 of the 0.2 seconds the colour is half-way.
        var (startTime, start) = (World.Clock.Time, Image.Color);
        while (World.Clock.Time - startTime < FadeSeconds)
        {
            Image.Color = Color.Lerp(start, target, (float)((World.Clock.Time - startTime) / FadeSeconds));
            yield return null;
        }

        // The loop ends without having drawn the full target, so it is set exactly here.
        Image.Color = target;
        colorFadeRoutine = null;
    }
}
