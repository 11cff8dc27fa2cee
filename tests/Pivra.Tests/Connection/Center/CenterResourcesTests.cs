/*
 * Checks what the connection centre does with pictures, firmware and view factories. The picture
 * provider is tried by itself on three rows, while the other tests make a centre over a simulated
 * kit and start it. CountingFactory wraps the real factory and counts the views made.
 */
using Cardboard;
using KivoDeviceSDK;
using Modules.Common.Mvp;
using Modules.ConnectionCenter;
using StandIns;

namespace Pivra.Tests.Connection.Center;

public sealed class CenterResourcesTests() : AppTest(AppResources.Load())
{
    private const string Plain = "Connection/Center/Hub";
    private const string Ready = "Connection/Center/Unplugged";
    private const string Other = "Connection/Center/Ring";

    [Theory]
    [InlineData(1, true, Ready)]
    [InlineData(1, false, Plain)]
    [InlineData(3, true, Other)]
    [InlineData(0, true, null)]
    public void A_hub_gets_the_picture_of_its_first_row_and_an_unknown_one_the_plain_generic(int number, bool isReady, string? path)
    {
        // Number 1 fits both Hub65 rows and gets the first. Number 3 fits neither and gets the
        // generic row's plain picture, even when it is ready. Number 0 gets none.
        var provider = new HubSpriteProvider(new(HubType.Hub65, Plain, Ready), new(HubType.Hub65, Other), new(HubType.Generic, Other, Ready));

        Assert.Same(path is null ? null : World.Sprite(path), provider.GetSprite(DeviceSystemType.KivoSystem1, number, isReady));
    }

    [Fact]
    public void Unless_it_was_handed_in_the_simulated_image_reaches_no_hub()
    {
        var kit = new SimulatedKit(World);
        // The version is old on purpose: had an image reached the hub, its version would differ at
        // the end.
        kit.Hub.State.Firmware = kit.Hub.Model.OldFirmware;
        kit.SwitchOn();
        var center = Desktop.Developers.CenterScene.MakeCenter(World);
        center.Configuration.SetHeadLessAutoConnect(true);
        World.Step(5);

        center.Start();

        Assert.True(World.StepUntil(() => center.CurrentState == State.Idle));
        Assert.Equal((true, kit.Hub.Model.OldFirmware), (kit.Hub.IsConnected, kit.Hub.State.Firmware));
    }

    [Fact]
    public void View_factories_are_taken_up_to_one_that_fits_no_presenter()
    {
        _ = new SimulatedKit(World);
        var (center, factory) = (Desktop.Developers.CenterScene.MakeCenter(World), new CountingFactory());
        World.Step(5);

        // The null behind the factory throws, but by then the factory has been taken, so the start
        // below still makes one view with it.
        var error = Assert.Throws<ArgumentOutOfRangeException>(() => center.Configuration.SetViewFactories([factory, null]));
        center.Start();

        Assert.Equal(("viewFactory", 1), (error.ParamName, factory.Made));
    }

    private sealed class CountingFactory : IViewFactory<IAutoConnectView>
    {
        public int Made { get; private set; }

        public IAutoConnectView Create()
        {
            Made++;
            return new AutoConnectViewFactory().Create();
        }
    }
}
