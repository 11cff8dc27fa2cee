using Modules.SnapSystem;
using Modules.SnapSystem.Engine;
using Pivra;
using Programming.Persistence;

namespace Programming;

/// <summary>For developers: puts a project's program on the canvas without any look, which is all that it takes to run it.</summary>
public static class BareCanvas
{
    /// <summary>Takes the place of the program that was there.</summary>
    public static void Open(PProject project)
    {
        SnapSystemFacade.RealSnapBlockWorld.DeleteAllSnapBlocks();
        BlockDefinitionManager.Instance.SetCustomBlockSet(project.compositeBlockDefinitions.ConvertAll(BlockModelFactory.CreateCompositeBlockDefinition));
        ExecutionEngine.Instance.Environment.ProjectAudioBank = new ProjectAudioBank(project.ProjectLocation);
        ExecutionManager.Instance.SetupPreExecution(project.program);
        foreach (var strip in ProjectDeserializer.InstanceForVisibleCanvas.CreateSequences(project.program.mainCanvas).OfType<IInstructionBlock>())
            BlockSetCalculator.ConnectedBlockSetFromBlock(strip).ForEach(item => Show(item.Block));
    }

    private static void Show(ISnapBlock block) => SnapSystemFacade.RealSnapBlockWorld.AddView(
        App.World.CreateObject(block.Name()).AddComponent<SnapBlockView>(view => view.SnapBlock = block));
}
