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

        TutorialBuilder.Build(world);
    }
}
