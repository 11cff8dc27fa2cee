namespace Kivo.Core.Native;

/// <summary>For the desktop editor, which has no device to ask.</summary>
public sealed class NativeWindowsAPI : INativeAPI
{
    public string GetDeviceLocale() => "en_US";

    public string GetDisplayStringForLocale(string locale) => "USA";
}
