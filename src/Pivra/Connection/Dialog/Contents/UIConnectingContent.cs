using Programming;

namespace Halix;

/// <summary>Asks the child to wait, and keeps touches from everything else meanwhile.</summary>
public sealed class UIConnectingContent : AbstractConnectionDialogContent
{
    public const string WaitingState = "LoadSeqMV";

    /// <summary>Its own: a recorder behind the dialog still needs the coding component's when the hub is back.</summary>
    private InputBlocker? blocker;

    [Authored]
    public Label HeaderTextElement { get; set; } = null!;

    [Authored]
    public Animator Animator { get; set; } = null!;

    public override void SetContent(CompositionContent content) => HeaderTextElement.Text = content.Header;

    protected override void OnVisibilityTrue()
    {
        Animator.Enabled = true;
        Animator.Play(WaitingState);
        StopBlocking();
        blocker = InputBlockerManager.MakeBlocker(Transform, onCloseCallback: null, attachToRoot: true);
    }

    protected override void OnVisibilityFalse()
    {
        StopBlocking();
        Animator.Enabled = false;
    }

    protected override void OnDisabled() => StopBlocking();

    private void StopBlocking()
    {
        World.Destroy(blocker?.Object);
        blocker = null;
    }
}
