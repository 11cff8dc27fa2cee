namespace StandIns.Hubs.Messages;

/// <summary>The app's message can't be followed. The hub answers it with an error message.</summary>
internal sealed class BadMessageException(ErrorKind kind = ErrorKind.InvalidUse) : Exception
{
    public ErrorKind Kind => kind;
}
