using System.Globalization;
using Programming;

namespace Halix;

/// <summary>Has the coding component follow the stored volumes and the app's culture.</summary>
public sealed class GeneralSettingsController : IBaseController
{
    public void Initialize(IZIBInterface zibInterface)
    {
        SetInteractionSoundVolume(Prefs.GetSFXVolume());
        SetBlockSoundVolume(Prefs.GetBlockVolume());
        Prefs.onSFXChanged += SetInteractionSoundVolume;
        Prefs.onBlockVolumeChanged += SetBlockSoundVolume;
    }

    public void TearDown()
    {
        Prefs.onSFXChanged -= SetInteractionSoundVolume;
        Prefs.onBlockVolumeChanged -= SetBlockSoundVolume;
    }

    public void SetInteractionSoundVolume(float volume) => ZIBHub.Facade.InteractionSoundVolume = volume;

    public void SetBlockSoundVolume(float volume) => ZIBHub.Facade.BlockSoundVolume = volume;

    /// <summary>The language in which blocks speak.</summary>
    public void SetCultureInfo(CultureInfo culture) => ZIBHub.Facade.CurrentCultureInfo = culture;
}
