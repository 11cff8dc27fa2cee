using Programming;

namespace Halix;

/// <summary>Asks the child to wait, and keeps touches from everything else meanwhile.</summary>
public sealed class UIConnectingContent : AbstractConnectionDialogContent
{
    public const string WaitingState = "LoadSeqMV";

    private bool isBlocking;

    [Authored]
    public Label HeaderTextElement { get; set; } = null!;

    [Authored]
    public Animator Animator { get; set; } = null!;

    public override void SetContent(CompositionContent content) => HeaderTextElement.Text = content.Header;

    protected override void OnVisibilityTrue()
    {
        Animator.Enabled = true;
        Animator.Play(WaitingState);
        InputBlockerManager.Instance?.CreateInputBlocker(Transform, onCloseCallback: null, setAsFirst: true, attachToRoot: true);
        isBlocking = true;
    }

    protected override void OnVisibilityFalse()
    {
        StopBlocking();
        Animator.Enabled = false;
    }

    protected override void OnDisabled() => StopBlocking();

    /// <summary>There is one blocker for the whole app: another's is left alone.</summary>
    private void StopBlocking()
    {
        if (isBlocking)
            InputBlockerManager.Instance?.RemoveInputBlocker();
        isBlocking = false;
    }
}
