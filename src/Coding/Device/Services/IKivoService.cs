namespace KivoDeviceSDK;

/// <summary>One IO device on a port of a hub, or the pair of motors that a virtual port joins.</summary>
public interface IKivoService
{
    string ServiceName { get; }

    ServiceState State { get; }

    KivoConnectInfo ConnectInfo { get; }

    IKivoDevice Device { get; }

    /// <summary>Whether it is built into the hub.</summary>
    bool IsInternalService { get; }

    /// <summary>A new one each time.</summary>
    KivoInputFormat DefaultInputFormat { get; }

    /// <summary>The one mode that the hub reports, as it last confirmed it; none while it reports several together.</summary>
    KivoInputFormat? InputFormat { get; }

    IOType ioType { get; }

    KivoAttachedIOModeInformation ModeInformation { get; }

    /// <summary>The modes that the hub reports together, as it last confirmed them.</summary>
    KivoInputFormatCombined? InputFormatCombined { get; }

    /// <summary>Adds a mode to those that <see cref="ActivateCombinedModes"/> will ask for.</summary>
    void AddCombinedMode(int modeNumber, int deltaInterval);

    void ActivateCombinedModes();

    void ActivateBehaviorNumber(int behavior);

    void DeactivateActiveBehavior();

    void SendReadValueRequest();

    void SendResetStateRequest();

    /// <summary>The latest reading, or none since the hub last confirmed a format.</summary>
    KivoValue? ValueForMode(int mode);

    /// <summary>Asks for another mode, reported as often as the present one.</summary>
    void UpdateCurrentInputFormatWithNewMode(int mode);

    void UpdateInputFormat(KivoInputFormat inputFormat);

    KivoModeInformation? modeInformationForModeNo(int modeNumber);

    KivoModeInformation? modeInformationForModeName(string modeName);

    /// <summary>Ends the common report of several modes and forgets the modes added so far.</summary>
    void ResetCombinedModesConfiguration();

    void RegisterDelegate(IKivoServiceDelegate observer);

    void UnregisterDelegate(IKivoServiceDelegate observer);

    /// <param name="completionAction">
    /// Called once: with true when the hub has done it, with false when it was discarded, lost or refused.
    /// </param>
    void SendCommand(KivoServiceCommand command, Action<bool>? completionAction);

    void SendCommand(KivoServiceCommand command);
}
