namespace Halix;

/// <summary>What lies around the coding component while an activity is open. Each piece has a builder of its own.</summary>
internal static class CodeCanvasSceneBuilder
{
    public static void Build(World world)
    {
        world.CreateObject(nameof(StateManager)).AddComponent<StateManager>();
        BackdropTemplate.Build(world);
        BlockEffectTemplate.Build(world);
        BackButtonTemplate.Build(world);

        GuidanceBuilder.Build(world);

        ConnectionBuilder.Build(world);

        HandOver(world, FlowState.Tutorial);
    }

    private static void HandOver(World world, FlowState state) => world.CreateObject(state.ToString()).AddComponent<PassingState>(made => made.State = state);

    /// <summary>Holds the place of a state that isn't there yet.</summary>
    private sealed class PassingState : BaseFlowState
    {
        public FlowState State { get; set; }

        public override FlowState FlowState => State;

        protected override void Setup() => StateManager.Instance.NextSetup();

        protected override void Run() => RequestMoveToNextFlowState();
    }
}
