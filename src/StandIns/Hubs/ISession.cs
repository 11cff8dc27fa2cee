namespace StandIns.Hubs;

/// <summary>What a hub does for the app during one connection. Everything that was set up ends with it.</summary>
internal interface ISession
{
    void Receive(ReadOnlySpan<byte> message);

    void Advance();
}
