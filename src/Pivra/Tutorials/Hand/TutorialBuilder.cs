/*
 * Builds the tutorial's canvas in code: a panel with blockers and a hand, and a separate object
 * for the controller. Build works from the outside in; each helper makes a piece under the parent
 * it is given and returns it to be stored in its owner's properties. No state is kept here between
 * calls: what moves later does so through animators, modifiers and the callbacks given to
 * Following.
 */
using System.Numerics;
using Cardboard;
using static Halix.UIForeshadowingBlock;

namespace Halix;

/// <summary>The tutorial's part of the code canvas: a white glove over everything. Its units are those of the palette.</summary>
public static class TutorialBuilder
{
    private const string Pictures = "Tutorial/";

    /// <summary>The glove comes from the lower right, as a child's own hand would.</summary>
    private const float RestingRotation = 115;

    private static readonly Vector2 TabletRoom = new(2048, 1280);
    private static readonly Vector2 PhoneRoom = new(1760, 990);

    /// <summary>In shares of the glove's picture, which points upwards.</summary>
    private static readonly Vector2 Fingertip = new(0.385f, 0.9f);

    /// <summary>Hovers, comes down at <see cref="Contact"/>, and lifts again.</summary>
    private static readonly Curve Tap = new(new CurveKey(0, 0), new CurveKey(0.12f, 0), new CurveKey(Contact, 1), new CurveKey(0.45f, 1), new CurveKey(0.8f, 0), new CurveKey(1, 0));

    /// <summary>
    /// The share of a tap at which the finger touches. Tap and the ring in PressHand both count
    /// from it; it must stay between the neighbouring keys, 0.12 and 0.45.
    /// </summary>
    private const float Contact = 0.32f;

    public static void Build(World world)
    {
        var canvas = world.PanelCanvas("TutorialCanvas", CanvasOrder.Tutorial);
        var tablet = canvas.GetComponent<CanvasScaler>()!;
        tablet.ReferenceResolution = TabletRoom;
        // Starts switched off, since two scalers at work would both set the canvas's scale; the
        // panel gets both.
        var phone = canvas.With<CanvasScaler>(made => (made.Mode, made.ReferenceResolution, made.Enabled) = (tablet.Mode, PhoneRoom, false));

        var sheet = canvas.Place("TutorialPanel").Stretch();
        sheet.Panel<TutorialPanel>(panel =>
        {
            (panel.TabletScaler, panel.PhoneScaler) = (tablet, phone);
            panel.PaletteBlocker = Blocker(sheet, "PaletteBlocker", Paints.Shade.WithAlpha(0.28f));
            // With a gap from top to bottom, Above and Below shrink to nothing, and only the left
            // and right sheets shade the palette.
            panel.PaletteBlocker.HasFullHeightGap = true;
            panel.ModelBlockCreationBlocker = Blocker(sheet, "ModelBlockCreationBlocker");
            panel.ModelBlockExitBlocker = Blocker(sheet, "ModelBlockExitBlocker");
            panel.ModelBlockExitOnlyBlocker = Blocker(sheet, "ModelBlockExitOnlyBlocker");
            panel.CanvasUIBlocker = Blocker(sheet, "CanvasUIBlocker");
            panel.AudioRecordBlocker = Blocker(sheet, "AudioRecordBlocker");
            panel.AudioRecordConfirmBlocker = Blocker(sheet, "AudioRecordConfirmBlocker");
            panel.TutorialHand = Hand(sheet);
        });
        world.CreateObject("Tutorial").AddComponent<TutorialController>();
    }

    private static TutorialBlocker Blocker(Component parent, string name, Color? shade = null)
    {
        var whole = parent.Place(name).Stretch();
        return whole.With<TutorialBlocker>(made => (made.LeftSide, made.RightSide, made.Above, made.Below) = (Sheet("Left"), Sheet("Right"), Sheet("Above"), Sheet("Below")));

        // Clear sheets are unseen but still take presses. They start without size, so they stop
        // nothing until TutorialBlocker lays them out; it measures from the lower left, hence the
        // anchor.
        RectTransform Sheet(string side) => whole.Area(side, shade ?? Color.Clear).TakingHits().BottomLeft(width: 0, height: 0).RectTransform;
    }

    private static TutorialHand Hand(Component parent)
    {
        var hand = parent.Place("TutorialHand").Stretch();
        // Without this the glove and the ghosts could catch the very touch that they ask for.
        hand.With<CanvasGroup>(made => made.BlocksHits = false);
        return hand.With<TutorialHand>(made => (made.ForeshadowingBlock, made.DragHand, made.PressHand) = (Ghosts(hand), DragHand(hand), PressHand(hand)));
    }

    private static UIForeshadowingBlockController Ghosts(Component parent)
    {
        var place = Point(parent, "ForeshadowingBlock");
        return place.With<UIForeshadowingBlockController>(made => (made.ConnectingBlock, made.StartBlock) = (Ghost(place, "GhostBlock"), Ghost(place, "GhostStart")));
    }

