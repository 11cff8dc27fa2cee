/*
 * Takes the facade through its life, from calls made too early, through the completion callback,
 * to disposal. The startup tests create it with ZIBFactory and step frames themselves, because
 * they look at the time before it is ready; the others get a usable one from World.StartFacade.
 * The appender added in the constructor records the log, so that tests can check its messages too.
 */
using Coding.Tests.Framework.Logging;
using Engine.Objects;
using Kivo.Logger;
using Modules.Common.Manager;
using Programming;
using Programming.Persistence;

namespace Coding.Tests.Facade;

public sealed class FacadeLifeTests : AppTest
{
    private readonly RecordingAppender log = new();

    public FacadeLifeTests()
        : base(Shipped.Load()) => LogManager.AddAppender(log);

    [Fact]
    [MayLog("ZIBNotInitializedException")]
    public void An_early_call_fails_and_the_log_names_it()
    {
        World.AddNativeParts();
        // No frame has been stepped yet, so the instance already exists while its initialisation
        // is still pending.
        ZIBFactory.CreateZIB(new DefaultPersistence(), null, null);
        var facade = ZIBInterface.Instance!;

        (Action Call, string Text)[] calls =
        [
            (() => facade.DisposeZIB(null), "DisposeZIB: ZIB isn't initialized"),
            (() => facade.WidgetFactory = null!, "WidgetFactory: ZIB isn't initialized"),
            (() => facade.ToggleVisibility(true), "ToggleVisibility: ZIB isn't initialized"),
            (() => facade.NewProject(null), "Method invoked before ZIB initialisation was complete. This is not supported."),
            (() => facade.OpenProject(null!, null, false), "OpenProject called before ZIB init was complete"),
            (facade.Redo, "Redo called before ZIB init was complete"),
        ];
        foreach (var (call, text) in calls)
        {
            Assert.Throws<ZIBNotInitializedException>(call);
            // Each rejected call writes its message last, so the newest record belongs to the call
            // just made.
            Assert.Equal("Don't call any methods on the ZIB before it is done with initialization: " + text, log.Records[^1].Text);
        }

        // The rejected calls must not have disturbed the initialisation, which still completes.
        Assert.True(World.StepUntil(() => facade.Initialized));
    }

    [Fact]
    public void The_completion_comes_one_frame_after_the_managers()
    {
        World.AddNativeParts();
        var completions = new List<IZIBInterface>();
        ZIBFactory.CreateZIB(new DefaultPersistence(), completions.Add, null);

        Assert.True(World.StepUntil(() => AppManagers.DoneInitializing));
        // Managers that are done don't mean that the facade is: the callback is still outstanding
        // here and arrives with the next frame.
        Assert.Empty(completions);
        World.Step();

        Assert.True(Assert.Single(completions).Initialized);
    }

    [Fact]
    public void The_device_connection_has_the_address_book_of_a_centre_that_shows_nothing()
    {
        var facade = World.StartFacade();

        // Both must hold the very same object, not an equal copy, so that an entry made through
        // one is seen through the other.
        Assert.Same(facade.ConnectionCenter.GetDeviceAddressLookup(), facade.DeviceConnection.DeviceAddressLookup);
        Assert.False(facade.ConnectionCenter.HasActiveView);
    }

    [Fact]
    public void Disposing_saves_the_project_waits_for_its_thumbnail_and_leaves_nothing_behind()
    {
        var facade = World.StartFacade();
        var folder = facade.CreateProject(null).ProjectFolder;
        World.Step(3);
        var heard = 0;
        // These two handlers are left subscribed on purpose, to see whether disposal cuts them
        // off.
        facade.BlockExecution.OnTriggerStartedOrEndedListening += (_, _, _) => heard++;
        facade.OnExecutionStatusChanged += (_, _) => heard++;
        // Fetched before the disposal, so that the hook of this very engine can be called
        // afterwards.
        var engine = ExecutionEngine.Instance;

        var isDone = false;
        facade.DisposeZIB(() => isDone = true);
        Assert.True(World.StepUntil(() => isDone));
        World.Step(2);

        // A late call from the old engine must reach nobody. The count of 0 also shows that the
        // disposal itself raised neither event.
        engine.TriggerListeningHook?.Invoke("late", true, null);
        Assert.Equal((0, false), (heard, AppManagers.DoneInitializing));
        Assert.True(folder.FileExists(PersistenceUtil.DefaultThumbnailName));
        // The handler left on OnExecutionStatusChanged earns exactly one reminder in the log.
        Assert.Single(log.Records, record => record.Text == "Remember to unsubscribe to OnExecutionStatusChanged before disposing the ZIB");

        // This one is the Bluetooth plugin's.
        Assert.Equal(["NativeBleMessageReceiver"], World.FindComponents<Transform>(withInactive: true).Where(place => place != World.Runner.Transform).Select(place => place.Object.Path));
    }
}
