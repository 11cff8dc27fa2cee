namespace Journey;

/// <summary>The journey can't go on. The message tells what it was waiting for.</summary>
public sealed class JourneyException(string message) : Exception(message);
