using System.Numerics;

namespace Programming.Persistence;

/// <summary>
/// Makes a canvas from earlier fit the project's composite blocks as they are now: they may have got or lost lanes and
/// parameters since, or have become another kind of block. What has no place in them any more stays beside them, and a use
/// that their kind no longer allows is left out.
/// </summary>
internal sealed class CanvasRenewal(PCanvas canvas, IReadOnlyList<PCompositeBlockDefinition> composites)
{
    /// <summary>From one thing that has lost its place to the next, a block's height lower.</summary>
    private static readonly Vector2 Step = new(0.5f, -1.6f);

    private Vector2 lastPlace;

    private int Count => canvas.positionedSequences.Count + canvas.positionedDataBlocks.Count;

    public void Run()
    {
        var count = Count;
        RenewEach<PSequence>(canvas.positionedSequences, strip => Renew(strip, isLane: false));
        RenewEach<PDataBlock>(canvas.positionedDataBlocks, Renew);
        canvas.positionedSequences.RemoveAll(strip => strip.PositionedObject.instructions.Count == 0);
        canvas.positionedDataBlocks.RemoveAll(value => TypeOf(value.PositionedObject) is null);

        // It goes by their numbers.
        if (Count != count)
            canvas.viewState = canvas.viewState with { raised = null };
    }

    /// <summary>Also those that are added on the way.</summary>
    private void RenewEach<T>(List<Positioned<T>> things, Action<T> renew)
    {
        for (var i = 0; i < things.Count; i++)
        {
            lastPlace = things[i].position;
            renew(things[i].PositionedObject);
        }
    }

    private void Renew(PSequence strip, bool isLane)
    {
        foreach (var block in strip.instructions.ToList())
        {
            var own = Find(block);
            var mayStay = own?.blockType switch
            {
                BlockType.Reporter => false,
                BlockType.Trigger => !isLane && block == strip.instructions[0],
                _ => true,
            };
            if (!mayStay)
                strip.instructions.Remove(block);

            var count = mayStay ? own?.numberOfInnerSequences : 0;
            if (count is not null && count != (block.innerSequences?.Count ?? 0))
                RenewLanes(block.innerSequences ??= [], count.Value);
            block.innerSequences?.ForEach(lane => Renew(lane, isLane: true));
            RenewParameters(block, mayStay ? TypesOfParameters(block) : []);
        }
    }

    private void RenewLanes(List<PSequence> lanes, int count)
    {
        while (lanes.Count < count)
            lanes.Add(new PSequence());
        foreach (var lane in lanes.Skip(count).Where(lane => lane.instructions.Count > 0))
            canvas.positionedSequences.Add(new(lane, lastPlace += Step));
        lanes.RemoveRange(count, lanes.Count - count);
    }

    private void Renew(PDataBlock value) => RenewParameters(value, TypeOf(value) is null ? [] : TypesOfParameters(value));

    private void RenewParameters(PBlock block, List<ParameterValueType> types)
    {
        if (Find(block) is not null)
            block.literalParams = block.literalParams?.Zip(types, (literal, type) => Fits(literal, type) ? literal : null).ToList();

        var plugged = block.blockParams ?? [];
        for (var i = 0; i < plugged.Count; i++)
        {
            if (plugged[i] is not { } value)
                continue;

            if (i < types.Count && TypeOf(value) is { } type && ModelUtil.TypeConversionIsLegal(type, types[i]))
            {
                Renew(value);
                continue;
            }

            canvas.positionedDataBlocks.Add(new(value, lastPlace += Step));
            plugged[i] = null;
        }

        if (plugged.Count > types.Count)
            plugged.RemoveRange(types.Count, plugged.Count - types.Count);
    }

    private List<ParameterValueType> TypesOfParameters(PBlock block) => Find(block) is { } own
        ? (own.parameters ?? []).ConvertAll(parameter => ModelUtil.ParameterValueTypeFor(parameter.type))
        : BlockModelFactory.DefinitionManager.GetBlockDefinition(block.operation)?.ParameterDefinitions.ConvertAll(parameter => parameter.ValueType) ?? [];

    /// <summary>None for blocks that give no value.</summary>
    private ParameterValueType? TypeOf(PDataBlock value) => Find(value) switch
    {
        { outputType: { } type } => ModelUtil.ParameterValueTypeFor(type),
        null => (BlockModelFactory.DefinitionManager.GetBlockDefinition(value.operation) as IDataBlockDefinition)?.ValueType,
        _ => null,
    };

    private static bool Fits(object? literal, ParameterValueType type) => type switch
    {
        ParameterValueType.Boolean => literal is bool,
        ParameterValueType.String => literal is string,
        _ => literal is not null && Parameter.IsNumber(literal),
    };

    private PCompositeBlockDefinition? Find(PBlock block) => composites.FirstOrDefault(composite => composite.typeName == block.operation);
}
