namespace Kivo.Logger;

/// <summary>The native plugins know the levels by these numbers too.</summary>
public enum LogLevel
{
    VERBOSE = 0,
    DEBUG = 1,
    INFO = 2,
    WARN = 3,
    ERROR = 4,
    FATAL = 5,
    OFF = 6,
}
