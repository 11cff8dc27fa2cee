using Coding.Tests.Ble.Messages;
using Engine.Drawing;
using KivoDeviceSDK;

namespace Coding.Tests.Device.Commands;

public sealed class CommandPayloadTests
{
    public static TheoryData<string, KivoServiceCommand> Commands => new()
    {
        // motors
        { "51 00 64", new KivoMotor.SetPowerCommand { Power = 150 } },
        { "51 00 9C", new KivoTachoMotorCommon.SetPowerCommand { Power = -150 } },
        { "51 00 7F", new KivoTachoMotorCommon.BrakeCommand() },
        { "51 00 00", new KivoMotor.DriftCommand() },
        { "07 00 64 00", new KivoTachoMotorCommon.HoldCommand() },
        { "07 00 00 00", new KivoTachoMotorCommon.HoldCommand { MaxPower = -5 } },
        { "51 02 A6 FF FF FF", new KivoTachoMotorCommon.PresetEncoderCommand { Preset = -90 } },
        { "05 10 27 00", new KivoTachoMotorCommon.SetAccProfileDurationCommand { Duration = 20_000 } },
        { "06 F4 01 01", new KivoTachoMotorCommon.SetDecProfileDurationCommand { Duration = 500, ProfileNo = 1 } },
        { "07 9C 1E 03", Speed(new KivoTachoMotorCommon.SetSpeedCommand { Speed = -101, MaxPower = 30 }) },
        { "0B 68 01 00 00 CE 64 7F 00", new KivoTachoMotorCommon.SetSpeedDegreesCommand { Speed = -50, Degrees = 360 } },
        { "0B A6 FF FF FF 00 64 7F 00", new KivoTachoMotorCommon.SetSpeedDegreesCommand { Degrees = -90 } },
        { "09 FF FF 00 64 7F 00", new KivoTachoMotorCommon.SetSpeedMilliSecondsCommand { MilliSeconds = 70_000 } },
        { "09 00 00 00 64 7E 00", new KivoTachoMotorCommon.SetSpeedMilliSecondsCommand { MilliSeconds = -3, EndState = MotorWithTachoEndState.Holding } },
        { "0D A6 FF FF FF 32 64 7F 00", new KivoTachoMotorCommon.SetSpeedPositionCommand { Position = -90, Speed = 50 } },

        // pairs of motors
        { "02 64 9C", new KivoDualMotor.SetDualPowerCommand { Power1 = 150, Power2 = -150 } },
        { "02 01 FF", new KivoDualMotorWithTacho.SetDualPowerCommand { Power1 = 1, Power2 = -1 } },
        { "14 01 00 00 00 FF FF FF FF", new KivoDualMotorWithTacho.SetDualPresetCommand { Preset1 = 1, Preset2 = -1 } },
        { "08 32 CE 64 03", Speed(new KivoDualMotorWithTacho.SetDualSpeedCommand { Speed1 = 50, Speed2 = -50 }) },
        { "0C 00 00 00 00 32 CE 64 7F 00", new KivoDualMotorWithTacho.SetDualSpeedAndDegreesCommand { Degrees = -90, Speed1 = 50, Speed2 = -50 } },
        { "0C 80 96 98 00 00 00 64 7F 00", new KivoDualMotorWithTacho.SetDualSpeedAndDegreesCommand { Degrees = 20_000_000 } },
        { "0A E8 03 32 CE 64 00 00", new KivoDualMotorWithTacho.SetDualSpeedAndSecondsCommand { MilliSeconds = 1000, Speed1 = 50, Speed2 = -50, EndState = MotorWithTachoEndState.Drifting } },
        { "0E 5A 00 00 00 A6 FF FF FF 1E 64 7F 00", new KivoDualMotorWithTacho.SetDualSpeedPositionCommand { Position1 = 90, Position2 = -90, Speed1 = -80, Speed2 = 30 } },

        // lights and sounds
        { "51 01 7F 00 FF", new KivoRGBLight.SetColorCommand { Color = new Color(127.9f, -4, 300) } },
        { "51 00 FF", new KivoRGBLight.SetColorIndexCommand { ColorIndex = 300 } },
        { "51 00 03", new KivoRGBLight.SetDefaultColorCommand() },
        { "51 00 00", new KivoRGBLight.SwitchOffCommand() },
        { "51 00 64", new KivoSingleColorLight.SetPercentCommand { Percentage = 150 } },
        { "51 01 05", new KivoSoundPlayer.PlaySoundIndexCommand { Value = KivoSoundPlayer.JovSoundPlayerSound.Sound2 } },
        { "51 00 09", new KivoSoundPlayer.PlayToneIndexCommand { Value = KivoSoundPlayer.JovSoundPlayerTone.Medium } },

        // sensors
        { "51 03 00 00 00 00", new KivoTiltSensorThreeAxis.PresetImpactCountCommand { Count = -5 } },
        { "51 03 02 01 00 00", new KivoTiltSensorThreeAxis.PresetImpactCountCommand { Count = 258 } },
        { "51 05 06", new KivoTiltSensorThreeAxis.ConfigureOrientationCommand { Orientation = JovTiltSensorThreeAxisOrientationConfiguration.AutoActualAsNormal } },
        { "51 06 7F 01", new KivoTiltSensorThreeAxis.ConfigureImpactThresholdHoldOffCommand { Threshold = 200, HoldOff = 0 } },
        { "51 05 00", new KivoVisionSensor.SetColorIndexCommand { ColorIndex = -1 } },
        { "51 05 03", new KivoVisionSensor.SetDefaultColorCommand() },
        { "51 05 FF", new KivoVisionSensor.SwitchOffCommand() },

        // programs in the hub
        { "51 01 02", new KivoPivraVM.SelectCanvasCommand { CanvasId = 258 } },
        { "51 02 03 9C FF FF FF", new KivoPivraVM.SetVariableCommand { Address = 3, Data = -100 } },
        { "51 02 03", new KivoPivraVM.SubscribeToVariableCommand { Address = 3 } },
        { "51 00 05", new KivoPivraVM.TriggerStripCommand { StripId = 5 } },
        { "51 00 02 01 01 00", new KivoVexaGameEngine.SetChallengesCommand { ID = 258, Status = 1 } },

        // anything
        { "50 44 11 AA", new KivoService.WriteDataDirectCommand { HexDataString = "4411AA" } },
        { "51 02 01 02", new KivoService.WriteDataDirectForModeCommand { Mode = 2, HexDataString = "0102" } },
    };

    [Theory]
    [MemberData(nameof(Commands), DisableDiscoveryEnumeration = true)]
    public void A_command_becomes_bytes(string payload, KivoServiceCommand command)
    {
        Assert.Equal(Hex.Read($"{Length(payload):X2} 00 81 02 11 {payload}"), command.AsMessage(0, 2).unparse());

        command.ExecuteImmediately = false;
        Assert.Equal(Hex.Read($"{Length(payload):X2} 00 81 02 01 {payload}"), command.AsMessage(0, 2).unparse());
    }

    [Fact]
    public void Tones_are_refused() =>
        Assert.Throws<NotSupportedException>(() => new KivoPiezoTonePlayer.PlayNoteCommand().AsMessage(0, 2));

    private static int Length(string payload) => Hex.Read(payload).Length + 5;

    private static KivoServiceCommand Speed<T>(T command)
        where T : KivoServiceCommand, ITachoMotorCommandWithProfileConfig
    {
        command.SetProfileConfiguration(MotorWithTachoProfileConfiguration.Both);
        return command;
    }
}
