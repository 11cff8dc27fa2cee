/*
 * Tints a block's body by writing one colour to all its background images. RememberColors, run
 * from OnCreated, reads the resting colours from the images and derives the highlight, which the
 * rest relies on. Highlight jumps to the bright tone, Fade leads back from it, and Pulse swings
 * between both until it is stopped. All of them write the same image colours, so the last write in
 * a frame is what shows.
 */
using System.Collections;

namespace Programming;

/// <summary>How it shows what its block does.</summary>
public abstract partial class BlockViewBackgroundHandler
{
    private const float FadeTime = 0.5f;
    private const float PulseTime = 1;

    /// <summary>
    /// Alpha is 0, so adding it brightens without changing opacity. PictogramShade divides by its
    /// red, so that must not be 0: red 40 bytes above normal gives 40 / 80 = 0.5.
    /// </summary>
    private static readonly Color Light = Color.FromBytes(80, 80, 80, 0);

    private Color normalColor;
    private Color normalSignalColor;
    private Color highlightColor;
    /// <summary>
    /// Set only while a fade runs; Fade clears it at its end, StopFade when cut short.
    /// </summary>
    private Routine? fadeRoutine;
    private Routine? pulseRoutine;

    public bool HighlightEnabled { get; set; }

    /// <summary>The darkest of its tones, as opaque as the body is lit now.</summary>
    internal Color PictogramShade => AllBackgroundImages is [{ Material: { } tones } main, ..]
        ? tones["_ShadowColor"].Color.WithAlpha(Math.Clamp((main.Color.R - normalColor.R) / Light.R, 0, 1))
        : Color.Clear;

    public void Highlight()
    {
        if (!HighlightEnabled)
            return;

        // Otherwise the fade's next step would paint over the highlight.
        StopFade();
        SetColor(highlightColor);
    }

    public void StartHighlightFade()
    {
        if (HighlightEnabled && fadeRoutine is null)
            fadeRoutine = AnimationHelper.Instance.StartRoutine(Fade());
    }

    /// <returns>Whether it pulses from now on. Asking a pulsing one again ends it.</returns>
    public bool PulseAnimation(bool enable)
    {
        if (!enable || !IsActiveAndEnabled || pulseRoutine is { IsDone: false })
        {
            EndPulseAnimation();
            return false;
        }

        pulseRoutine = StartRoutine(Pulse());
        return true;
    }

    public void EndPulseAnimation()
    {
        // Without a pulse the colour stays as it is, so a highlight survives this call.
        if (pulseRoutine is null)
            return;

        // Pulse has no end of its own, so the resting colour has to be restored here.
        StopRoutine(pulseRoutine);
        pulseRoutine = null;
        SetColor(normalColor);
    }

    /// <summary>The colour is added to those of the body.</summary>
    public void SetColor(Color color) => SetColor(AllBackgroundImages, color);

    public void SetSignalColor(Color color)
    {
        if (AllSignalImages is not null)
            SetColor(AllSignalImages, color);
    }

    public void ResetSignalColor() => SetSignalColor(normalSignalColor);

    private static void SetColor(List<Image> images, Color color)
    {
        foreach (var image in images)
        {
            if (image.IsAlive())
                image.Color = color;
        }
    }

    private void RememberColors()
    {
        if (AllSignalImages is [var signal, ..])
            normalSignalColor = signal.Color;
        if (AllBackgroundImages is [var main, ..])
            normalColor = main.Color;
        highlightColor = normalColor + Light;
    }

    /// <summary>
    /// Leaves the colour wherever the fade had got to. AnimationHelper runs the routine, so it must
    /// be stopped there, also when this handler is destroyed.
    /// </summary>
    private void StopFade()
    {
        if (fadeRoutine is null)
            return;

        AnimationHelper.Instance.StopRoutine(fadeRoutine);
        fadeRoutine = null;
    }

    private IEnumerator Fade()
    {
        for (var elapsed = 0f; elapsed < FadeTime; elapsed += World.Clock.Delta)
        {
            SetColor(Color.Lerp(highlightColor, normalColor, elapsed / FadeTime));
            yield return null;
        }

        // The loop ends before the blend reaches 1, so the exact resting colour is set here.
        SetColor(normalColor);
        fadeRoutine = null;
    }

    private IEnumerator Pulse()
    {
        var (source, target) = (normalColor, highlightColor);
        var elapsed = 0f;
        while (true)
        {
            // After each full second the ends swap, so a whole cycle up and back takes two.
            if (elapsed >= PulseTime)
            {
                (source, target) = (target, source);
                elapsed = 0;
            }

            elapsed += World.Clock.Delta;
            SetColor(Color.Lerp(source, target, elapsed / PulseTime));
            yield return null;
        }
    }
}
