/*
 * Carries one log entry; EngineLog leaves its stack trace empty for logs and warnings.
 */
namespace Engine.Logging;

public sealed record LogEntry(LogKind Kind, string Text, string StackTrace);
