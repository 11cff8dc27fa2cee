/*
 * Assembles the whole workbench: the event system, a background camera, two views side by side and
 * a row of cards. The pictures' card comes before the controls' card, which needs the image it
 * returns.
 */
using Cardboard;
using Engine.Cameras;
using Engine.Geometry;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Ui.Building;

namespace Desktop.Workbench;

/// <summary>Shows every part of the engine's pictures and controls at work.</summary>
public static class WorkbenchScene
{
    public const string Name = "Workbench";

    internal const int TableLayer = 1;
    internal const int StageLayer = 2;

    private const float StripShare = 0.24f;
    private const float Gap = 0.0125f;

    public static void Build(World world)
    {
        world.CreateObject("Event system").AddComponent<EventSystem>();
        // With an empty layer mask it draws no objects and only clears to the table's colour.
        world.CreateObject("Camera").AddComponent<Camera>(made => (made.ClearColor, made.Layers) = (Paints.Table, 0));
        BlockTable.Build(world, new Rect(Gap, 0.03f, 0.5f - 1.5f * Gap, StripShare));
        // The views span 0.0125 to 0.49375 and 0.50625 to 0.9875, which leaves equal gaps.
        ToyStage.Build(world, new Rect(0.5f + Gap / 2, 0.03f, 0.5f - 1.5f * Gap, StripShare));

        var cards = world.CardRow().Spanning(fromY: StripShare + 0.03f);
        var sample = PicturesCard.Build(cards);
        new ControlsCard(sample).Build(cards).Behind();
        ListCard.Build(cards);
        HubCard.Build(cards);
    }
}
