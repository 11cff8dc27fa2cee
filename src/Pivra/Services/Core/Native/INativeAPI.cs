namespace Kivo.Core.Native;

public interface INativeAPI
{
    /// <summary>Such as "en_US"; "en_" when the device names no country.</summary>
    string GetDeviceLocale();

    /// <summary>The locale's name in its own language.</summary>
    string GetDisplayStringForLocale(string locale);
}
