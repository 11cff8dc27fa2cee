namespace Modules.Common.Input;

/// <summary>Runs jobs by key events.</summary>
public interface IKeyboardInputListener
{
    /// <summary>While it isn't enabled, keys are not seen at all.</summary>
    void OnListeningStatusChanged(bool isEnabled);

    void AddKeyEventJobs(params KeyEventJob[] jobs);

    void RemoveJobsFor(object owner);

    void StartListening(object owner);

    /// <summary>Silences the owner's jobs but keeps them.</summary>
    void StopListening(object owner);

    /// <summary>Once a frame.</summary>
    void Update();
}
