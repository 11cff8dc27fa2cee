namespace Halix;

/// <summary>All that lies behind the models' worlds and before them, from the sky to the table's front edge.</summary>
internal static class RoomBuilder
{
    private static readonly Color InTheShade = new(0.78f, 0.84f, 0.82f);

    /// <summary>The room is at its best where the camera starts.</summary>
    private static float Start => Cast.PlaceOf(ModelType.Halixo);

    public static void BuildBack(Transform room, Material scenery)
    {
        BuildOutside(room);
        var wall = new LobbyLayer(room, "Wall", depth: 5, scenery);
        wall.Line(top: -10, wall.Behind(Start), "Room/Window", "Room/Tools", "Room/Window", "Room/Drawings", "Room/Window", "Room/Shelves");
        new LobbyLayer(room, "Bunting", depth: 3.6f, scenery).Line(top: -8, x: 0, "Room/Bunting");

        var back = new LobbyLayer(room, "Back of the table", depth: 2.4f, scenery);
        back.Line(top: 540, x: 0, "Room/BackPlank");
        string[] standing = ["Tree", "Brushes", "Lemons", "Fir"];
        for (var i = -5; i <= 7; i++)
            back.Put("Room/" + standing[(i + 8) % standing.Length], back.Behind(Start) - 204 + i * 408, top: 588 + i % 2 * 6, heldAt: 0).Scaled(0.92f).Tinted(InTheShade);

        new LobbyLayer(room, "Middle of the table", depth: 0, scenery).Line(top: 626, x: 380, "Room/MiddlePlank");
        new LobbyLayer(room, "Front of the table", depth: -1.6f, scenery).Line(top: 742, x: 170, "Room/FrontPlank");
    }

    public static void BuildFront(Transform room, Material scenery)
    {
        var front = new LobbyLayer(room, "Clutter", depth: -2.2f, scenery);
        string[] lying = ["Pencils", "Bricks", "Scissors", "Gear", "Tape", "Paints", "Wheel", "Ruler", "Glue"];
        for (var i = -7; i <= 13; i++)
        {
            var index = (i + 2 + lying.Length) % lying.Length;
            front.Put("Clutter/" + lying[index], front.Behind(Start) + i * 280, top: index % 2 == 0 ? 760 : 750);
        }

        for (var i = -3; i <= 5; i++)
            front.Put(i % 2 == 0 ? "Room/HangingStar" : "Room/HangingPlane", front.Behind(Start) + 372 + i * 690, top: i % 2 == 0 ? -60 : -20, heldAt: 1);
    }

    private static void BuildOutside(Transform room)
    {
        var daylight = new Material(LobbyLook.Outside);
        var sky = new LobbyLayer(room, "Sky", depth: 60, daylight);
        sky.Line(top: 0, x: 0, "Outside/Sky");
        sky.Put("Outside/Sun", sky.Behind(Start) - 136, top: 112);

        var air = new LobbyLayer(room, "Air", depth: 34, daylight);
        for (var i = -4; i <= 4; i++)
            Drift(air.Put("Outside/Cloud", 0, top: 124 + i * 37 % 20).Scaled(1 - Math.Abs(i) % 3 * 0.18f), air, x: i * 370 + 310);
        Drift(air.Put("Outside/Balloon", 0, top: 128).Scaled(0.8f), air, x: air.Behind(Start) - 10);

        new LobbyLayer(room, "Hills", depth: 16, daylight).Line(top: 160, x: 0, "Outside/Hills");
    }

    private static void Drift(Image thing, LobbyLayer layer, float x) => thing.With<Drifter>(made => (made.StartX, made.Reach) = (x, layer.Reach));
}
