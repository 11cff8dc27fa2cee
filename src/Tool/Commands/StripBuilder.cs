using Modules.SnapSystem;
using Modules.SnapSystem.Engine;
using Programming;

namespace Tool.Commands;

/// <summary>Puts blocks together in the order in which they are named, each where it fits nearest to the one before.</summary>
internal sealed class StripBuilder
{
    private readonly Stack<IBlock> enclosing = [];

    /// <summary>The instruction behind which, or the lane in which, the next one goes.</summary>
    private SnapPoint? end;

    public List<IBlock> Blocks { get; } = [];

    /// <param name="word">
    /// A type name, or "speed=" before it for a value that goes into the parameter of that name; "[" for the next free lane
    /// of the last instruction, and "]" to leave it.
    /// </param>
    public void Add(string word)
    {
        switch (word)
        {
            case "[":
                EnterLane();
                break;
            case "]":
                end = enclosing.TryPop(out var block) ? block.GetSnapPointByName(BlockModelFactory.FlowOutSnapPointName) : throw new ArgumentException("\"]\" closes no lane.");
                break;
            default:
                AddBlock(word.Split('=')[^1], word.Contains('=') ? word.Split('=')[0] : null);
                break;
        }
    }

    private void EnterLane()
    {
        var block = end?.SnapBlock as IBlock;
        end = block?.SnapPoints.Find(point => point is { Attributes.Surface: SnapSurface.Inner, IsKnob: true, IsConnected: false })
            ?? throw new ArgumentException("\"[\" must follow a block with a free lane.");
        enclosing.Push(block);
    }

    private void AddBlock(string typeName, string? parameterName)
    {
        if (BlockModelFactory.DefinitionManager.GetBlockDefinition(typeName) is not { } definition)
            throw new ArgumentException($"There is no block type {typeName}.");

        var block = BlockModelFactory.CreateBlock(definition);
        if (Blocks.Count > 0)
            Snap(block, parameterName);
        Blocks.Add(block);
        end = block.GetSnapPointByName(BlockModelFactory.FlowOutSnapPointName) ?? end;
    }

    private void Snap(IBlock block, string? parameterName)
    {
        var snap = block.AnchorSnapPoint is { } anchor
            ? PlacesFor(block, parameterName).Select(place => SnapModelLogic.ValidateSnapCandidate(anchor, place)).FirstOrDefault(candidate => candidate is not null)
            : null;
        (snap ?? throw new ArgumentException($"{block.Definition.TypeName} fits nowhere behind {Blocks[^1].Definition.TypeName}.")).Apply();
    }

    private IEnumerable<SnapPoint> PlacesFor(IBlock block, string? parameterName)
    {
        if (block is not IDataBlock)
            return end is null ? [] : [end];

        return Enumerable.Reverse(Blocks).SelectMany(placed => placed.SnapPoints).Where(point =>
            point.Behaviour is DataSocketBehaviour socket && (parameterName is null || socket.Parameter.ParameterDefinition.Name == parameterName));
    }
}
