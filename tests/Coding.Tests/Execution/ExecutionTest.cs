/*
 * Gives the execution tests a short notation for programs: blocks with literals, bodies filled
 * into lanes, strips under a head block, and a Play that hands them to the root scope and starts
 * them. An action given to Do runs as an instruction block of its own, so a test can record
 * something or change another block's parameters in the middle of a run. Play advances only two
 * frames, so a test that waits for more has to step the world further.
 */
using Coding.Tests.Model;
using Programming;

namespace Coding.Tests.Execution;

/// <summary>Base of tests that run programs. <see cref="Note"/> makes blocks that leave their text in <see cref="Trace"/>.</summary>
public abstract class ExecutionTest : ProgramTest
{
    protected List<string> Trace { get; } = [];

    protected static ExecutionEngine Engine => ExecutionEngine.Instance;

    protected static ExecutionManager Manager => ExecutionManager.Instance;

    protected IInstructionBlock Note(string text) => Do(() => Trace.Add(text));

    protected static IInstructionBlock Do(Action action) => BlockModelFactory.CreateInstruction(new ActionDefinition(action));

    /// <summary>Makes a block with these literals.</summary>
    protected static IInstructionBlock Instruction(string typeName, params object[] literals)
    {
        var block = ProgramTest.Instruction(typeName);
        for (var i = 0; i < literals.Length; i++)
            Set(block, i, literals[i]);
        return block;
    }

    protected static IInstructionBlock Loop(IInstructionBlock loop, params IInstructionBlock[] body)
    {
        Fill(loop, 0, body);
        return loop;
    }

    /// <summary>
    /// Lane 1 of a block is reached through its connector "inner_start_1". The body needs at least
    /// one block, as body[0] is read unconditionally.
    /// </summary>
    protected static void Fill(IInstructionBlock block, int lane, params IInstructionBlock[] body)
    {
        Snap(body[0], block, "inner_start_" + lane);
        Join(body);
    }

    protected static void Set(IBlock block, int parameter, object literal) =>
        block.Parameters[parameter].DefaultValueProvider.SetValue(literal);

    protected static IInstructionBlock Strip(params IInstructionBlock[] blocks) => Headed(Instruction("Start"), blocks);

    protected static IInstructionBlock Headed(IInstructionBlock head, params IInstructionBlock[] blocks)
    {
        Join([head, .. blocks]);
        return head;
    }

    /// <summary>Puts the strips on the canvas and presses play.</summary>
    protected void Play(params IInstructionBlock[] strips)
    {
        Engine.RootScope.SetTemplate(ExecutionScopeTemplate.Create(strips, [], null));
        Manager.GlobalStart();
        // Two frames suffice for the calibration before a first play and for the blocks up to the
        // first wait.
        World.Step(2);
    }

    private sealed class ActionDefinition(Action action)
        : InstructionBlockDefinition("Action", Category.Undefined, BlockShape.Regular, [], false, 0, PaletteVisibilityMode.Always, 0, null),
            IInstructionInterpreter
    {
        public override IInstructionInterpreter Interpreter => this;

        public void Execute(IInstructionBlock instruction, ExecutionThread thread, Action completionAction)
        {
            action();
            // Completion hands control to the next block. If the action throws, this is not
            // reached and the strip doesn't go on.
            completionAction();
        }
    }
}
