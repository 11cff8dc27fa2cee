namespace Tovmark.Localization;

/// <summary>Starts the language library when it is created.</summary>
public sealed class LocalizationStarter : Component
{
    /// <summary>Counts only in a scene editor; a player switches it off.</summary>
    [Authored, PADisable] public bool emulate = true;

    [Authored, PADisable] public bool localizationVerbose = true;
    [Authored, PADisable] public bool wwwVerbose = true;
    [Authored, PADisable] public bool fileVerbose = true;

    protected override void OnCreated()
    {
        emulate = false;
        Localization.Init<LLRuntime, LBRuntime>();
        Localization.verbose = localizationVerbose;
        EngineWebRequestUtility.verbose = wwwVerbose;
        FileUtility.verbose = fileVerbose;
    }
}
