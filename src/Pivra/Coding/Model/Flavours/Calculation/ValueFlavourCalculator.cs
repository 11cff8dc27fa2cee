namespace Programming;

/// <summary>
/// Works out flavours over connected blocks in three phases. First, what the consumers of values demand, from the top
/// down. Second, what the plugged-in values are, from the bottom up. Third, what follows from both for each parameter.
/// </summary>
public static partial class ValueFlavourCalculator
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
}
