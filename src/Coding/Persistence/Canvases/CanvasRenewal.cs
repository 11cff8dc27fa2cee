using System.Numerics;

namespace Programming.Persistence;

/// <summary>
/// Makes a canvas from earlier fit the project's composite blocks as they are now: they may have got or lost lanes and
/// parameters since. What has no place in them any more stays beside them.
/// </summary>
internal sealed class CanvasRenewal(PCanvas canvas, IReadOnlyList<PCompositeBlockDefinition> composites)
{
    /// <summary>From one thing that has lost its place to the next, a block's height lower.</summary>
    private static readonly Vector2 Step = new(0.5f, -1.6f);

    private Vector2 lastPlace;

    public void Run()
    {
        RenewEach<PSequence>(canvas.positionedSequences, Renew);
        RenewEach<PDataBlock>(canvas.positionedDataBlocks, Renew);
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

    private void Renew(PSequence strip)
    {
        foreach (var block in strip.instructions)
        {
            if (Find(block) is { numberOfInnerSequences: var count } && count != (block.innerSequences?.Count ?? 0))
                RenewLanes(block.innerSequences ??= [], count);
            block.innerSequences?.ForEach(Renew);
            Renew(block);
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

    private void Renew(PBlock block)
    {
        if (Find(block) is { parameters: var parameters })
            RenewParameters(block, parameters ?? []);
        foreach (var plugged in block.blockParams ?? [])
        {
            if (plugged is not null)
                Renew(plugged);
        }
    }

    private void RenewParameters(PBlock block, List<PFormalParameter> parameters)
    {
        var types = parameters.ConvertAll(parameter => ModelUtil.ParameterValueTypeFor(parameter.type));
        block.literalParams = block.literalParams?.Zip(types, (literal, type) => Fits(literal, type) ? literal : null).ToList();

        var plugged = block.blockParams ?? [];
        for (var i = 0; i < plugged.Count; i++)
        {
            if (plugged[i] is not { } value || (i < types.Count && Fits(value, types[i])))
                continue;

            canvas.positionedDataBlocks.Add(new(value, lastPlace += Step));
            plugged[i] = null;
        }

        if (plugged.Count > types.Count)
            plugged.RemoveRange(types.Count, plugged.Count - types.Count);
    }

    private static bool Fits(object? literal, ParameterValueType type) => type switch
    {
        ParameterValueType.Boolean => literal is bool,
        ParameterValueType.String => literal is string,
        _ => literal is not null && Parameter.IsNumber(literal),
    };

    private static bool Fits(PDataBlock value, ParameterValueType type) =>
        BlockModelFactory.DefinitionManager.GetBlockDefinition(value.operation) is IDataBlockDefinition { ValueType: var own } && ModelUtil.TypeConversionIsLegal(own, type);

    private PCompositeBlockDefinition? Find(PBlock block) => composites.FirstOrDefault(composite => composite.typeName == block.operation);
}
