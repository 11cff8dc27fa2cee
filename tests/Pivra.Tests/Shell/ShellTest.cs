using System.Numerics;
using Engine.Input.Events;
using Engine.Objects;
using Engine.Resources;
using Engine.Ui;
using Halix;

namespace Pivra.Tests.Shell;

/// <summary>Base of tests with the shell's manager, its input on, and canvases of 1280 × 800 units, one to the pixel.</summary>
public abstract class ShellTest : AppTest
{
    protected static readonly Vector2 Middle = new(640, 400);

    protected ShellTest(ResourceLibrary? resources = null)
        : base(resources)
    {
        World.CreateObject("Events").AddComponent<EventSystem>();
        World.CreateObject("UIManager").AddComponent<UIManager>().SetInputEnabled(true);
    }

    protected List<string> Heard { get; } = [];

    /// <summary>Builds a canvas with all that is on it before any of it wakes, as a scene does.</summary>
    protected T OnCanvas<T>(Func<RectTransform, T> build)
    {
        T built = default!;
        World.Build(() => built = build(World.CreateObject("Canvas").AddComponent<UICanvas>().RectTransform));
        return built;
    }

    /// <summary>Puts a component on an area of 100 × 100 that takes hits, some way from the middle of its parent.</summary>
    protected static T Square<T>(Component parent, float x = 0, Action<T>? setUp = null) where T : Component, new()
    {
        var area = parent.Transform.AddChild<Image>(typeof(T).Name);
        area.RectTransform.Pin(new Vector2(0.5f), new Vector2(x, 0), new Vector2(100));
        return area.Object.AddComponent(setUp);
    }
}
