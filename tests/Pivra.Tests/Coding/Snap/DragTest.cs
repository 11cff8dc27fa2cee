using System.Numerics;
using Engine.Objects;
using Engine.Ui;
using Modules.SnapSystem;
using Pivra.Tests.Coding.Model;
using Programming;

namespace Pivra.Tests.Coding.Snap;

/// <summary>
/// Base of tests that drag blocks by real pointer events. A hundred pixels show one world unit, with the canvas's origin
/// in the middle; a step is one and a half wide and can be held by its left end.
/// </summary>
public abstract class DragTest : ProgramTest, ISnapSoundRepo
{
    protected DragTest()
    {
        CameraManager.Instance.ToggleCamera(true);
        CameraManager.Instance.CameraWorldPosition = Vector3.Zero;
        SnapSystemConfiguration.SnapSoundRepo = this;
        SnapSystemConfiguration.ProgrammingParentTransform = CanvasHandler.Instance.CurrentCanvasTransform;
        World.Step(2);
    }

    protected List<string> Sounds { get; } = [];

    protected static SnapBlockManager Canvas => SnapBlockManager.Instance;

    public void PlaySound(string key) => Sounds.Add(key);

    protected static Vector2 Pixel(float x, float y) => new(640 + (x * 100), 400 + (y * 100));

    /// <summary>Joins the blocks and puts the first one there.</summary>
    internal static void Show(float x, float y, params TestBlock[] strip)
    {
        foreach (var block in strip)
        {
            var view = TestContentView.Show(block, Canvas);
            var picture = view.ContentView!.RectTransform.Object;
            picture.AddComponent<Image>();
            picture.Layer = LayerManager.RenderLayer;
            CanvasHandler.Instance.CurrentProgrammingCanvasView.SetAsChild(view.Transform);
        }

        TestBlock.Join(strip);
        Canvas.PositionAndPlaceStrip(strip[0].View!, new Vector2(x, y));
    }

    /// <summary>Where the block is seen, in canvas units.</summary>
    internal static (int X, int Y) Seen(TestBlock block) => Rounded(block.View!.ContentView!.VisualPosition);

    internal static (int X, int Y)? Ghost(TestBlock block) =>
        ((TestContentView)block.View!.ContentView!).Ghost is { ActiveInHierarchy: true } ghost && ghost.IsAlive() ? Rounded(ghost.Transform.Position) : null;

    private static (int X, int Y) Rounded(Vector3 position) => ((int)MathF.Round(position.X * 100), (int)MathF.Round(position.Y * 100));
}