    /// <summary>Faint while the hand is far, clear when it is near, and yellow with a little jump when it is there.</summary>
    private static UIForeshadowingBlock Ghost(Component parent, string picture)
    {
        var ghost = parent.Place(picture).Stretch();
        ghost.With<CanvasGroup>();
        // The name must stay Outline, because the motions below find the picture by it. The
        // negative inset lets it reach 6 units past the ghost's edges.
        ghost.Sliced(Pictures + picture).Named("Outline").Inset(-6);
        var clear = Motion.Of<CanvasGroup>("Alpha", "", Motions.Gentle, static (group, near) => group.Alpha = float.Lerp(0.7f, 1, near));
        var yellow = Motion.Of<Image>("Color", "Outline", Motions.Arriving, static (outline, there) => outline.Color = Color.Lerp(Color.White, Paints.Yellow, there));
        var jump = Motion.Of<Transform>("Scale", "Outline", Easing.ThereAndBack, static (outline, high) => outline.LocalScale = new Vector3(1 + (0.08f * high)));
        // Triggers and states both take their names from State, so renaming a member keeps them in
        // step. No transition leads back to NotConnected.
        var plan = new AnimatorPlan()
            .Takes(ParameterKind.Trigger, nameof(State.Waiting), nameof(State.Connected))
            .State(nameof(State.NotConnected), Motion.Standing(at: 0, clear, yellow, jump))
            .State(nameof(State.Waiting), Motion.Coming(Motions.Quick, clear))
            .State(nameof(State.Connected), Motion.Coming(Motions.Usual, yellow, jump))
            .Go(from: null, nameof(State.Connected), Condition.Is(nameof(State.Connected)))
            .Go(from: null, nameof(State.Waiting), Condition.Is(nameof(State.Waiting)));
        return ghost.With<UIForeshadowingBlock>(made => made.Animator = ghost.Animated(plan));
    }

    /// <summary>The glove comes down as it fades in, and lifts as it fades out.</summary>
    private static TutorialMoveHand DragHand(Component parent)
    {
        var tip = Point(parent, "DragHand");
        // A sibling of the turned part, not its child, so the block stays upright while the glove
        // leans.
        var carried = tip.Place("BlockOnFinger").Center(width: 0, height: 0);
        carried.With<CanvasGroup>(made => made.Alpha = 0.8f);
        var glove = Glove(tip.Place("Turned").Center(width: 0, height: 0).Turned(RestingRotation));
        var fade = tip.Fade(seconds: 0.45f);
        // Half lifted, at height 0.5, the glove is 1.05 times its size and 13 units back along its
        // finger.
        tip.Following(() => Hover(glove, 1 - Motions.Gentle.At(fade.CurrentTime)));
        return tip.With<TutorialMoveHand>(made => (made.ColorModifier, made.BlockOnFinger, made.Curve, made.Duration) = (fade, carried, Motions.Gentle, 1.5f));
    }

    /// <summary>Each tap sends a ring out from the fingertip.</summary>
    private static TutorialPressHand PressHand(Component parent)
    {
        var tip = Point(parent, "PressHand");
        var seen = tip.Place("Silhouette").Center(width: 0, height: 0);
        // Hangs outside the wrist, so the pulse that shrinks the glove leaves the ring alone.
        var ring = seen.Picture(Pictures + "Ring").Center();
        var wrist = seen.Place("Wrist").Center(width: 0, height: 0);
        var glove = Glove(wrist);
        var pulse = wrist.With<UIScaleModifier>(made => (made.From, made.To, made.Curve, made.Duration, made.IsLoopable) = (1, 0.96f, Tap, 1.1f, true));
        tip.Following(() =>
        {
            Hover(glove, 1 - Tap.At(pulse.CurrentTime));
            // Stays 0 until contact, which keeps the ring hidden, then runs to 1 by the end of the
            // round. At 0.66 it is 0.34 / 0.68 = 0.5, and the ring's alpha is 1 - 0.25 = 0.75.
            var spread = MathF.Max(0, (pulse.CurrentTime - Contact) / (1 - Contact));
            ring.Scaled(float.Lerp(0.25f, 1, Motions.Arriving.At(spread))).Color = Color.White.WithAlpha(spread > 0 ? 1 - (spread * spread) : 0);
        });
        return tip.With<TutorialPressHand>(made =>
        {
            (made.ScaleModifier, made.ColorModifier, made.Silhouette) = (pulse, tip.Fade(), seen.With<CanvasGroup>());
            made.DefaultRotation = RestingRotation;
        });
    }

    /// <summary>
    /// HandSpot.Place counts from the lower left of a parent as large as the screen, so the parent
    /// must be stretched. Held in its middle, a point that gets a size grows evenly around its
    /// place.
    /// </summary>
    private static RectTransform Point(Component parent, string name) => parent.Place(name).BottomLeft(width: 0, height: 0).HeldAt(0.5f, 0.5f);

    /// <summary>It points along its parent's x axis, with its fingertip at the origin.</summary>
    private static RectTransform Glove(Component parent) => parent.Picture(Pictures + "Glove").Center().HeldAt(Fingertip.X, Fingertip.Y).Turned(-90).RectTransform;

    /// <param name="height">0 for a finger on the glass, 1 for one that is lifted.</param>
    private static void Hover(RectTransform glove, float height) => glove.Scaled(1 + (0.1f * height)).AnchoredPosition = new Vector2(-26 * height, 0);
}
