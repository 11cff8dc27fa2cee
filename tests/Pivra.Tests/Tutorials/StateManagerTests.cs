/*
 * Drives a StateManager with a recording Station for each flow state under test and compares what
 * the stations were told, in order. The stations and the test write to one shared list, heard, in
 * words such as Run 2, and Heard() reads and empties it. RunTo goes through the whole setup,
 * starts the run with DoAction and moves the flow on to the state wanted.
 */
using Halix;
using Pivra.Tests.Host;

namespace Pivra.Tests.Tutorials;

public sealed class StateManagerTests : BridgeTest
{
    private readonly List<string> heard = [];
    private readonly Station[] stations;
    private readonly StateManager flow;

    public StateManagerTests()
    {
        flow = World.CreateObject("Flow").AddComponent<StateManager>();
        // The last enum value gets no station, which leaves the five numbered 0 to 4. A station's
        // index is its state's number.
        stations = [.. Enum.GetValues<FlowState>()[..^1].Select(state => World.CreateObject($"{state}").AddComponent<Station>(made => (made.State, made.Heard) = (state, heard)))];
        flow.onSetupComplete += () => heard.Add("complete");
    }

    [Fact]
    public void Each_state_is_set_up_after_the_one_before_and_none_can_move_on_until_all_are()
    {
        flow.Setup();
        stations[0].RequestMoveToNextFlowState();
        flow.NextSetup();
        Assert.Equal(("Setup 0, Setup 1", false), (Heard(), flow.SetupCompleted));

        // Two states are set up by now, so of these four calls three set up 2 to 4 and the fourth
        // completes the setup.
        for (var state = 1; state < stations.Length; state++)
            flow.NextSetup();
        Assert.Equal(("Setup 2, Setup 3, Setup 4, complete", true), (Heard(), flow.SetupCompleted));
        Assert.Equal(FlowState.BuildingInstructions, flow.CurrentFlowState);
    }

    [Fact]
    public void Only_the_current_state_moves_the_flow_on_and_it_comes_to_rest_in_the_activity()
    {
        RunTo(FlowState.Connection);
        // Connection is state 2, so requests from 4 and 1 add nothing.
        stations[4].RequestMoveToNextFlowState();
        stations[1].RequestMoveToNextFlowState();
        Assert.Equal("Run 0, Run 1, Run 2", Heard());

        // Requests from 0 and 1 are ignored, 2 and 3 move the flow on, and 4 has nowhere to go.
        Array.ForEach(stations, station => station.RequestMoveToNextFlowState());
        flow.NextAction();
        Assert.Equal(("Run 3, Run 4", FlowState.Activity), (Heard(), flow.CurrentFlowState));
    }

    [Fact]
    public void An_abort_stays_where_it_is_and_a_reset_runs_from_the_start_at_the_end_of_the_frame()
    {
        const string aborts = "Abort 0, Abort 1, Abort 2, Abort 3, Abort 4";
        RunTo(FlowState.Connection);
        heard.Clear();
        flow.AbortFlow(noConnection: true);
        World.Step(2);
        Assert.Equal((aborts, FlowState.Connection), (Heard(), flow.CurrentFlowState));

        flow.Reset();
        // The aborts come at once, but Run 0 needs the step below.
        Assert.Equal((aborts, true), (Heard(), flow.SetupCompleted));
        World.Step();
        Assert.Equal("Run 0", Heard());
    }

    [Fact]
    public void A_run_that_lacks_its_hub_resets_the_flow()
    {
        Enter(ProgramOf("Start"));
        RunTo(FlowState.Activity);
        Facade.ExecutionRequiresHubConnection = true;
        heard.Clear();

        Bridge.ToggleExecution(true);
        World.Step(2);
        Assert.EndsWith("Abort 4, Run 0", Heard());
    }

    private void RunTo(FlowState state)
    {
        flow.Setup();
        Array.ForEach(stations, _ => flow.NextSetup());
        heard.Clear();
        flow.DoAction();
        // The slice leaves out the wanted state itself: for Connection, stations 0 and 1 ask,
        // which runs 1 and 2.
        Array.ForEach(stations[..(int)state], station => station.RequestMoveToNextFlowState());
    }

    /// <summary>Since it was last asked.</summary>
    private string Heard()
    {
        var all = string.Join(", ", heard);
        // Cleared and not replaced, because the stations hold this same list.
        heard.Clear();
        return all;
    }

    private sealed class Station : BaseFlowState
    {
        public FlowState State { get; set; }

        public List<string> Heard { get; set; } = [];

        public override FlowState FlowState => State;

        protected override void Setup() => Heard.Add($"Setup {State:d}");

        protected override void Run() => Heard.Add($"Run {State:d}");

        protected override void Abort() => Heard.Add($"Abort {State:d}");
    }
}
