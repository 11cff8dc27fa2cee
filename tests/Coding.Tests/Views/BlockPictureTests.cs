using Programming;
using Tests;

namespace Coding.Tests.Views;

/// <summary>One picture for each shape, with what changes it.</summary>
public sealed class BlockPictureTests : ViewTest
{
    /// <summary>Of a picture: less than a missing socket.</summary>
    private const float Tolerance = 0.002f;

    private static readonly ParameterDefinition Number = new("value", ParameterValueType.Number);

    private static readonly InstructionBlockDefinition Context =
        new("Framed", Category.Composite, BlockShape.Context, [Number], false, 1, default, 1, null) { IconName = "ForkJoin" };

    [Theory]
    [InlineData(BlockShape.Regular)]
    [InlineData(BlockShape.Start)]
    [InlineData(BlockShape.End)]
    [InlineData(BlockShape.BinaryInput)]
    [InlineData(BlockShape.RegularData)]
    [InlineData(BlockShape.Loop)]
    [InlineData(BlockShape.Switch)]
    [InlineData(BlockShape.LoopForever)]
    [InlineData(BlockShape.Context)]
    [InlineData(BlockShape.Comment)]
    [MayLog("InstructionBlockDefinition")]
    public void Blocks_look_as_they_did(BlockShape shape)
    {
        Show(Example(shape));
        Likeness.AssertAsBefore($"Views/Pictures/{shape}.png", TakePicture(), Tolerance);
    }

    private static IBlock Example(BlockShape shape)
    {
        switch (shape)
        {
            case BlockShape.Regular:
                return WithValue(Instruction("DrivebaseBothSpeedTankDuration"), 1);
            case BlockShape.Start:
                return Instruction("EventStart");
            case BlockShape.End:
                return Instruction("End");
            case BlockShape.BinaryInput:
                return WithValue(Value("EqualOperator"), 0);
            case BlockShape.RegularData:
                return WithValue(Value("Clamp"), 2);
            case BlockShape.Loop:
                return WithLanes("CountLoop", "DrivebaseBothFloat");
            case BlockShape.Switch:
                return WithLanes("IfSwitch", "WaitForTime", "LoopForever");
            case BlockShape.LoopForever:
                return WithLanes("LoopForever", "CountLoop");
            case BlockShape.Context:
                return Fill(BlockModelFactory.CreateInstruction(Context), "CountLoop");
            default:
                var comment = (ICommentBlock)BlockModelFactory.CreateBlock("Comment");
                comment.SetComment("Turn left\nat the red wall");
                return comment;
        }
    }

    private static IBlock WithValue(IBlock owner, int parameter)
    {
        Plug(Value("VisionColorIDSensor"), owner, parameter);
        return owner;
    }

    private static IBlock WithLanes(string typeName, params string[] inner) => Fill(Instruction(typeName), inner);

    private static IBlock Fill(IInstructionBlock owner, params string[] inner)
    {
        foreach (var (lane, typeName) in inner.Index())
            Snap(Instruction(typeName), owner, "inner_start_" + lane);
        return owner;
    }
}
