using System.Runtime.InteropServices;
using Engine.Drawing;
using Engine.Geometry;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;

namespace Engine.Tests.Input;

/// <summary>A stepped world with an event system and a canvas whose units are the screen's 800 × 600 pixels.</summary>
internal sealed class TestScreen
{
    public TestScreen()
    {
        World.Screen = new Screen(800, 600, 160);
        Events = World.CreateObject("events").AddComponent<EventSystem>();
        Canvas = World.CreateObject("canvas").AddComponent<Canvas>();
    }

    public World World { get; } = TestWorld.Create();

    public EventSystem Events { get; }

    public Canvas Canvas { get; }

    /// <summary>Adds a picture that covers this part of the screen.</summary>
    public EngineObject Add(string name, Rect area, EngineObject? parent = null)
    {
        var added = World.CreateObject(name, (parent ?? Canvas.Object).Transform);
        var place = added.AddComponent<Image>().RectTransform;
        place.Size = area.Size;
        place.Position = new(area.Center, 0);
        return added;
    }

    /// <summary>Shows the world as a window would.</summary>
    public void DrawFrame()
    {
        var pixels = GC.AllocateArray<byte>(800 * 600 * 4, pinned: true);
        World.Display.Draw(new PixelBuffer(Marshal.UnsafeAddrOfPinnedArrayElement(pixels, 0), 800, 600, 800 * 4));
    }
}
