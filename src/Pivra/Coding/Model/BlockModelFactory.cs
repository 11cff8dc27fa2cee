using Modules.SnapSystem;
using Pivra;
using Programming.Blocks;
using Programming.Persistence;
using Programming.ProgramValidation;

namespace Programming;

/// <summary>Makes blocks from their definitions, with all their snap points.</summary>
public static partial class BlockModelFactory
{
    public const string FlowInSnapPointName = "flow_in";
    public const string FlowOutSnapPointName = "flow_out";
    public const string ParameterSnapPointName = "parameter_";
    public const string OutputSnapPointName = "output";
    public const string InnerStartSnapPointName = "inner_start_";
    public const string InnerEndSnapPointName = "inner_end_";

    public static readonly SnapPointAttributes LeftOuterSeq = new(PhysicalDirection.Left, SnapSurface.Outer, sticky: false);
    public static readonly SnapPointAttributes RightOuterSeq = new(PhysicalDirection.Right, SnapSurface.Outer, sticky: true);
    public static readonly SnapPointAttributes BottomOuterData = new(PhysicalDirection.Down, SnapSurface.Outer, sticky: true);
    public static readonly SnapPointAttributes TopOuterData = new(PhysicalDirection.Up, SnapSurface.Outer, sticky: false);

    /// <summary>The points of a lane face into it: the one at its left end looks right.</summary>
    public static readonly SnapPointAttributes LeftInnerSeq = new(PhysicalDirection.Right, SnapSurface.Inner, sticky: true);

    /// <inheritdoc cref="LeftInnerSeq"/>
    public static readonly SnapPointAttributes RightInnerSeq = new(PhysicalDirection.Left, SnapSurface.Inner, sticky: true);

    private static readonly ClassWide<IBlockDefinitionManager> Definitions = new(() => BlockDefinitionManager.Instance);

    /// <summary>Where type names are looked up.</summary>
    public static IBlockDefinitionManager DefinitionManager
    {
        get => Definitions.Value;
        set => Definitions.Value = value;
    }

    public static string GetParameterSnapPointName(int index) => ParameterSnapPointName + index;

    public static string GetInnerStartSnapPointName(int index) => InnerStartSnapPointName + index;

    public static string GetInnerEndSnapPointName(int index) => InnerEndSnapPointName + index;

    public static IBlock CreateBlock(string typeName) => CreateBlock(DefinitionManager.GetBlockDefinition(typeName));

    /// <exception cref="InvalidOperationException">There is no definition, or it is of a kind that has no blocks.</exception>
    public static IBlock CreateBlock(IBlockDefinition? definition) => definition switch
    {
        IInstructionBlockDefinition instruction => CreateInstruction(instruction),
        IDataBlockDefinition { Shape: BlockShape.RegularData } reporter => CreateRegularDataBlock(reporter),
        IDataBlockDefinition { Shape: BlockShape.BinaryInput } @operator => CreateOperator(@operator),
        IDataBlockDefinition => throw new ArgumentException("shape: " + definition.Shape),
        ICommentBlockDefinition comment => CreateCommentBlock(comment),
        null => throw new InvalidOperationException("There is no such block type: ask the block definition manager first."),
        _ => throw new InvalidOperationException("Does not support definitions of type " + definition.GetType().Name),
    };

    public static InstructionBlock CreateInstruction(IInstructionBlockDefinition definition)
    {
        var block = definition is ICompositeBlockDefinition ? new CompositeInstructionBlock(definition) : new InstructionBlock(definition);
        AddInstructionSnapPoints(block);
        return block;
    }

    public static DataBlock CreateRegularDataBlock(IDataBlockDefinition definition)
    {
        var block = new DataBlock(definition);
        AddReporterSnapPoints(block);
        return block;
    }

    public static DataBlock CreateOperator(IDataBlockDefinition definition)
    {
        var block = new DataBlock(definition);
        AddOperatorSnapPoints(block);
        return block;
    }

    public static CommentBlock CreateCommentBlock(ICommentBlockDefinition definition) => new(definition, Guid.NewGuid().ToString());

    /// <exception cref="ProgramValidationException">The record's shape doesn't go with its kind or its lanes.</exception>
    public static ICompositeBlockDefinition CreateCompositeBlockDefinition(PCompositeBlockDefinition record) => record.blockType switch
    {
        BlockType.Instruction => new CompositeInstructionDefinition(record),
        BlockType.Trigger => new CompositeTriggerDefinition(record),
        BlockType.Reporter => new CompositeReporterDefinition(record),
        _ => throw new ArgumentException(record.blockType.ToString()),
    };

    private static SnapPoint AddSnapPoint(
        Blocks.Block block, string name, SnapPointAttributes attributes, CommonSnapPointBehaviour behaviour, SnapPointDimensionFormula dimensions)
    {
        var point = new SnapPoint(name, attributes, block, behaviour, dimensions);
        block.SnapPoints.Add(point);
        return point;
    }

    private static SnapPoint AddParameterSnapPoint(Blocks.Block block, IParameter parameter) => AddSnapPoint(
        block,
        GetParameterSnapPointName(parameter.Position),
        BottomOuterData,
        new DataInSnapPointBehaviour(parameter, block),
        DimensionConsts.HorizontalAdaptToPeerParameterFormula);
}
