/*
 * Gathers matches into one flag, which a later block can't unset. Each new walk clears it, and the
 * callback gets the result when the walk ends.
 */
namespace Programming.Persistence;

/// <summary>Finds out whether a block of some type stands anywhere.</summary>
internal sealed class IsOperationInUseBlockVisitor(string typeName, Action<bool>? onSearchComplete = null) : PBlockVisitor
{
    public bool IsOperationInUse { get; private set; }

    public override void OnVisitingBegins() => IsOperationInUse = false;

    public override void VisitBlock(PBlock block) => IsOperationInUse |= block.operation == typeName;

    public override void OnVisitingEnded() => onSearchComplete?.Invoke(IsOperationInUse);
}
