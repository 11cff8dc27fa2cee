using System.Numerics;
using Engine.Drawing;
using Engine.Ui;
using StandIns.Hubs.Devices;

namespace StandIns.HubTable;

/// <summary>Holds the drawn hub as the real one is held: it leans, rests on its lowest edge, lies on its face, and shakes when it is knocked.</summary>
internal sealed class HubPose : UiComponent
{
    /// <summary>Leaning on its very edge, nothing of it could be seen.</summary>
    private const float ShownShare = 0.55f;

    private const float SecondsToFollow = 0.06f;
    private const float SecondsToTurnOver = 0.45f;
    private const float SecondsToCalmDown = 0.5f;
    private const float Still = 0.05f;

    private Vector2 shown;
    private float turned;
    private float calmIn;
    private int impacts;

    public Tilt Tilt { get; set; } = null!;

    public Lean Lean { get; set; } = null!;

    public RectTransform Face { get; set; } = null!;

    public RectTransform Underside { get; set; } = null!;

    public Image Shadow { get; set; } = null!;

    protected override void OnCreated()
    {
        impacts = Tilt.Impacts;
        turned = Tilt.IsUpsideDown ? 1 : 0;
        Show();
    }

    protected override void OnUpdate()
    {
        var delta = World.Clock.Delta;
        if (Tilt.Impacts > impacts)
            calmIn = SecondsToCalmDown;
        impacts = Tilt.Impacts;

        var aim = Tilt.IsUpsideDown ? 1f : 0;
        if (shown == Lean.Arrow && turned == aim && calmIn == 0)
            return;

        shown = Vector2.Lerp(shown, Lean.Arrow, 1 - MathF.Exp(-delta / SecondsToFollow));
        if (Vector2.Distance(shown, Lean.Arrow) < Still)
            shown = Lean.Arrow;
        turned += Math.Clamp(aim - turned, -delta / SecondsToTurnOver, delta / SecondsToTurnOver);
        calmIn = MathF.Max(0, calmIn - delta);
        Show();
    }

    private void Show()
    {
        var turn = MathF.PI * turned * turned * (3 - 2 * turned);
        var isOnItsFace = turned > 0.5f;
        Face.Object.SetActive(!isOnItsFace);
        Underside.Object.SetActive(isOnItsFace);

        var angle = float.DegreesToRadians(shown.Length() * ShownShare);
        var side = shown == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(shown);
        var lean = Quaternion.CreateFromAxisAngle(new Vector3(side.Y, -side.X, 0), angle);
        var roll = Quaternion.CreateFromAxisAngle(Vector3.UnitY, isOnItsFace ? turn - MathF.PI : turn);
        var shake = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Shaking());
        RectTransform.LocalRotation = lean * roll * shake;

        var height = (MathF.Sin(angle) * ReachTo(side) + MathF.Sin(turn) * RectTransform.Width / 2) * ShownShare;
        RectTransform.AnchoredPosition3D = new Vector3(RectTransform.AnchoredPosition, -height);
        ShowShadow(side * (1 - MathF.Cos(angle)), height);
    }

    /// <summary>The higher the hub, the softer its shadow and the further down it falls.</summary>
    private void ShowShadow(Vector2 narrowing, float height)
    {
        var place = Shadow.RectTransform;
        place.LocalScale = new Vector3(Vector2.One - Vector2.Abs(narrowing), 1) * (1 + height / 700);
        place.AnchoredPosition = RectTransform.AnchoredPosition - new Vector2(0, 10 + height / 4);
        Shadow.Color = Color.White.WithAlpha(0.5f - height / 600);
    }

    private float Shaking() => 0.07f * calmIn / SecondsToCalmDown * MathF.Sin(calmIn * 55);

    /// <summary>How far its outline goes to one side.</summary>
    private float ReachTo(Vector2 side)
    {
        const float rounding = 54;
        var half = RectTransform.Size / 2 - new Vector2(rounding);
        return MathF.Abs(side.X) * half.X + MathF.Abs(side.Y) * half.Y + rounding;
    }
}
