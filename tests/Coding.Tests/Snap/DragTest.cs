using System.Numerics;
using Coding.Tests.Canvases;
using Engine.Objects;
using Modules.SnapSystem;
using Programming;

namespace Coding.Tests.Snap;

/// <summary>Base of tests that drag blocks by real pointer events. A step is one and a half world units wide.</summary>
public abstract class DragTest : CanvasTest, ISnapSoundRepo
{
    protected DragTest()
    {
        SnapSystemConfiguration.SnapSoundRepo = this;
        SnapSystemConfiguration.ProgrammingParentTransform = CanvasHandler.Instance.CurrentCanvasTransform;
    }

    protected List<string> Sounds { get; } = [];

    protected static SnapBlockManager Canvas => SnapBlockManager.Instance;

    public void PlaySound(string key) => Sounds.Add(key);

    /// <summary>Where the block is seen, in canvas units.</summary>
    internal static (int X, int Y) Seen(TestBlock block) => Rounded(block.View!.ContentView!.VisualPosition);

    internal static (int X, int Y)? Ghost(TestBlock block) =>
        ((TestContentView)block.View!.ContentView!).Ghost is { ActiveInHierarchy: true } ghost && ghost.IsAlive() ? Rounded(ghost.Transform.Position) : null;

    private static (int X, int Y) Rounded(Vector3 position) => ((int)MathF.Round(position.X * 100), (int)MathF.Round(position.Y * 100));
}
