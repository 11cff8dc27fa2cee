using System.Numerics;
using Engine.Ui;
using Engine.Ui.Building;

namespace StandIns.HubTable;

/// <summary>Lays two parts of a canvas below each other or side by side, whichever shows them larger in this window.</summary>
internal sealed class TwoParts : UiComponent
{
    public RectTransform First { get; set; } = null!;

    public RectTransform Second { get; set; } = null!;

    /// <summary>What each part needs.</summary>
    public float LeastWidth { get; set; }

    /// <summary>How far each part spreads where there is room.</summary>
    public float MostWidth { get; set; }

    protected override void OnCreated()
    {
        Arrange();
        RectTransform.SizeChanged += Arrange;
    }

    private void Arrange()
    {
        var below = new Vector2(LeastWidth, First.Height + Second.Height);
        var beside = new Vector2(2 * LeastWidth, MathF.Max(First.Height, Second.Height));
        var isBeside = ScaleIn(beside) > ScaleIn(below);
        GetComponent<CanvasScaler>()!.ReferenceResolution = isBeside ? beside : below;

        var room = RectTransform.Size;
        var width = MathF.Min(isBeside ? room.X / 2 : room.X, MostWidth);
        var margin = (room.Y - below.Y) / 3;
        if (isBeside)
        {
            First.Center(x: -width / 2, width: width);
            Second.Center(x: width / 2, width: width);
        }
        else
        {
            First.Top(margin, width: width);
            Second.Bottom(margin, width: width);
        }
    }

    private float ScaleIn(Vector2 room) => MathF.Min(World.Screen.Width / room.X, World.Screen.Height / room.Y);
}
