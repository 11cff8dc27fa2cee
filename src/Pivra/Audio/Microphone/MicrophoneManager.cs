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
    }

    public void TearDown()
    {
        canvasHandler.RemoveBlockVisitor(operationInUseVisitor);
        controller.Dispose();
        Registered.Value = null;
    }
}
