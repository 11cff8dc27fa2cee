/*
 * Builds a card with one large picture and a grid of captioned cells, each showing another way to
 * draw an image. Cell makes the caption and returns the room above it, which Build or one of the
 * Add methods then fills. The gear and the star also answer to taps, through an animator and a
 * particle burst. Build returns the large picture so that other controls can change it.
 */
using Cardboard;
using Engine.Animation;
using Engine.Geometry;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Engine.Ui.Controls;
using StandIns.HubWindow;

namespace Desktop.Workbench;

/// <summary>All ways to show a picture. The gear and the star can be tapped.</summary>
internal static class PicturesCard
{
    private const string Landscape = "Workbench/Landscape";
    private const float PictureHeight = 68;
    private const float CaptionHeight = 26;

    /// <returns>The large picture, which the controls change.</returns>
    public static Image Build(Transform parent)
    {
        var card = parent.Card("Pictures", share: 1.85f);
        var sample = card.Picture(Landscape).Sized(height: 124);

        // A cell is 68 + 26 = 94 high: the picture's room and the caption under it.
        var grid = card.Place("Grid").Grid(cellWidth: 106, cellHeight: PictureHeight + CaptionHeight, Sizes.Tight, columns: 3);
        Cell(grid, "sliced").Patch("Patch", Paints.Blue);
        Cell(grid, "tiled").Tiled("Knob");
        AddMasked(Cell(grid, "masked"), isInverse: false);
        AddMasked(Cell(grid, "cut out"), isInverse: true);
        Cell(grid, "bent").Picture(Landscape).Stretch().With<BendEffect>();
        Cell(grid, "four tones").Tile(Paints.Orange);
        // Borrows the texture of the large picture, which must therefore have its sprite by now.
        Cell(grid, "a part").Add<RawImage>("Part", made => (made.Texture, made.Part) = (sample.Sprite!.Texture, new Rect(0.1f, 0.1f, 0.4f, 0.4f))).Stretch();
        AddGear(Cell(grid, "tap: turns"));
        AddStar(Cell(grid, "tap: bursts"));
        return sample;
    }

    private static RectTransform Cell(Transform grid, string caption)
    {
        var cell = grid.Place(caption);
        cell.Text("Caption", caption, Letters.Small.Centered).AlongBottom(CaptionHeight);
        return cell.Place("Room").Stretch(bottom: CaptionHeight);
    }

    private static void AddMasked(Transform room, bool isInverse)
    {
        var shape = room.Picture(Sign.Star).Stretch();
        // The star only gives the mask its form and is not drawn itself; the landscape inside it
        // is what one sees.
        shape.With<Mask>(made => (made.IsInverse, made.ShowsShape) = (isInverse, false));
        shape.Picture(Landscape).Stretch().KeepsAspect = false;
    }

    private static void AddGear(Transform room)
    {
        // The curve ends with the clip at 1.2 seconds, so one tap gives half a turn.
        var turn = new Clip(1.2f).Move<RectTransform>("turn", Curve.EaseInOut(0, 0, 1.2f, 180), (place, degrees) => place.Turned(degrees));
        var gear = room.Picture(Sign.Gear, PictureHeight).Pressable().With<Button>();
        // Begins in "Still", the first state. The transition has no source state, so it also leads
        // from "Turning" into itself: a tap during the turn starts it again from 0 degrees.
        // Nothing leads back to "Still".
        var animator = gear.Animated(new AnimatorPlan()
            .Takes(ParameterKind.Trigger, "Turn")
            .State("Still")
            .State("Turning", turn)
            .Go(null, "Turning", Condition.Is("Turn")));
        // Only sets the parameter; the animator takes it up, and removes it, in its next late
        // update.
        gear.Clicked += () => animator.SetTrigger("Turn");
    }

    private static void AddStar(Transform room)
    {
        var star = room.Picture(Sign.Star, PictureHeight).Tinted(Paints.Orange).Pressable();
        var burst = star.Add<ParticleBurst>("Burst", made => (made.Sprite, made.Size) = (star.Sprite, 22)).Center(width: 20, height: 20).Tinted(Paints.Orange);
        star.With<Button>().OnClick(burst.Play);
    }
}
