using System.Collections;

namespace Halix;

/// <summary>One change at a time: the old view goes, the new one comes, and only then the next follows.</summary>
public sealed partial class UIConnectionPanel
{
    /// <summary>How long the message of a failure stands at least.</summary>
    public const double FailureSeconds = 2;

    private readonly List<ContentSet> _setContentQueue = [];

    /// <summary>What is in the dialog, or on its way in.</summary>
    private ContentSet? shown;

    private Routine? change;

    private enum Purpose
    {
        Other,
        Scan,
        Failure,
    }

    public bool IsRunningContentChange => change is { IsDone: false };

    private AbstractConnectionDialogContent[] Views => field ??= [MessageContent, BatteryContent, HintsContent, ConnectingContent, FirmwareContent];

    /// <summary>Dropped while firmware is being flashed, so that its progress stays in sight.</summary>
    public void AddContentSetToQueue<T>(T view, CompositionContent composition) where T : AbstractConnectionDialogContent =>
        Enqueue(new ContentSet(view, composition));

    /// <param name="forceHide">Without it, what is still queued is shown instead.</param>
    public void HideConnectionPanel(bool forceHide, bool stopScan)
    {
        if (!IsVisible)
            return;

        if (forceHide)
            _setContentQueue.Clear();
        if (_setContentQueue.Count > 0)
        {
            RunNextContentChange();
            return;
        }

        if (stopScan)
            Hubs.StopScanning();
        StopRoutine(change);
        (change, shown, awaited) = (null, null, null);
        Dialog.SetVisibility(false, immediate: false, _ => ClearContent());
    }

    private void Enqueue(ContentSet set)
    {
        if (connectionFlowController is { IsFlashingFirmware: true })
            return;

        _setContentQueue.Add(set);
        if (!IsRunningContentChange)
            RunNextContentChange();
    }

    /// <summary>But for a failure that has yet to be read.</summary>
    private void DropQueued() => _setContentQueue.RemoveAll(queued => queued.Purpose != Purpose.Failure);

    /// <summary>Takes a notice away whose cause has gone, be it shown, on its way in or still to come.</summary>
    private void Withdraw(string header)
    {
        var wasQueued = _setContentQueue.RemoveAll(queued => queued.Composition.Header == header) > 0;
        if (shown is null ? wasQueued : shown.Composition.Header == header)
            CloseNotice();
    }

    /// <summary>Takes the place of all that is queued or under way, except for a failure.</summary>
    private void PushAhead(ContentSet set)
    {
        DropQueued();
        if (_setContentQueue.Count == 0 && shown?.Purpose != Purpose.Failure && !IsShown(set))
        {
            StopRoutine(change);
            change = null;
        }

        Enqueue(set);
    }

    private bool IsShown(ContentSet set) => set.View == shown?.View && set.Composition.Header == shown.Composition.Header;

    private void RunNextContentChange()
    {
        while (_setContentQueue is [var first, ..] && IsShown(first))
            _setContentQueue.RemoveAt(0);
        if (_setContentQueue.Count == 0)
            return;

        var immediate = !Dialog.IsVisible;
        if (immediate)
            Dialog.SetVisibility(true, immediate: false);
        StopRoutine(change);
        change = StartRoutine(DoChangeContent(immediate));
    }

    private IEnumerator DoChangeContent(bool immediate)
    {
        var leaving = shown?.View;
        shown = null;
        foreach (var view in Views.Where(view => view.Object.ActiveSelf))
            view.SetVisibility(false, immediate || view != leaving);
        while (leaving is { IsAnimating: true, Object.ActiveSelf: true })
            yield return null;
        if (_setContentQueue is not [var next, ..])
            yield break;

        _setContentQueue.RemoveAt(0);
        shown = next;
        next.View.SetContent(next.Composition);
        yield return null;

        next.View.SetVisibility(true, immediate);
        Dialog.PlayContentChangeModifier(immediate);
        while (next.View.IsAnimating)
            yield return null;
        if (next.Purpose == Purpose.Failure)
            yield return Pause.Seconds(FailureSeconds);

        change = null;
        RunNextContentChange();
    }

    private void ClearContent()
    {
        foreach (var view in Views)
            view.SetVisibility(false, immediate: true);
    }

    private sealed record ContentSet(AbstractConnectionDialogContent View, CompositionContent Composition, Purpose Purpose = Purpose.Other);
}
