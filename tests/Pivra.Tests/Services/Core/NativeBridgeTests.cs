/*
 * Drives the bridges to the phone's permissions, dialogs and browser, and the dispatcher that
 * brings work back to the main thread. Each test gets a started app from the constructor and
 * collects outcomes in the heard list, whose order is what is checked. Callbacks made by Hear also
 * reveal when they run on a wrong thread.
 */
using Engine.Input;
using Engine.Input.Events;
using Kivo.Core;
using Kivo.Core.Native;
using StandIns;

namespace Pivra.Tests.Services.Core;

public sealed class NativeBridgeTests : ServicesTest
{
    private readonly List<string> heard = [];

    public NativeBridgeTests() => Start();

    [Fact]
    public void TheCamerasPermissionIsAnsweredOnTheMainThread()
    {
        var camera = new PermissionsBridge();
        void Request()
        {
            camera.RequestCameraPermission(Hear("granted"), Hear("denied"), Hear("never again"));
            World.Step();
        }

        camera.CheckCameraPermissions(Hear("has it"), Hear("lacks it"), null);
        Request();
        Phone.Granted.Remove(PhonePermission.Camera);
        Phone.OwnerAgrees = false;
        camera.CheckCameraPermissions(Hear("has it"), Hear("lacks it"), null);
        // The first refusal is answered with "denied", the second with "never again".
        Request();
        Request();
        NativeBridgeAndroid.Instance.Permissions.RequestPermission(AndroidPermissionsBridge.CAMERA_PERMISSION, new(null, heard.Add, null));

        Assert.Equal(["has it", "granted", "lacks it", "denied", "never again", AndroidPermissionsBridge.CAMERA_PERMISSION], heard);
    }

    /// <summary>
    /// The buttons are found by their object names, Yes and No, whatever labels ShowDialog was
    /// given.
    /// </summary>
    [Theory]
    [InlineData("Yes", "package:app")]
    [InlineData("No", "no")]
    public void TheSystemsDialogLeadsToTheAppsSettings(string button, string outcome)
    {
        var dialog = new DialogViewBridge();
        World.CreateObject("Events").AddComponent<EventSystem>();
        StandIns.Native.SystemSettings.Opened += heard.Add;

        dialog.ShowDialog("", "Allow the camera?", "Settings", "Cancel", dialog.OpenSettings, Hear("no"));
        World.StepSeconds(1);
        World.Tap("Alert/" + button);
        World.Step();

        Assert.Equal([outcome], heard);
        Assert.Null(World.Find("Native alert"));
    }

    [Fact]
    public void ComingBackFromTheBrowserClosesItsViewASecondLaterButNotTheNextOne()
    {
        Root.asyncProcessor.OnAuthEvent += heard.Add;
        Root.asyncProcessor.OnViewClosedEvent += () => heard.Add("closed");
        void ComeBack(double seconds)
        {
            World.RaiseFocus(false);
            World.RaiseFocus(true);
            World.StepSeconds(seconds);
        }

        // No view is open yet, so coming back closes nothing.
        ComeBack(2);
        Root.asyncProcessor.OpenNativeBrowserView();
        // Object and method are addressed by text, so renaming either one breaks this without a
        // compile error.
        World.Messages.Send("AsyncProcessor", "OnAuthReply", "code=secret");
        ComeBack(0.9);
        // Opened 0.9 seconds after the return, before the first view's second is over. The pending
        // close must lapse, or it would hit this new view during the next two seconds.
        Root.asyncProcessor.OpenNativeBrowserView();
        World.StepSeconds(2);
        Assert.Equal(["code=secret"], heard);

        ComeBack(1.1);
        ComeBack(2);
        Assert.Equal(["code=secret", "closed"], heard);
        Assert.DoesNotContain(Logged, line => line.Contains("secret"));
    }

    [Fact]
    public void TheDispatchersPassOutlivesAFailureAndTakesInWhatItsActionsHaveOthersQueue()
    {
        // Made here and not inside the task, because Hear remembers the thread that calls it.
        var inner = Hear("inner");
        ThreadDispatcher.RunOnMainThread(() => throw new IOException("broken"));
        // Waits until another thread has queued its action, which works only if the dispatcher
        // holds no lock while it runs actions. The limit turns a deadlock into a failed check.
        // "inner" lands behind "outer", yet still runs in the same pass.
        ThreadDispatcher.RunOnMainThread(() => Task.Run(() => ThreadDispatcher.RunOnMainThread(inner)).Wait(TimeSpan.FromSeconds(20)));
        ThreadDispatcher.RunOnMainThread(Hear("outer"));

        World.Step();
        Assert.Equal(["outer", "inner"], heard);
        World.Step();

        Assert.Single(World.Log.Errors);
        // Closing the world fails the test if errors are left, so the expected one is cleared.
        World.Log.ClearErrors();
    }

    private Action Hear(string text)
    {
        var main = Environment.CurrentManagedThreadId;
        return () => heard.Add(Environment.CurrentManagedThreadId == main ? text : "on another thread");
    }
}
