namespace Programming;

/// <summary>A comment is being written. Whatever interrupts it leaves the old text.</summary>
internal sealed class CommentEditInteraction(string initialText, Action<string> onComplete, Action onDelete) : InteractionLifespan
{
    public override bool Interruptable => true;

    public override void BeginLifespan() => CommentEditCanvas.Instance?.ShowDialog(initialText, onComplete, onDelete);

    public override void EndLifespan() => CommentEditCanvas.Instance?.Cancel();
}
