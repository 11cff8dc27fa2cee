namespace StandIns.Services.Server;

/// <summary>Ends a handler with an answer of this status, whose body is <c>{"error": reason}</c>.</summary>
public sealed class Refusal(int status, string reason) : Exception(reason)
{
    public int Status => status;
}
