namespace Bluetooth;

/// <summary>Numbered and named as the app knows them.</summary>
internal enum LogLevel
{
    Verbose,
    Debug,
    Info,
    Warn,
    Error,
    Fatal,
    Off,
}
