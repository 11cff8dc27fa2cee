using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Input.Events;
using Engine.Objects;

namespace Desktop.Workbench;

/// <summary>Shows every part of the engine's pictures and controls at work.</summary>
public static class WorkbenchScene
{
    public const string Name = "Workbench";

    internal const int TableLayer = 1;
    internal const int StageLayer = 2;

    private const float StripShare = 0.24f;
    private const float Gap = 0.02f;

    public static void Build(World world)
    {
        var kit = new Kit(world.Resources);
        world.CreateObject("Event system").AddComponent<EventSystem>();
        world.CreateObject("Camera").AddComponent<Camera>(made =>
        {
            made.ClearColor = Color.FromHex("#c8a878");
            made.Layers = 0;
        });
        new BlockTable(kit).Build(world, new Rect(Gap, 0.03f, 0.5f - 1.5f * Gap, StripShare));
        new ToyStage(kit).Build(world, new Rect(0.5f + Gap / 2, 0.03f, 0.5f - 1.5f * Gap, StripShare));

        var cards = BuildCanvas(world);
        var middle = new PicturesCard(kit);
        var sample = middle.Build(cards);
        new ControlsCard(kit, sample).Build(cards);
        cards.Children[1].SetAsFirstSibling();
        new ListCard(kit).Build(cards);
        new HubCard(kit).Build(cards);
    }

    private static Transform BuildCanvas(World world)
    {
        var cards = Kit.Cards(world);
        (cards.AnchorMin, cards.AnchorMax) = (new Vector2(0, StripShare + 0.04f), Vector2.One);
        (cards.OffsetMin, cards.OffsetMax) = (new Vector2(18, 0), new Vector2(-18, -12));
        return cards;
    }
}
