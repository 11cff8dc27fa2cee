using Halix;
using Pivra.Tests.Host;
using Programming.Persistence;

namespace Pivra.Tests.Activities;

/// <summary>Base of tests of what lies around the canvas, for an activity of their own. The flow's other stations hand over at once.</summary>
public abstract class GuidanceTest : BridgeTest
{
    protected GuidanceTest()
    {
        ContentRoot.Start(World);
        World.StepUntil(() => Tovmark.Localization.Localization.isLoaded);
        World.CreateObject("UIManager").AddComponent<UIManager>().SetInputEnabled(true);
    }

    protected static StateManager Flow => StateManager.Instance;

    /// <summary>The station that holds the flow instead of handing over.</summary>
    protected FlowState? WaitsAt { get; set; }

    protected T The<T>() where T : class => World.FindComponent<T>(withInactive: true)!;

    /// <param name="prepare">Is called when the activity is in the catalogue, and before its flow is set up.</param>
    protected void Begin(ActivityData activity, PProgram? program = null, Action? prepare = null, params PCompositeBlockDefinition[] compositeBlocks)
    {
        World.CreateObject("Flow").AddComponent<StateManager>().onStateAction += HandOver;
        World.Build(() => GuidanceBuilder.Build(World));
        Enter(program ?? ProgramOf("Start"), activity, compositeBlocks);
        prepare?.Invoke();
        Flow.Setup();
        Assert.True(World.StepUntil(() => Flow.SetupCompleted));
        Flow.DoAction();
        Settle();
    }

    protected void Settle() => World.StepSeconds(0.7);

    private void HandOver(FlowState state, FlowAction action)
    {
        if (state is not (FlowState.Checklist or FlowState.Connection or FlowState.Tutorial))
            return;

        if (action == FlowAction.Setup)
            Flow.NextSetup();
        else if (action == FlowAction.Run && state != WaitsAt)
            Flow.NextAction();
    }
}
