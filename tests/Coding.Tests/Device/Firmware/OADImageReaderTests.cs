using Coding.Tests.Ble;
using Coding.Tests.Ble.Messages;
using Kivo.Logger;
using KivoDeviceSDK;

namespace Coding.Tests.Device.Firmware;

public sealed class OADImageReaderTests : BleTest
{
    private const string Header = "4F414420494D4720 78563412 03 01 FDFF FE020107 FFFFFFFF 00010000 00200000 21436587 FF200000 2C00 FFFF";

    public OADImageReaderTests() => LogManager.RootLevel = LogLevel.DEBUG;

    [Fact]
    public void It_reads_the_header_and_each_kind_of_segment()
    {
        var reader = Read(
            "00 FEFF FF 18000000 01000000 02000000 03000000 04000000"
            + "01 FEFF FF 0E000000 05000000 AAAA"
            + "03 FEFF FF 55000000 01 06000000 1011121314151617" + new string('C', 128));

        Assert.True(reader.ValidateImage());
        Assert.Equal("OAD IMG ", reader.GetCircuitString());
        Assert.Equal([16, 6, 77], reader.GetSections().Select(section => section.ImgData.Length));
        Assert.Null(reader.GetSection(3));
        Assert.Equal(4u, reader.GetSection(0)!.GetDataAsBoundaryInformation().OADBoundaryRAM_END_ADDR);
        Assert.Equal(5u, reader.GetSection(1)!.GetDataAsContiguousImageInformation().OADStackEntryAddress);
        Assert.Superset(
            new HashSet<string>
            {
                "Image CRC32: 0x12345678", "Image Wireless Standard:  [802.15.4 Sub-One]", "  - Image Number: 07",
                "Image Length: 256(0x00000100) Bytes", "Image Software Version: App:78.56 Stack: 34.12", "Image Header Length: 44(0x0000002C)",
                "Time-stamp: 6 (0x00000006)", "Signer Information : 16,11,12,13,14,15,16,17",
            },
            Logged(LogLevel.DEBUG).SelectMany(text => text.Split('\n')).ToHashSet());
    }

    [Theory]
    [InlineData("00 FEFF FF 080000", false, 0, "Invalid image")]
    [InlineData("00 FEFF FF 08000000", true, 1, "Boundary info segment not of right size")]
    [InlineData("02 FEFF FF FF000000 03 FEFF FF 08000000", true, 1, "Unknown OAD segment type ! Got 2 but expected value in range 0-2")]
    [InlineData("00 FEFF FF 09000000", false, 0, "The segment length field was longer than the actual data !")]
    [InlineData("01 FEFF FF 09000000", false, 0, "Not contiguous image info, length too long !")]
    [InlineData("03 FEFF FF FFFFFFFF", false, 0, "Security info out of bounds, length too long !")]
    [InlineData("03 FEFF FF 00000000", false, 0, "The segment is shorter than its own information !")]
    [InlineData("03 FEFF FF 08000000 00", false, 1, "Trying to get bytes of range")]
    [MayLog("OADImageReader")]
    public void Odd_segments_are_read_as_far_as_they_make_sense(string segments, bool isValid, int sections, string complaint)
    {
        var reader = Read(segments);

        Assert.Equal((isValid, sections), (reader.ValidateImage(), reader.GetSections().Length));
        Assert.Contains(complaint, Logged(LogLevel.WARN).Concat(Logged(LogLevel.ERROR)));
    }

    private static OADImageReader Read(string segments) => new(Hex.Read(Header + segments));
}
