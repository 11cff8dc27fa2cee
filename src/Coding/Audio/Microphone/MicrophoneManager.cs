using Modules.Common.Manager;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>Owns the microphone, which listens exactly while the open project has a block that reads it.</summary>
public sealed class MicrophoneManager : Component, IManager
{
    private static readonly ClassWide<IMicrophoneController?> Registered = new();

    private MicrophoneController controller = null!;
    private CanvasHandler canvasHandler = null!;
    private IsOperationInUseBlockVisitor operationInUseVisitor = null!;

    /// <summary>None before it has been initialised, and after its tear-down.</summary>
    public static IMicrophoneController? Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(AudioPlaybackEngine), typeof(CanvasHandler)];

    public void Initialize(IManagerBundle bundle)
    {
        Registered.Value = controller = new MicrophoneController(this, new EngineMicrophoneProvider(World.Sound.Microphone), new MicrophoneModel());
        operationInUseVisitor = new IsOperationInUseBlockVisitor("MicrophoneLevel", controller.SetListeningState);
        canvasHandler = bundle.GetManager<CanvasHandler>();
        canvasHandler.AddBlockVisitor(operationInUseVisitor);
        canvasHandler.RegisterProjectOnLifespanChanged(OnProjectChanged);
    }

    public void TearDown()
    {
        canvasHandler.UnregisterProjectOnLifespanChanged(OnProjectChanged);
        canvasHandler.RemoveBlockVisitor(operationInUseVisitor);
        controller.Dispose();
        Registered.Value = null;
    }

    /// <summary>Nobody visits the blocks of a project that is gone; those of the next one are visited once it is open.</summary>
    private void OnProjectChanged(ProjectLifespan? ended, ProjectLifespan? begun) => controller.SetListeningState(false);
}
