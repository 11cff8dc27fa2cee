namespace StandIns.Hubs.Ports;

/// <summary>The steps in which the app sets up reports of several modes together.</summary>
internal enum CombinedSetup : byte
{
    ChooseValues = 1,
    Lock = 2,
    UnlockForManyUpdates = 3,
    Unlock = 4,
    Reset = 6,
}
