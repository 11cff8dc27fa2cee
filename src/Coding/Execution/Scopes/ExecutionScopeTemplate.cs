using Modules.SnapSystem;

namespace Programming;

/// <summary>The strips of a canvas, sorted by what starts them. Scopes made from it share it.</summary>
public sealed class ExecutionScopeTemplate(string? scopeName)
{
    public string? ScopeName { get; } = scopeName;

    public List<IInstructionBlock> StartInstructions { get; } = [];

    public List<IInstructionBlock> EventTriggerInstructions { get; } = [];

    public List<IInstructionBlock> ConditionTriggers { get; } = [];

    /// <summary>What gives the value of a reporter block's canvas.</summary>
    public IDataBlock? RootExpression { get; private init; }

    /// <param name="sequences">The first block of each strip; none is passed over.</param>
    /// <param name="expressions">The first one counts.</param>
    public static ExecutionScopeTemplate Create(
        IEnumerable<IInstructionBlock?> sequences, IEnumerable<IDataBlock> expressions, string? scopeName)
    {
        var template = new ExecutionScopeTemplate(scopeName) { RootExpression = expressions.FirstOrDefault() };
        foreach (var firstInstruction in sequences)
            template.CollectFromSequence(firstInstruction);
        return template;
    }

    public static ExecutionScopeTemplate CreateEmpty() => Create([], [], null);

    public void CollectFromSequence(IInstructionBlock? firstInstruction)
    {
        if (firstInstruction is not null)
            AddBlockToScope(firstInstruction);
    }

    /// <summary>Takes only blocks that head a strip and start it.</summary>
    public void AddBlockToScope(ISnapBlock block)
    {
        if (block is IInstructionBlock { Definition.Shape: BlockShape.Start } head)
            ListFor(head.Definition)?.Add(head);
    }

    public void RemoveBlockFromScope(ISnapBlock block)
    {
        if (block is IInstructionBlock head)
            ListFor(head.Definition)?.Remove(head);
    }

    private List<IInstructionBlock>? ListFor(IBlockDefinition definition) => definition switch
    {
        { TypeName: "Start" } => StartInstructions,
        { TypeName: "EventStart" } => EventTriggerInstructions,
        ITriggerBlockDefinition => ConditionTriggers,
        _ => null,
    };
}
