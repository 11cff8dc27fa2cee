/*
 * Runs registered jobs when their keys go down, are held or go up. Each Update first drops jobs
 * without a living owner and clears the used marks, then has the broker check every key code. The
 * broker answers with events, which the constructor has tied to Dispatch, so the jobs run inside
 * Update. Jobs lie in one list for each event type, and their order there decides who runs or
 * claims first.
 */
namespace Modules.Common.Input;

internal sealed class KeyboardInputListener : IKeyboardInputListener
{
    private static readonly KeyCode[] AllKeyCodes = Enum.GetValues<KeyCode>();

    private readonly IInputBroker inputBroker;
    private readonly Dictionary<KeyEventType, List<KeyEventJob>> keyEventJobs = new()
    {
        [KeyEventType.OnKeyDown] = [],
        [KeyEventType.OnKey] = [],
        [KeyEventType.OnKeyUp] = [],
    };

    /// <summary>
    /// A copy of the jobs for the current key, kept as a field so that no new list is made for each
    /// event.
    /// </summary>
    private readonly List<KeyEventJob> dispatched = [];
    private bool isListening = true;

    public KeyboardInputListener(IInputBroker inputBroker)
    {
        this.inputBroker = inputBroker;
        inputBroker.OnKeyDown += keyCode => Dispatch(KeyEventType.OnKeyDown, keyCode);
        inputBroker.OnKey += keyCode => Dispatch(KeyEventType.OnKey, keyCode);
        inputBroker.OnKeyUp += keyCode => Dispatch(KeyEventType.OnKeyUp, keyCode);
    }

    public void OnListeningStatusChanged(bool isEnabled) => isListening = isEnabled;

    public void AddKeyEventJobs(params KeyEventJob[] jobs)
    {
        foreach (var job in jobs)
        {
            if (!keyEventJobs[job.KeyEventType].Contains(job))
                keyEventJobs[job.KeyEventType].Add(job);
        }
    }

    public void RemoveJobsFor(object owner)
    {
        foreach (var jobs in keyEventJobs.Values)
            jobs.RemoveAll(job => Equals(job.Owner, owner));
    }

    public void StartListening(object owner) => SetActive(owner, true);

    public void StopListening(object owner) => SetActive(owner, false);

    public void Update()
    {
        // While deaf, the clean-up below is skipped too, so jobs of destroyed owners stay in the
        // lists until listening resumes.
        if (!isListening)
            return;

        foreach (var jobs in keyEventJobs.Values)
        {
            // Has to come before the keys are checked, or a job could act for an owner that is
            // already destroyed. A job added without an owner is dropped here as well.
            jobs.RemoveAll(static job => job.Owner is null || (job.Owner is Destroyable owner && !owner.IsAlive()));
            foreach (var job in jobs)
                job.IsUsed = false;
        }

        foreach (var keyCode in AllKeyCodes)
            inputBroker.CheckForInput(keyCode);
    }

    /// <summary>
    /// The first active claimant in the list wins. One that has already run in this frame still
    /// claims its key, so the other jobs don't get it.
    /// </summary>
    private static KeyEventJob? FindClaimant(List<KeyEventJob> jobs, KeyCode keyCode) =>
        jobs.Find(job => job is { IsActive: true, ClaimsKeys: true } && job.KeyCode.Contains(keyCode));

    private void SetActive(object owner, bool isActive)
    {
        foreach (var jobs in keyEventJobs.Values)
        {
            foreach (var job in jobs)
            {
                if (job.Owner is not null && job.Owner.Equals(owner))
                    job.IsActive = isActive;
            }
        }
    }

    /// <summary>Jobs may add and remove others as they run: added ones wait for the next key, removed ones don't run any more.</summary>
    private void Dispatch(KeyEventType type, KeyCode keyCode)
    {
        var jobs = keyEventJobs[type];
        dispatched.Clear();
        if (FindClaimant(jobs, keyCode) is { } claimant)
            dispatched.Add(claimant);
        else
            dispatched.AddRange(jobs);

        // Walks the copy, because a job that adds or removes others changes the list itself, which
        // would break a loop over it.
        foreach (var job in dispatched)
        {
            // Checked for each job right before it runs, since an earlier one may have silenced or
            // removed it. IsUsed matters for jobs with several keys: if Plus and Up go down in the
            // same frame, the second key finds the job used.
            if (!job.IsActive || job.IsUsed || !job.KeyCode.Contains(keyCode) || !jobs.Contains(job))
                continue;

            job.OnEvent();
            job.IsUsed = true;
        }
    }
}
