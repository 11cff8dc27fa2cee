namespace StandIns.Services.Server;

/// <summary>What a developer can do to the services. It holds for every app that shares their state, and until it is undone.</summary>
public sealed class Switches(SharedState state)
{
    /// <summary>No host can be reached.</summary>
    public bool NoNetwork
    {
        get => state.Read<SwitchPositions>().NoNetwork;
        set => state.Change<SwitchPositions>(positions => positions.NoNetwork = value);
    }

    /// <summary>The application configuration tells apps not to run.</summary>
    public bool KillSwitch
    {
        get => state.Read<SwitchPositions>().KillSwitch;
        set => state.Change<SwitchPositions>(positions => positions.KillSwitch = value);
    }

    /// <summary>An access token is good only in the round in which it was issued.</summary>
    public int TokenRound => state.Read<SwitchPositions>().TokenRound;

    /// <summary>All access tokens issued so far count as expired; those of the next refresh are good.</summary>
    public void ExpireTokens() => state.Change<SwitchPositions>(positions => positions.TokenRound++);

    private sealed class SwitchPositions
    {
        public bool NoNetwork { get; set; }

        public bool KillSwitch { get; set; }

        public int TokenRound { get; set; }
    }
}
