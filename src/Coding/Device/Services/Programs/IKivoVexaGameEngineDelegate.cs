namespace KivoDeviceSDK;

internal interface IKivoVexaGameEngineDelegate : IKivoServiceDelegate
{
    void DidUpdateChallenges(KivoVexaGameEngine engine, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateVersions(KivoVexaGameEngine engine, KivoValue? oldValue, KivoValue newValue);

    void DidUpdateEvents(KivoVexaGameEngine engine, KivoValue? oldValue, KivoValue newValue);
}
