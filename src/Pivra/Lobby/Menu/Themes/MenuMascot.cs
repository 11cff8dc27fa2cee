/*
 * Shows a model's portrait and lets it blink and cheer. Show clears the former model and starts
 * DoCome, which shows the portrait as soon as it is loaded, fetches the other two poses and then
 * starts the endless DoWait. The acting field holds the routine that changes poses; it is null
 * until loading is over, and Cheer does nothing before then.
 */
using System.Collections;

namespace Halix;

/// <summary>The model, standing beside its themes. It blinks now and then, and cheers at whatever the child has earned.</summary>
[Needs(typeof(Image))]
internal sealed class MenuMascot : UiComponent
{
    private readonly BundlePicture portrait = new();
    private readonly BundlePicture blinking = new();
    private readonly BundlePicture cheering = new();
    private Routine? acting;

    [Authored]
    public UIModifier Hop { get; set; } = null!;

    private Image Picture => field ??= GetComponent<Image>()!;

    public void Show(ModelType model)
    {
        Leave();
        StartRoutine(DoCome("models/" + model.ToString().ToLowerInvariant()));
    }

    public void Cheer()
    {
        if (acting is null)
            return;

        // Ends the blinking or an earlier cheer, so that two routines don't set the sprite in
        // turn. DoCheer itself goes on into DoWait, which resumes the blinking.
        StopRoutine(acting);
        acting = StartRoutine(DoCheer());
    }

    public void Leave()
    {
        StopAllRoutines();
        acting = null;
        Picture.Enabled = false;
        // The image lets go of the sprite before the bundle pictures are released.
        Picture.Sprite = null;
        OnDestroyed();
    }

    protected override void OnDestroyed()
    {
        portrait.Release();
        blinking.Release();
        cheering.Release();
    }

    private IEnumerator DoCome(string bundle)
    {
        yield return portrait.Load(bundle, "portrait");
        Picture.Sprite = portrait.Sprite;
        Picture.Enabled = portrait.Sprite is not null;
        yield return cheering.Load(bundle, "cheer");
        yield return blinking.Load(bundle, "blink");
        acting = StartRoutine(DoWait());
    }

    private IEnumerator DoWait()
    {
        while (true)
        {
            // Between 2 and 5 seconds: a random 0.5 gives 3.5.
            yield return Pause.Seconds(2 + 3 * World.Random.NextSingle());
            yield return DoPose(blinking, seconds: 0.14f);
        }
    }

    private IEnumerator DoCheer()
    {
        Hop.Reset(isReverse: false);
        Hop.Go(reverse: false, isImmediate: false);
        yield return DoPose(cheering, seconds: 1.4f);
        yield return DoWait();
    }

    private IEnumerator DoPose(BundlePicture pose, float seconds)
    {
        // A pose that has no sprite falls back to the portrait.
        Picture.Sprite = pose.Sprite ?? portrait.Sprite;
        yield return Pause.Seconds(seconds);
        Picture.Sprite = portrait.Sprite;
    }
}
