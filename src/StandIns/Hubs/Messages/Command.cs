namespace StandIns.Hubs.Messages;

/// <summary>What a port can be told. The even ones from 2 to 14 give each motor of a pair its own number.</summary>
internal enum Command : byte
{
    Nothing = 0x00,
    StartPowerOfPair = 0x02,
    SetTimeToSpeedUp = 0x05,
    SetTimeToSlowDown = 0x06,
    StartSpeed = 0x07,
    StartSpeedOfPair = 0x08,
    RunForTime = 0x09,
    RunForTimeOfPair = 0x0A,
    RunForDegrees = 0x0B,
    RunForDegreesOfPair = 0x0C,
    RunToPosition = 0x0D,
    RunToPositionOfPair = 0x0E,
    PresetPositionOfPair = 0x14,
    DirectWrite = 0x50,
    DirectModeWrite = 0x51,
}
