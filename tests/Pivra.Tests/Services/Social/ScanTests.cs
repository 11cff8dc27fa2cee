using Engine.Drawing;
using Engine.Input;
using Engine.Input.Events;
using Engine.Ui;
using Kivo.Accounts;
using Kivo.ProximityService;
using StandIns;

namespace Pivra.Tests.Services.Social;

public sealed class ScanTests : ServicesTest
{
    private const string Text = "8001-Grüße & more";

    /// <summary>Codes are read beside the main thread, which may take minutes on a busy machine. Only a reader that never answers takes longer.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    /// <summary>The code in a picture, or null.</summary>
    public static string? Read(PixelTexture picture, CancellationToken? token = null)
    {
        var read = new TaskCompletionSource<string?>();
        var reader = new Reader();
        reader.SetData(picture.GetPixels(), picture.Width, picture.Height);
        reader.Scan(result => read.SetResult(result?.Text), token ?? CancellationToken.None);
        return read.Task.WaitAsync(Patience).Result;
    }

    [Fact]
    public void ACodeThatIsDrawnIsReadBackAlsoLightOnDark()
    {
        var picture = QR.Encode(240, 200, Text);
        Assert.Equal((240, 200, Text), (picture.Width, picture.Height, Read(picture)));
        Assert.Null(Read(picture, new CancellationToken(canceled: true)));

        picture.SetPixels([.. picture.GetPixels().Select(pixel => pixel == Color.White ? Color.Black : Color.White)]);
        Assert.Equal(Text, Read(picture));

        picture.Fill(Color.White);
        Assert.Null(Read(picture));
    }

    [Fact]
    public void ACodeComesOnTheMainThreadAndThenScanningRestsForTwoSeconds()
    {
        var page = OpenPage();
        var (heard, picture) = (new List<(string, int)>(), QR.Encode(120, 120, Text));
        page.ScanCode(result => heard.Add((result.Text, Environment.CurrentManagedThreadId)));

        page.TakeFrame(new Color[4], 2, 2);
        AwaitWish();
        page.TakeFrame(picture.GetPixels(), 120, 120);
        SpinWait.SpinUntil(() => World.StepUntil(() => heard.Count > 0, seconds: 0.02), Patience);
        Assert.Equal([(Text, Environment.CurrentManagedThreadId)], heard);

        World.StepSeconds(1.8);
        Assert.False(page.WantsFrame);
        World.StepSeconds(0.3);
        AwaitWish();
        page.CloseCamera();
        Assert.False(page.WantsFrame);

        void AwaitWish() => Assert.True(SpinWait.SpinUntil(() => page.WantsFrame, Patience));
    }

    [Fact]
    public void WhoHasRefusedTheCameraForGoodIsLedToTheSettings()
    {
        var opened = new List<string>();
        StandIns.Native.SystemSettings.Opened += opened.Add;
        Phone.Granted.Remove(PhonePermission.Camera);
        Phone.OwnerAgrees = false;
        World.CreateObject("Events").AddComponent<EventSystem>();

        var page = OpenPage();
        World.Step();
        Assert.Contains("Permission denied", Logged);
        Assert.Null(World.Find("Native alert"));

        page.OpenCamera();
        World.StepSeconds(1);
        var texts = World.Find("Native alert")!.GetComponentsInChildren<Label>().ConvertAll(label => label.Text);
        World.Tap("Alert/Yes");
        World.Step();

        Assert.Contains("SETTINGS", texts);
        Assert.Contains(texts, text => text.StartsWith("Pivra needs the camera"));
        Assert.Equal(["package:app"], opened);
    }

    private ProximityServiceManager OpenPage()
    {
        Start();
        var page = World.CreateObject("Scan page").AddComponent<ProximityServiceManager>();
        page.OpenCamera();
        return page;
    }
}
