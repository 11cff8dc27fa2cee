/*
 * Builds the dial editor under the given object and hands its parts to RotationDialAdorner, which
 * later turns, fills and hides them. The face takes the drags, and the slice, the marks and the
 * hand are its children.
 */
using Cardboard;

namespace Programming;

/// <summary>A paper disc like a clock's, with one hand that sweeps a slice of paint over it.</summary>
internal static class RotationDialTemplate
{
    private const float FaceSize = 224;
    private const float HandLength = 84;

    public static void Build(EngineObject home)
    {
        var dial = home.AddComponent<RotationDialAdorner>();
        dial.AdornerIcon = BodyParts.Sprite("icnEditorDial");

        // RotationDial measures angles from the face's position, so the pivot has to be in the
        // middle.
        var face = dial.Area("Face", Color.Clear).Top(top: 10, width: FaceSize, height: FaceSize).PivotAt(0.5f, 0.5f);
        face.With<RotationDial>().Adorner = dial;
        face.Picture("Dial");
        dial.DialDynamic = face.Picture("Disc", width: 196).Named("Slice").Tinted(Paints.Yellow);
        dial.DialDynamic.Mode = ImageMode.Filled;
        face.Picture("DialMarks");

        // A point without size at the centre, so that turning it swings the arm and the knob
        // around the axle.
        var hand = dial.DialRadiusDynamic = face.Place("Hand").Center(width: 0, height: 0);
        hand.Area("Arm", Paints.Blue).PassingHits().Bottom(width: 9, height: HandLength);
        face.Picture("Disc", width: 26).Named("Axle").Tinted(Paints.Blue).Picture("Disc", width: 9).Tinted(Paints.Paper);
        dial.KnobRect = hand.Place("Knob").Center(y: HandLength, width: 0, height: 0);
        // The offsets of -3.5 and 3.5 cancel out, which leaves the blue disc centred on the end of
        // the arm.
        dial.KnobRect.Picture("Knob").Center(y: -3.5f).Picture("Disc", width: 16).Center(y: 3.5f).Tinted(Paints.Blue);

        dial.DecrementButton = dial.Button("Less", Sign.Minus).BottomLeft(left: 11, bottom: 8, width: 60, height: 60);
        dial.IncrementButton = dial.Button("More", Sign.Plus).BottomRight(right: 11, bottom: 8, width: 60, height: 60);

        var badge = dial.Paper("Turns").Bottom(bottom: 16, width: 88, height: 44);
        badge.Picture(Sign.Refresh, size: 26).Left(left: 7).Tinted(Paints.Blue);
        // The 33 is the icon's left edge of 7 plus its width of 26.
        dial.RotationsDisplay = badge.Text("Count", "", Letters.Heading.Centered.OneLine.OfSize(25).Unshrinking).Stretch(left: 33, right: 4);
        dial.RotationsDisplayRoot = badge.Object;
    }
}
