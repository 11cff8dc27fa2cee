using Engine.Objects;
using Engine.Sound.Devices;
using Halix;
using StandIns.Hubs;
using Tests;

namespace Pivra.Tests.Journeys;

public sealed class FreePlayJourney : JourneyTest
{
    private const double Whistle = 1234;

    [Fact]
    public void A_project_with_a_loop_a_sensor_a_recording_and_an_own_block_runs_after_a_restart()
    {
        HaveCompleted(211, 212);
        World.Sound.Microphone.Device = new FedMicrophone { Signal = time => 0.4 * Math.Sin(Math.Tau * Whistle * time) };
        PlugInMotor();

        Child.Choose(ModelType.Cat);
        Child.Tap("Free-play box", "NewProject");
        Child.Connect();

        Child.Tap("Tabs/UserSounds", "NewSoundBlockButton(Clone)", "Controls/Record");
        World.StepSeconds(2);
        Child.Tap("Controls/Stop", "Board/Close");

        var begging = Child.PutAside("/Cat/Beg");
        Child.Tap("Tabs/ModelBlock", "NewCompositeBlockButton(Clone)");
        Child.Pack(begging);
        Child.Tap("InputBlocker(Clone)");

        var loop = Child.PutBehind(Child.Find("Start"), "CountLoop");
        var waiting = Child.PutInside(loop, "WaitForTrue");
        var comparison = Child.PutUnder(waiting, "LessThanOperator");
        Child.PutUnder(comparison, "VisionProximitySensor");
        Child.SetHalfway(comparison);
        var ownBlock = Child.PutBehind(waiting, Child.OwnBlockIn("ModelBlock"));
        Child.PutBehind(ownBlock, Child.OwnBlockIn("UserSounds"));
        Child.LeaveCanvas();

        Whole.Restart();
        PlugInMotor();
        Child.Tap("Project/Card");
        Child.Connect();
        Child.Tap("Socket/Play");

        var ear = new Ear(World);
        for (var round = 1; round <= 2; round++)
        {
            Assert.False(Turns(Socket.D, within: 2));
            Assert.InRange(ear.Listen(0.5).LevelAt(Whistle), 0, 0.01);

            Hub.State.Distance = 3;
            Assert.True(Turns(Socket.D, within: 1));
            Hub.State.Distance = 7;
            Whole.Until(() => ear.Listen(0.25).LevelAt(Whistle) > 0.1, seconds: 1);
            World.StepSeconds(3);
        }
    }

    /// <summary>On earlier days. Their blocks are in free play's palette since.</summary>
    private void HaveCompleted(params int[] activities)
    {
        Whole.ToLobby();
        Array.ForEach(activities, id => DataStorage.GetActivity(id)!.SetCompleted(true));
        FreePlayUtility.UnlockAllFreePlayPalettes();
    }
}
