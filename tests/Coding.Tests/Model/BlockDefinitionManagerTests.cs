/*
 * Checks how BlockDefinitionManager lists blocks and finds them by name, using a small catalogue
 * given as JSON text. The constructor has to add that resource before Start initializes the
 * manager, which also receives the managers it depends on. Built-in, library and custom blocks are
 * then looked up, and the recorded log shows duplicate and unknown names.
 */
using Coding.Tests.Framework.Logging;
using Engine.Resources;
using Kivo.Logger;
using Modules.Common.Features;
using Modules.Common.Manager;
using Modules.Common.Platform;
using Programming;

namespace Coding.Tests.Model;

public sealed class BlockDefinitionManagerTests : AppTest
{
    private readonly RecordingAppender log = new();

    public BlockDefinitionManagerTests()
    {
        LogManager.AddAppender(log);
        // "Wait" is there twice to provoke the complaint about duplicates, and "Comment" comes
        // first although it is listed after the other built-in blocks.
        World.Resources.Add("Programming/Blocks/AdvSensor", new TextResource("AdvSensor", """
            [
              { "name": "Comment", "type": "Comment" },
              { "name": "AccelerometerZ", "output": "Number" },
              { "name": "Wait" },
              { "name": "Wait", "lanes": 1 },
              { "name": "OnTrue", "type": "Trigger" }
            ]
            """));
    }

    [Fact]
    public void Blocks_are_found_by_name_and_listed_by_kind()
    {
        var catalogue = Start(FeatureManager.Mode.Daily);
        // The last definition shares its name with the built-in "Wait", to show which of them a
        // lookup prefers.
        var (library, custom, hiding) = (Definition("/lib/Wait"), Definition("mine"), Definition("Wait"));
        catalogue.SetLibraryBlockSet([library]);
        catalogue.SetCustomBlockSet((IReadOnlyList<IBlockDefinitionMetadataView>)[custom, hiding]);

        // The list goes by kind: built-in blocks, then library and custom ones, then parameters.
        // The hidden built-in "Wait" is still listed, so the name appears twice.
        Assert.Equal(
            ["Wait", "OnTrue", "AccelerometerZ", "Comment", "/lib/Wait", "mine", "Wait", "Parameter-B1", "Parameter-N1", "Parameter-B2", "Parameter-N2", "StripParameter-1"],
            catalogue.BlockDefinitionMetadataViews.Select(view => view.TypeName));
        // A custom block wins over a built-in one of the same name, which remains reachable
        // through GetBuiltinBlockDefinition.
        Assert.Equal([library, custom, hiding], new[] { "/lib/Wait", "mine", "Wait" }.Select(catalogue.GetBlockDefinition));
        Assert.Equal(BlockShape.Regular, catalogue.GetBuiltinBlockDefinition("Wait")!.Shape);

        catalogue.ClearNonFixedBlocks();
        // This failed lookup returns null and causes the second log entry expected below.
        Assert.Null(catalogue.GetBlockDefinition("mine"));
        Assert.Equal(["Duplicate block name: 'Wait'", "Unknown block: mine"], log.Records.Select(record => record.Text));
    }

    [Fact]
    public void Unfinished_blocks_never_reach_users()
    {
        // The same block is listed in Daily mode above, so it is the Demo mode that leaves it out.
        Assert.Null(Start(FeatureManager.Mode.Demo).GetBuiltinBlockDefinition("AccelerometerZ"));
    }

    /// <summary>
    /// The mode is set while FeatureManager is being added, so it is in force before the catalogue
    /// initializes.
    /// </summary>
    private BlockDefinitionManager Start(FeatureManager.Mode mode)
    {
        var home = World.CreateObject("Managers");
        IManager[] needed =
        [
            home.AddComponent<BlockPaletteViewFactory>(icons => icons.ParameterNrIcons = [null, null]),
            home.AddComponent<FeatureManager>(features => features.ActiveMode = mode),
            new AndroidNativeUtil(),
        ];
        var catalogue = home.AddComponent<BlockDefinitionManager>();
        // Single demands exactly one match for each dependency, so a new dependency of the manager
        // makes this throw until it is added to the list above.
        catalogue.Initialize(new ManagerBundle(catalogue.DependencyTypes, type => needed.Single(type.IsInstanceOfType)));
        return catalogue;
    }

    /// <summary>
    /// Only the type name matters to these tests; the other arguments make a plain block without
    /// parameters.
    /// </summary>
    private static InstructionBlockDefinition Definition(string typeName) =>
        new(typeName, Category.Composite, BlockShape.Regular, [], false, 0, PaletteVisibilityMode.Always, 0, null);
}
