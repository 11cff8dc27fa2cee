/*
 * Checks how a mode converts raw readings into its SI range and how a device's mode table is
 * searched by name or number. Both answer null when there is no result, instead of throwing.
 */
using KivoDeviceSDK;

namespace Coding.Tests.Device.Modes;

public sealed class ModeInformationTests
{
    /// <summary>
    /// The conversion is linear and then held within the SI range: 511.5 of 1023 is half, so 180 of
    /// 360, while 2046 would give 720 and is held at 360. In the case with an SI range from 10 down
    /// to 0, the middle gives 10 and not 5. A raw range without width (7 to 7) has no scale and
    /// gives null.
    /// </summary>
    [Theory]
    [InlineData(0, 1023, 0, 360, 511.5f, 180f)]
    [InlineData(0, 1023, 0, 360, 2046, 360f)]
    [InlineData(0, 1023, 0, 360, -1, 0f)]
    [InlineData(-100, 100, -5, 5, -100, -5f)]
    [InlineData(0, 100, 10, 0, 50, 10f)]
    [InlineData(7, 7, 0, 100, 7, null)]
    public void Readings_are_carried_onto_another_range(float minRaw, float maxRaw, float minSI, float maxSI, float raw, float? si)
    {
        var mode = new KivoModeInformation.Builder(0) { MinRaw = minRaw, MaxRaw = maxRaw, MinSI = minSI, MaxSI = maxSI }.Build();

        Assert.Equal(si, mode.ConvertRawToSI([raw])?.Single());
    }

    [Fact]
    public void A_mode_is_found_by_number_and_exact_name()
    {
        // The gap at index 0 shows that a search has to cope with missing entries. Two modes share
        // the name Pos, and the first one wins.
        KivoModeInformation?[] modes = [null, Make(1, "Speed"), Make(2, "Pos"), Make(3, "Pos")];
        var device = new KivoAttachedIOModeInformation([1, 2, 3], null, null, null, 4, modes);

        Assert.Same(modes[2], device.ModeInformationForName("Pos"));
        Assert.Null(device.ModeInformationForName("pos"));
        Assert.Same(modes[3], device.ModeInformationForModeNumber(3));
        Assert.Null(device.ModeInformationForModeNumber(0));
        Assert.Equal("[KivoAttachedIOModeInformation: InputModes=1, 2, 3, OutputModes=NotExist/Empty, ModeCount=4]", device.ToString());
        // A builder that was given no modes leaves nothing to search, and the lookup still answers
        // null.
        Assert.Null(new KivoAttachedIOModeInformation.Builder().Build().ModeInformationForModeNumber(0));

        static KivoModeInformation Make(int number, string name) => new KivoModeInformation.Builder(number) { Name = name }.Build();
    }
}
