namespace KivoDeviceSDK;

internal enum KivoVexaGameEngineMode
{
    /// <summary>Challenges.</summary>
    CHAL = 0,

    /// <summary>Versions.</summary>
    VERS = 1,

    EVENTS = 2,
}
