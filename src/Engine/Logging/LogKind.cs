/*
 * Sorts log entries; EngineLog keeps errors, assertions and exceptions for later reading.
 */
namespace Engine.Logging;

public enum LogKind
{
    Error,
    Assert,
    Warning,
    Log,
    Exception,
}
