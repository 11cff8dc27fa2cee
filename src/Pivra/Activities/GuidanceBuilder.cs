namespace Halix;

/// <summary>What shows and tells the child things around the code canvas. It must be built before the activity's project is opened.</summary>
public static class GuidanceBuilder
{
    public static void Build(World world)
    {
        InstructionsBuilder.Build(world);
        SpecialSetupBuilder.Build(world);
        HintsBuilder.Build(world);
        BriefingsBuilder.Build(world);
        HelpBuilder.Build(world);
        WarningBuilder.Build(world);
    }
}
