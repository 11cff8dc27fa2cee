namespace Programming;

/// <summary>
/// Works out flavours over connected blocks in three phases. First, what the consumers of values demand, from the top
/// down. Second, what the plugged-in values are, from the bottom up. Third, what follows from both for each parameter.
/// </summary>
public static class ValueFlavourCalculator
{
    /// <summary>Whether the block is plugged into a parameter of another one.</summary>
    public static bool TopIsConnected(IBlock block, out IParameter? connectedParameter, out IBlock? connectedBlock)
    {
        var socket = block is IDataBlock ? block.AnchorSnapPoint?.ConnectedTo?.Behaviour as DataSocketBehaviour : null;
        (connectedParameter, connectedBlock) = (socket?.Parameter, socket?.Block);
        return socket is not null;
    }

    /// <summary>The blocks that together make one value, with the one that uses it.</summary>
    private static IEnumerable<IBlock> Expression(IBlock member)
    {
        while (TopIsConnected(member, out _, out var above))
            member = above!;
        return WithPluggedIn(member);
    }

    private static IEnumerable<IBlock> WithPluggedIn(IBlock top)
    {
        var pending = new Stack<IBlock>([top]);
        while (pending.TryPop(out var block))
        {
            yield return block;
            foreach (var parameter in block.Parameters)
            {
                if (PluggedInto(parameter) is { } value)
                    pending.Push(value);
            }
        }
    }

    private static IDataBlock? PluggedInto(IParameter parameter)
    {
        foreach (var point in parameter.Block.SnapPoints)
        {
            if (point.Behaviour is DataSocketBehaviour socket && socket.Parameter == parameter)
                return point.ConnectedTo?.SnapBlock as IDataBlock;
        }

        return null;
    }

    /// <summary>Remembers what it has worked out until the next <see cref="Recalculate"/>.</summary>
    public sealed class CalculatorInstance
    {
        private readonly Environment env = new();

        public ValueFlavour CalculateValueFlavour(IParameter parameter) => Phase3ParameterFlavour(parameter) ?? ValueFlavour.Plain;

        public ValueFlavour CalculateOutputValueFlavour(IBlock block) =>
            (block is IDataBlock data ? Phase2OutputFlavour(data) : null) ?? ValueFlavour.Plain;

        /// <summary>That of the parameter which the block is plugged into, if it is.</summary>
        public ValueFlavour? CalculateValueFlavourForTopConnectedParameter(IBlock block) =>
            TopIsConnected(block, out var parameter, out _) ? CalculateValueFlavour(parameter!) : null;

        /// <summary>
        /// Works out anew all that depends on the given parameters and outputs, and forgets these. A change reaches every
        /// block of an expression, however deep it is nested.
        /// </summary>
        /// <returns>
        /// The parameters that get another flavour. Ports always count: their range also depends on the blocks around them.
        /// </returns>
        public IReadOnlyList<(IParameter Parameter, ValueFlavour Flavour)> Recalculate(ISet<IParameter> dirtyInputs, ISet<IBlock> dirtyOutputs)
        {
            env.Clear();
            var visited = new HashSet<IBlock>();
            var changed = new List<(IParameter, ValueFlavour)>();
            foreach (var dirty in dirtyInputs.Select(parameter => parameter.Block).Concat(dirtyOutputs))
            {
                if (visited.Contains(dirty))
                    continue;

                foreach (var parameter in Expression(dirty).Where(visited.Add).SelectMany(block => block.Parameters))
                {
                    var flavour = CalculateValueFlavour(parameter);
                    if (flavour != parameter.ValueFlavour || flavour.Type == ValueFlavourType.HubPort)
                        changed.Add((parameter, flavour));
                }
            }

            dirtyInputs.Clear();
            dirtyOutputs.Clear();
            return changed;
        }

        private ValueFlavour? Phase1ParameterFlavour(IParameter parameter)
        {
            if (env.Phase1Results.TryGetValue(parameter, out var known))
                return known;

            var demanded = TopIsConnected(parameter.Block, out var fed, out _) ? Phase1ParameterFlavour(fed!) : null;
            return env.Phase1Results[parameter] = parameter.ParameterDefinition.ValueFlavourRule.Phase1ParameterFlavour(demanded);
        }

        private ValueFlavour? Phase2OutputFlavour(IDataBlock block)
        {
            if (env.Phase2Results.TryGetValue(block, out var known))
                return known;

            return env.Phase2Results[block] = block.ValueFlavourRule.Phase2OutputFlavour(Phase2ParameterFlavours(block));
        }

        private ValueFlavour?[] Phase2ParameterFlavours(IBlock block) =>
            block.Parameters.Select(parameter => PluggedInto(parameter) is { } value ? Phase2OutputFlavour(value) : null).ToArray();

        private ValueFlavour? Phase3ParameterFlavour(IParameter parameter)
        {
            if (env.Phase3Results.TryGetValue(parameter, out var known))
                return known;

            return env.Phase3Results[parameter] = Phase1ParameterFlavour(parameter) ?? FlavourFromBothSides(parameter);
        }

        private ValueFlavour? FlavourFromBothSides(IParameter parameter)
        {
            var needed = TopIsConnected(parameter.Block, out var fed, out _) ? Phase3ParameterFlavour(fed!) : null;
            return parameter.ParameterDefinition.ValueFlavourRule.Phase3ParameterFlavour(Phase2ParameterFlavours(parameter.Block), needed);
        }
    }

    /// <summary>What has been worked out since blocks were last connected or parted.</summary>
    private sealed class Environment
    {
        public Dictionary<IParameter, ValueFlavour?> Phase1Results { get; } = [];

        public Dictionary<IDataBlock, ValueFlavour?> Phase2Results { get; } = [];

        public Dictionary<IParameter, ValueFlavour?> Phase3Results { get; } = [];

        public void Clear()
        {
            Phase1Results.Clear();
            Phase2Results.Clear();
            Phase3Results.Clear();
        }
    }
}
