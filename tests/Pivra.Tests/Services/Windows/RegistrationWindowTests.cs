using Cardboard;
using Engine.Drawing;
using Engine.Input;
using Engine.Platform;
using Engine.Ui;
using Engine.Ui.Building;
using Kivo.Accounts;
using Kivo.Core.UI;
using Kivo.ProximityService;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Windows;

public sealed class RegistrationWindowTests : WindowTest
{
    private readonly List<string?> heard = [];

    public RegistrationWindowTests() => LogIn();

    [Theory]
    [InlineData(false, "8001-a", "Pivra robot kit")]
    [InlineData(false, "nonsense", "failed")]
    [InlineData(true, "8002-a", "Pivra spare parts")]
    [InlineData(true, "nonsense", "failed")]
    public void AScannedCodeIsRedeemedAndReportedOnce(bool inChina, string code, string result)
    {
        Open(inChina);
        Assert.Equal(ScreenOrientation.Portrait, World.Rotation.Orientation);
        HoldUp(code);
        World.StepSeconds(1);
        Assert.Equal((result != "failed", result == "failed"), (Says("Your set is registered!"), heard.Count > 0));

        World.StepSeconds(3);
        Assert.Equal([result], heard);
        Assert.Equal((false, ScreenOrientation.LandscapeLeft, false), (Shows<UIManager>(), World.Rotation.Orientation, World.Rotation.TurnsToPortrait));
    }

    [Fact]
    public void AfterAWhileItGivesAHint_AndLeavingItReportsNothing()
    {
        Open(inChina: false);
        Open(inChina: false);
        World.StepSeconds(14.5);
        Assert.True(Says("Scan a Kivo QR code to discover\nunique set content"));
        World.StepSeconds(1);
        Assert.True(Says("Be sure to aim your camera"));

        Server.Faults.Add("/redeem", Fault.Slow(TimeSpan.FromSeconds(5)));
        HoldUp("8001-a");
        World.StepSeconds(2.5);
        The<ProximityServiceManager>().OnTaskFinished(new ZXing.Result("8001-a", null, null, ZXing.BarcodeFormat.QR_CODE));
        Rest();
        World.Tap("Back");
        World.StepSeconds(8);

        Assert.Equal((0, 1, ScreenOrientation.LandscapeLeft), (heard.Count, Calls("/redeem").Count, World.Rotation.Orientation));
    }

    [Theory]
    [InlineData(-1, false)]
    [InlineData(1, true)]
    public void ItsSortingOrderPutsItBeforeOrBehindOtherCanvases(int order, bool isInFront)
    {
        var cover = World.Canvas("Cover", CanvasOrder.Panels);
        cover.Place("Red").Stretch().With<Image>().Tinted(new Color(1, 0, 0));
        Open(inChina: false);
        var window = The<ProductRegistrationWindow>();
        Rest();
        var back = World.PointOn(window.CloseButton);
        window.SetSortingOrder(cover.SortingLayer, cover.Order + order);

        Assert.Equal(isInFront, World.Display.Capture()[5, 5] != new Color(1, 0, 0));
        World.Click(back);
        Assert.Equal(isInFront, !window.IsActiveAndEnabled);
    }

    private void Open(bool inChina)
    {
        if (inChina)
            Ui.ShowProductRegistrationWindowChina("this app", product => heard.Add(product.Title), () => heard.Add("failed"));
        else
            Ui.ShowProductRegistrationWindow(product => heard.Add(product.ProductInfo!.Title), () => heard.Add("failed"));
    }

    /// <summary>The picture is read beside the main thread, in real time.</summary>
    private void HoldUp(string code)
    {
        The<ProximityServiceManager>().TakeFrame(QR.Encode(120, 120, code).GetPixels(), 120, 120);
        Assert.True(SpinWait.SpinUntil(() => World.StepUntil(() => Says("Scan complete"), seconds: 0.02), 30_000));
    }
}
