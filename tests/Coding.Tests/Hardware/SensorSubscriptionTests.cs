/*
 * Checks which sensor modes the hub is asked to report. Some devices report as soon as they are
 * attached, others while a block on the canvas reads them. Open puts blocks on a canvas and waits,
 * and ReportedModes then reads the subscription from the device's service. Where the change itself
 * matters, the messages sent are compared instead.
 */
using Engine.Files;
using KivoDeviceSDK;
using Programming;
using StandIns.Hubs;
using StandIns.Hubs.Devices;
using static KivoDeviceSDK.IOType;

namespace Coding.Tests.Hardware;

public sealed class SensorSubscriptionTests() : HardwareTest(HubModel.Hub64, (Socket.C, IoType.VisionSensor))
{
    [Fact]
    public void Some_devices_report_from_the_start()
    {
        // Plugged in after the setup, so the second below is needed for the motor to attach and be
        // subscribed.
        Hub.Plug(Socket.D, IoType.AngledLargeMotor);
        World.StepSeconds(1);

        Assert.Equal("1 2", ReportedModes(JovIOTypeInternalMotorWithTacho));
        Assert.Equal("1 2 3", ReportedModes(JovIOTypeSkarvelAngledMotorL));
        Assert.Equal("8", ReportedModes(JovIOTypeVisionSensor));
        Assert.Equal("0 1 2", ReportedModes(JovIOTypePivraVM));
        Assert.Equal("", ReportedModes(JovIOTypeInternalTiltSensorThreeAxis));
    }

    [Fact]
    public void Others_report_while_the_program_reads_them()
    {
        Open("DrivebaseTiltGetAngleX", "Voltage", "VisionColorIDSensor");
        // One tilt block turns on the sensor's whole set of modes, not just the one it reads.
        Assert.Equal("0 2 3 4", ReportedModes(JovIOTypeInternalTiltSensorThreeAxis));
        Assert.Equal("0", ReportedModes(JovIOTypeVoltage));
        Sent.Clear();

        Open("DrivebaseTiltGetImpact");
        // The voltage is no longer read and is the one thing switched off. The tilt sensor is
        // still in use, and the vision sensor reports without a reader.
        Assert.Equal("41 33 00 00 00 00 00 00", TakeSent());
        Open("PlusOperator");
        // PlusOperator reads no sensor, so the tilt sensor's combined report is given up too.
        Assert.Equal("42 3A 06", TakeSent());
    }

    [Fact]
    public void A_library_block_that_cannot_be_loaded_silences_no_other()
    {
        // The broken file must be there before the library is loaded, as that is how the block
        // gets into the set opened below.
        SafeFile.Write(BlockLibrary.UserBlockLibraryPath.Combine("Broken/compositeBlock.json").AbsoluteDiskPath, "no block");
        BlockDefinitionManager.Instance.SetLibraryBlockSet(BlockLibrary.LoadBlockList());

        Open("/Broken", "Voltage");
        Assert.Equal("0", ReportedModes(JovIOTypeVoltage));
    }

    [Fact]
    public void A_closed_project_silences_all_until_the_next_reads_them()
    {
        // This also silences the devices that report from the start; opening the next project
        // brings them back, whether or not a block reads them.
        SensorController.Instance.ClearActiveSensors();
        World.StepSeconds(0.3);
        Assert.Equal("", string.Concat(Device.Services.Select(service => ReportedModes(service.ioType))));

        Open("TachoMotorSpeedAbsolutePosition", "VisionColorIDSensor");
        Assert.Equal("1 2", ReportedModes(JovIOTypeInternalMotorWithTacho));
        Assert.Equal("8", ReportedModes(JovIOTypeVisionSensor));
    }

    [Fact]
    public void What_a_hub_has_reported_goes_with_it()
    {
        Hub.State.Color = SensedColor.Red;
        World.StepSeconds(0.3);
        Assert.Equal(9f, Evaluate("VisionColorIDSensor"));

        Hub.State.Radio.IsOutOfReach = true;
        // Losing the hub takes time, so the test steps until the state says so before it looks at
        // the values.
        Assert.True(World.StepUntil(() => Device.State == DeviceState.DisconnectedNotAdvertising));
        // The block falls back to 0 instead of keeping the last colour.
        Assert.Equal(0f, Evaluate("VisionColorIDSensor"));
        Assert.Null(SensorController.Instance.ServiceForIOType(JovIOTypeVisionSensor));
    }

    /// <summary>
    /// Gives the modes in rising order, or an empty text if nothing is reported. A device reports
    /// either one mode with notifications on or a combination of data sets, where a mode can occur
    /// more than once. The type must be attached, since a service that is not found would throw.
    /// </summary>
    private string ReportedModes(IOType ioType)
    {
        var service = Device.FindService(ioType, virtualConnection: false)!;
        return service.InputFormat is { NotificationsEnabled: true } format
            ? $"{format.Mode}"
            : string.Join(' ', (service.InputFormatCombined?.ModeDataSets ?? []).Select(dataSet => dataSet.mode).Distinct().Order());
    }
}
