using System.Numerics;

namespace Programming.Persistence;

/// <summary>
/// Makes a canvas from earlier fit the project's composite blocks as they are now: they may have got or lost lanes and
/// parameters since. What has no place in them any more stays beside them.
/// </summary>
internal sealed class CanvasRenewal(PCanvas canvas, IReadOnlyList<PCompositeBlockDefinition> composites)
{
    private static readonly Vector2 Aside = new(0.5f, -1.5f);

    public void Run()
    {
        foreach (var strip in canvas.positionedSequences.ToList())
            Renew(strip.PositionedObject, strip.position + Aside);
        foreach (var value in canvas.positionedDataBlocks.ToList())
            Renew(value.PositionedObject, value.position + Aside);
    }

    private void Renew(PSequence strip, Vector2 aside)
    {
        foreach (var block in strip.instructions)
        {
            if (Find(block) is { numberOfInnerSequences: var count })
                RenewLanes(block.innerSequences ??= [], count, aside);
            block.innerSequences?.ForEach(lane => Renew(lane, aside));
            Renew(block, aside);
        }
    }

    private void RenewLanes(List<PSequence> lanes, int count, Vector2 aside)
    {
        while (lanes.Count < count)
            lanes.Add(new PSequence());
        foreach (var lane in lanes.Skip(count).Where(lane => lane.instructions.Count > 0))
            canvas.positionedSequences.Add(new(lane, aside));
        lanes.RemoveRange(count, lanes.Count - count);
    }

    private void Renew(PBlock block, Vector2 aside)
    {
        if (Find(block) is { parameters: var parameters })
            RenewParameters(block, parameters ?? [], aside);
        foreach (var plugged in block.blockParams ?? [])
        {
            if (plugged is not null)
                Renew(plugged, aside);
        }
    }

    private void RenewParameters(PBlock block, List<PFormalParameter> parameters, Vector2 aside)
    {
        var types = parameters.ConvertAll(parameter => ModelUtil.ParameterValueTypeFor(parameter.type));
        block.literalParams = block.literalParams?.Zip(types, (literal, type) => Fits(literal, type) ? literal : null).ToList();

        var plugged = block.blockParams ?? [];
        for (var i = 0; i < plugged.Count; i++)
        {
            if (plugged[i] is not { } value || (i < types.Count && Fits(value, types[i])))
                continue;

            canvas.positionedDataBlocks.Add(new(value, aside));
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
