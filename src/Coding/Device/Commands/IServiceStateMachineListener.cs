namespace KivoDeviceSDK;

internal interface IServiceStateMachineListener
{
    /// <summary>The hub has done (true) or discarded (false) the oldest command that it had.</summary>
    void OnCommandDone(bool isCompleted);
}
