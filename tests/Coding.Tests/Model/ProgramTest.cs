using Engine.Objects;
using Modules.SnapSystem;
using Programming;
using StandIns.Archives;

namespace Coding.Tests.Model;

/// <summary>Base of tests that build programs: the coding component's managers run, and the real block types are there.</summary>
public abstract class ProgramTest : AppTest
{
    protected ProgramTest(bool withFacade = false)
        : base(Shipped.Load())
    {
        if (withFacade)
        {
            World.StartFacade();
            return;
        }

        ArchiveUtil.Register(World.Platform.NativeClasses);
        World.AddPermissionsPlugin();
        World.Scenes.LoadAdditive(ProgrammingScene.Name);
        RenderManager.Instance!.ToggleCanvases(true);
    }

    /// <param name="start">Starts the coding component.</param>
    protected ProgramTest(Action<World> start)
        : base(Shipped.Load()) => start(World);

    protected static IInstructionBlock Instruction(string typeName) => (IInstructionBlock)BlockModelFactory.CreateBlock(typeName);

    protected static IDataBlock Value(string typeName) => (IDataBlock)BlockModelFactory.CreateBlock(typeName);

    protected static SnapPoint Point(IBlock block, string name) => block.GetSnapPointByName(name)!;

    /// <summary>Strings the blocks together from left to right.</summary>
    protected static void Join(params IBlock[] blocks)
    {
        for (var i = 1; i < blocks.Length; i++)
            Snap(blocks[i], blocks[i - 1], "flow_out");
    }

    protected static void Plug(IBlock value, IBlock owner, int parameter) => Snap(value, owner, "parameter_" + parameter);

    protected static void Snap(IBlock block, IBlock placed, string pointName) =>
        SnapSystemFacade.AttachSnapPoint(block.AnchorSnapPoint!, Point(placed, pointName));
}
