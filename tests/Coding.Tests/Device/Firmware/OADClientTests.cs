using Coding.Tests.Ble.Messages;
using Kivo.Logger;
using KivoDeviceSDK;
using Pivra.Ble;

namespace Coding.Tests.Device.Firmware;

public sealed class OADClientTests : DeviceTest
{
    private readonly IOADClient client;
    private readonly List<int> states = [];

    public OADClientTests()
    {
        client = Connect(Hub67).OADClient!;
        client.OnProcessStateChanged += (_, state) => states.Add((int)state);
        Plugin.Commands.Clear();
        client.StartOAD(new OADImageReader([.. Enumerable.Range(0, 1000).Select(index => (byte)index)]));
    }

    [Fact]
    [MayLog("OADImageReader", "OADClient")]
    public void A_download_word_by_word()
    {
        Assert.Contains("Device is not ready", Logged(LogLevel.ERROR));
        Assert.Equal("5: 10", Written());
        Assert.Equal("5: 01", Control("10 12 34 56 78"));
        Assert.Equal("1: 00 01 02 03 04 05 06 07 0C 0D 10 11 12 13 18 19 1A 1B 20 21 22 23", Control("01 F4 00"));
        Assert.Equal("5: 03", Notify(OverTheAirUuids.IMAGE_NOTIFY, "00"));
        Assert.StartsWith("2: 00 00 00 00 00 01 02", Control("12 00 00 00 00 00"));
        Assert.Equal("", Control("") + Control("77"));
        Assert.Equal(
            $"2: 04 00 00 00 {Hex.Write([.. Enumerable.Range(960, 40).Select(index => (byte)index)])}", Control("12 00 04 00 00 00"));
        Assert.Equal("5: 04", Control("12 0E 05 00 00 00"));
        Control("04 00");
        Disconnect();

        Assert.Equal([5, 6, 7, 8, 11, 12, 14, 16, 19], states);
        Assert.Equal(0x12345678u, client.OADDeviceID);
        Assert.Equal(
            "**ByteRateTable**\n0 240 0\n4 240 50\n\n**RepeatRateTable**\n0 0\nBytes Per Ms: 4.8\n repeat per block sent: 0.5\n",
            $"{client.TransferStats:all}{client.TransferStats:Summary}");
    }

    [Theory]
    [InlineData("10 12 34 56")]
    [InlineData("01 F4")]
    [InlineData("12 00 00 00 00")]
    [InlineData("04")]
    [InlineData("01 04 00")]
    [InlineData("12 00 04 00 00 00")]
    [InlineData("12 00 00 00 00 80")]
    [InlineData("12 03 01 00 00 00")]
    [InlineData("12 FF 01 00 00 00")]
    [MayLog("OADImageReader", "OADClient")]
    public void Nonsense_and_refusals_end_the_transfer_for_good(string notification)
    {
        Control("01 FE 00");
        states.Clear();

        Assert.Equal("", Control(notification) + Control("12 00 00 00 00 00") + Control("12 0E 04 00 00 00"));
        Assert.Equal([(int)OADClientState.ImageTransferFailed], states);
    }

    [Fact]
    [MayLog("OADImageReader", "OADClient")]
    public void A_refused_identification_is_logged_in_words()
    {
        Notify(OverTheAirUuids.IMAGE_NOTIFY, "0A");

        Assert.Equal([(int)OADClientState.HeaderFailed], states);
        Assert.EndsWith("Peripheral status : Invalid image ID received", Logged(LogLevel.ERROR).Last());
    }

    private string Control(string hex) => Notify(OverTheAirUuids.CONTROL, hex);

    private string Notify(string characteristic, string hex)
    {
        Plugin.Commands.Clear();
        Plugin.Say($"ReceivedPacket|a:B|{OverTheAirUuids.SERVICE}|{characteristic}|{Convert.ToBase64String(Hex.Read(hex))}");
        return Written();
    }

    /// <summary>Each packet behind the digit by which its characteristic differs from the others.</summary>
    private string Written() => string.Join(", ", Plugin.Commands
        .Select(command => command.Split('|'))
        .Where(fields => fields is ["SendPacket", _, var service, ..] && service == OADDefines.OAD_SERVICE)
        .Select(fields => $"{fields[3][7]}: {Hex.Write(Convert.FromBase64String(fields[4]))}"));
}
