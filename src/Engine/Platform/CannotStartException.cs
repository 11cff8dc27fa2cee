namespace Engine.Platform;

/// <summary>Something that the program needs is missing. The message is for its user: one line that tells what to do.</summary>
public sealed class CannotStartException(string message, Exception? cause = null) : Exception(message, cause);
