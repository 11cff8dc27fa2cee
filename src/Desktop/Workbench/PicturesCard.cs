using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Engine.Drawing.Texts;
using Engine.Geometry;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Ui.Layouts;

namespace Desktop.Workbench;

/// <summary>All ways to show a picture. The gear and the star can be tapped.</summary>
internal sealed class PicturesCard(Kit kit)
{
    private const float CellWidth = 106;
    private const float PictureHeight = 68;

    /// <returns>The large picture, which the controls change.</returns>
    public Image Build(Transform parent)
    {
        var card = kit.Card(parent, "Pictures", share: 1.85f);
        var sample = kit.Row(card, 124).AddChild<Image>("Sample", made =>
        {
            made.Sprite = kit.Picture("Landscape");
            made.KeepsAspect = true;
        });

        var grid = card.AddChild<GridLayout>("Grid", made =>
        {
            made.Columns = 3;
            made.CellSize = new Vector2(CellWidth, PictureHeight + 26);
            made.Spacing = new Vector2(10, 8);
            made.Alignment = new Vector2(0.5f, 1);
        }).Transform;
        AddSliced(Cell(grid, "sliced"));
        AddTiled(Cell(grid, "tiled"));
        AddMasked(Cell(grid, "masked"), isInverse: false);
        AddMasked(Cell(grid, "cut out"), isInverse: true);
        AddBent(Cell(grid, "bent"));
        AddBlock(Cell(grid, "four tones"));
        AddPart(Cell(grid, "a part"));
        AddGear(Cell(grid, "tap: turns"));
        AddStar(Cell(grid, "tap: bursts"));
        return sample;
    }

    private RectTransform Cell(Transform grid, string caption)
    {
        var cell = grid.AddChild<RectTransform>(caption);
        var text = kit.Text(cell, caption, 14, HorizontalAlignment.Center);
        text.RectTransform.Fill(new Border(0, 0, 0, PictureHeight));
        var room = cell.AddChild<RectTransform>("Room");
        room.Fill(new Border(0, 26, 0, 0));
        return room;
    }

    private void AddSliced(Transform room)
    {
        var picture = kit.Mark(room, "Plate", Kit.Blue);
        picture.Mode = ImageMode.Sliced;
        picture.RectTransform.Fill();
    }

    private void AddTiled(Transform room)
    {
        var picture = kit.Mark(room, "Knob", Kit.Orange);
        picture.Mode = ImageMode.Tiled;
        picture.RectTransform.Fill();
    }

    private void AddMasked(Transform room, bool isInverse)
    {
        var shape = kit.Mark(room, "Star", Color.White);
        shape.RectTransform.Fill();
        shape.Object.AddComponent<Mask>(made =>
        {
            made.IsInverse = isInverse;
            made.ShowsShape = false;
        });
        var picture = kit.Mark(shape.Transform, "Landscape", Color.White);
        picture.KeepsAspect = false;
        picture.RectTransform.Fill();
    }

    private void AddBent(Transform room)
    {
        var picture = kit.Mark(room, "Landscape", Color.White);
        picture.RectTransform.Fill();
        picture.Object.AddComponent<BendEffect>();
    }

    private void AddBlock(Transform room)
    {
        var picture = kit.Mark(room, "Block", Color.Black);
        picture.Mode = ImageMode.Sliced;
        picture.RectTransform.Fill();
        picture.Material = Kit.Enamel("#ffb347", "#f08a24", "#ffe0b0", "#b8620f");
    }

    private void AddPart(Transform room)
    {
        var picture = room.AddChild<RawImage>("Part", made =>
        {
            made.Texture = kit.Picture("Landscape").Texture;
            made.Part = new Rect(0.1f, 0.1f, 0.4f, 0.4f);
        });
        picture.RectTransform.Fill();
    }

    private void AddGear(Transform room)
    {
        var turn = new Clip(1.2f).Move<RectTransform>(
            "turn",
            Curve.EaseInOut(0, 0, 1.2f, MathF.Tau / 2),
            (place, angle) => place.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, angle));
        var gear = Tappable(room, "Gear", Kit.Ink);
        var animator = gear.Object.AddComponent<Animator>(made => made.Plan = new AnimatorPlan()
            .Takes(ParameterKind.Trigger, "Turn")
            .State("Still")
            .State("Turning", turn)
            .Go(null, "Turning", Condition.Is("Turn")));
        gear.Clicked += () => animator.SetTrigger("Turn");
    }

    private void AddStar(Transform room)
    {
        var star = Tappable(room, "Star", Kit.Orange);
        var burst = star.Transform.AddChild<ParticleBurst>("Burst", made =>
        {
            made.Sprite = kit.Picture("Star");
            made.Color = Kit.Orange;
            made.Size = 22;
        });
        burst.RectTransform.SizeDelta = new Vector2(20, 20);
        star.Clicked += burst.Play;
    }

    private Button Tappable(Transform room, string picture, Color color)
    {
        var shown = kit.Mark(room, picture, color);
        shown.TakesHits = true;
        shown.RectTransform.SizeDelta = new Vector2(PictureHeight, PictureHeight);
        return shown.Object.AddComponent<Button>();
    }
}
