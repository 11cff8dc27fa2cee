using Kivo.Logger;
using Modules.Common.Manager;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>The one door through which whole programs, single strips and triggers are started and stopped.</summary>
public sealed class ExecutionManager : IManager
{
    private static readonly ClassWide<ExecutionManager> Registered = new();

    public static ExecutionManager Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(ExecutionEngine)];

    private static ExecutionEngine Engine => ExecutionEngine.Instance;

    /// <summary>Interrupts every strip of the program that stands at one of the blocks, because they are being taken away.</summary>
    public static void InterruptStrip(IEnumerable<ISnapBlock> blocks)
    {
        if (Engine.RootScope.InterruptThreadsAtBlocks(blocks) > 0)
            InteractionAudioBank.Instance?.PlayNow("Interrupt");
    }

    public void Initialize(IManagerBundle bundle) => Registered.Value = this;

    public void TearDown()
    {
    }

    /// <summary>Switches off everything that a program can have switched on, and ends the run.</summary>
    public void GlobalStop()
    {
        AudioPlaybackEngine.Instance?.UseNoEffectsOnAllchannels();
        AudioPlaybackEngine.Instance?.StopAllAudioClips();
        UIBlockWidgetPanel.Instance?.HidePanel();
        MotorWithTachoController.Instance?.ResetMaxPower();
        Engine.ClearExecution();
        Engine.ResetHardware();
    }

    /// <summary>For whatever ends a program without the host having asked for it: the host is told.</summary>
    public void FullStop()
    {
        GlobalStop();
        Engine.SignalProgramExecutionEndedFromWithin();
    }
}
