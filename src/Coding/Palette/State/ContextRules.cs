namespace Programming;

/// <summary>Which blocks make no sense on a canvas, and so are hidden from its palette.</summary>
internal static class ContextRules
{
    private const string ColoringBlock = "SetBlockColor";

    public static bool Forbid(ICanvasContext context, IBlockDefinition block)
    {
        if (context is not { IsMainProgram: false, BlockDefinition: { } edited })
            return block is ParameterDataBlockDefinition or StripParameterBlockDefinition or { TypeName: ColoringBlock };

        return block switch
        {
            _ when block.TypeName == edited.TypeName => true,
            ParameterDataBlockDefinition parameter => !MayRead(edited, parameter),
            StripParameterBlockDefinition lane => !MayRun(edited, lane),
            ICompositeBlockDefinition => context.IsLibraryBlock && !ModelUtil.TypeNameIsLibraryBlock(block.TypeName),
            _ => false,
        };
    }

    /// <summary>The parameters that it has, each in its type, and the next one in any.</summary>
    private static bool MayRead(ICompositeBlockDefinition edited, ParameterDataBlockDefinition parameter)
    {
        var (parameters, index) = (edited.ParameterDefinitions, parameter.ParameterNr - 1);
        return index < parameters.Count ? parameters[index] is not { } known || known.ValueType == parameter.ValueType : index == parameters.Count;
    }

    /// <summary>A block that stands somewhere can't get another lane: those that stand there wouldn't have it.</summary>
    private static bool MayRun(ICompositeBlockDefinition edited, StripParameterBlockDefinition lane)
    {
        var record = edited.SerializableBlockDefinition;
        return record.blockType != BlockType.Reporter
            && (lane.ParameterNr <= record.numberOfInnerSequences || !CanvasHandler.Instance.IsBlockInUse(edited.TypeName));
    }
}
