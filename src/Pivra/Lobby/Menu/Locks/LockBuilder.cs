using Cardboard;

namespace Halix;

/// <summary>Two strips of tape across a card, and a padlock where they meet.</summary>
internal static class LockBuilder
{
    /// <summary>When the padlock has sprung open, and the first strip of tape is torn.</summary>
    public const float TearsAfter = 0.45f;

    private const float Seconds = 1.15f;
    private const float TapeAngle = 31;

    private static readonly AnimatorPlan Opening = Unlocking(new Clip(Seconds).PadlockOpens("Padlock"));
    private static readonly AnimatorPlan Tearing = Unlocking(new Clip(Seconds)
        .Tears("Rising/Left", at: TearsAfter, degrees: 100).Tears("Rising/Right", at: 0.47f, degrees: 70)
        .Tears("Falling/Left", at: 0.6f, degrees: -60).Tears("Falling/Right", at: 0.62f, degrees: 110));

    /// <param name="place">What is taped shut.</param>
    /// <param name="button">A press on it rattles the padlock.</param>
    /// <param name="span">The length of a strip.</param>
    public static UnlockAnimator Build(Component place, Component button, float span)
    {
        var root = place.Place("Lock").Stretch();
        var tapes = root.Place("Tapes").Stretch();
        tapes.Strip("Rising", span).Turned(TapeAngle);
        tapes.Strip("Falling", span).Turned(-TapeAngle);

        var holder = root.Place("Holder").Center(y: -12);
        holder.Padlock(button);
        return root.With<UnlockAnimator>(made => (made.PadlockAnimator, made.TapeAnimator) = (holder.Animated(Opening), tapes.Animated(Tearing)));
    }

    public static RectTransform Padlock(this Component holder, Component button)
    {
        var padlock = holder.Place("Padlock").Center(width: 96, height: 84);
        padlock.With<CanvasGroup>();
        var hanging = padlock.Place("Hanging").Stretch().PivotAt(0.5f, 1.3f);
        hanging.Place("Bow").Center().Picture("Menu/Shackle").Center(y: 46).PivotAt(0.85f, 0.2f);
        hanging.Picture("Menu/Padlock").Named("Body");
        button.With<Rattle>(rattle => rattle.Shaking = hanging.Swinging(degrees: 14, Motions.Slow));
        return padlock;
    }

    /// <summary>It strains, springs open, and drops.</summary>
    public static Clip PadlockOpens(this Clip clip, string path) => clip
        .Turn(path, (0, 0), (0.07f, 10), (0.15f, -10), (0.23f, 7), (0.3f, 0), (0.55f, 0), (1.1f, -40))
        .Squash(path, (0, 1), (0.28f, 0.86f), (0.38f, 1.14f), (0.5f, 1))
        .Lift(path + "/Hanging/Bow", (0.3f, 0), (0.38f, 18))
        .Turn(path + "/Hanging/Bow/Shackle", (0.36f, 0), (0.5f, -24))
        .Lift(path, (0.3f, 0), (0.55f, 34), (1.3f, -330))
        .Fade(path, from: 0.8f, to: 1.05f);

    /// <summary>Half a strip peels off about its outer end.</summary>
    public static Clip Tears(this Clip clip, string path, float at, float degrees) => clip
        .Turn(path, (at, 0), (at + 0.5f, degrees))
        .Move<RectTransform>("Curl", MenuMotions.Through((at, 1), (at + 0.5f, 0.45f)), static (half, length) => half.LocalScale = new(length, 1, 1), path)
        .Fade(path, from: at + 0.25f, to: at + 0.45f);

    /// <summary>Made of a left and a right half, which can be torn apart.</summary>
    public static RectTransform Strip(this Component parent, string name, float span)
    {
        const float overlap = 10;
        var strip = parent.Place(name).Center(width: span, height: 44);
        strip.Sliced("Tape").Named("Left").AlongLeft(width: span / 2 + overlap).PassingHits().With<CanvasGroup>();
        strip.Sliced("Tape").Named("Right").AlongRight(width: span / 2 + overlap).PassingHits().With<CanvasGroup>();
        return strip;
    }

    private static AnimatorPlan Unlocking(Clip clip) => new AnimatorPlan()
        .Takes(ParameterKind.Trigger, UnlockAnimator.UsualTrigger)
        .StateBefore(UnlockAnimator.IdleState, clip)
        .State("Open", clip)
        .Go(UnlockAnimator.IdleState, "Open", Condition.Is(UnlockAnimator.UsualTrigger));
}
