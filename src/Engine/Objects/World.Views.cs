using Engine.Platform;

namespace Engine.Objects;

public sealed partial class World
{
    private Screen screen = new(1280, 800, 160);

    /// <summary>What the world is shown on. Everything that is placed by it follows at once.</summary>
    public Screen Screen
    {
        get => screen;
        set
        {
            screen = value;
            PlacementStamp++;
        }
    }

    /// <summary>Counts changes of looks anywhere: what stands still and keeps its look isn't drawn again.</summary>
    internal long DrawingStamp { get; set; }
}
