using Engine.Sound.Devices;
using Halix;
using Pivra.Tests.Course;

namespace Pivra.Tests.Journeys;

public sealed class ToddlerTests : WholeAppTest
{
    private const int Moves = 150;

    public enum Start
    {
        FirstDay,
        Splash,
        Lesson,
        FreePlay,
        Household,
    }

    /// <summary>More seeds, and more moves, find more.</summary>
    [Theory]
    [InlineData(1, Start.FirstDay)]
    [InlineData(2, Start.Splash)]
    [InlineData(3, Start.Lesson)]
    [InlineData(4, Start.FreePlay)]
    [InlineData(5, Start.Household)]
    [MayLog("FirmwareUpgradeProcess", "Function not found for widget id")]
    public void Whatever_a_child_does_nothing_fails_and_it_gets_back_to_a_lobby_that_answers(int seed, Start start)
    {
        Prefs.SetIsFirstTimeOpen(start == Start.FirstDay);
        World.Sound.Microphone.Device = new FedMicrophone { Signal = time => 0.2 * Math.Sin(3000 * time) };
        if (start is Start.Lesson or Start.FreePlay)
            Whole.Open(start == Start.Lesson ? 213 : 291);
        else if (start == Start.Household)
            Household.MoveIn(Whole);
        var toddler = new Toddler(Whole, seed);

        toddler.Play(Moves);

        Assert.True(!Whole.Faults.Any() && toddler.FindsLobbyThatAnswers(), string.Join('\n', toddler.Diary));
    }

    /// <summary>Here too, more seeds find more, and so do other activities.</summary>
    /// <param name="deeds">What the lesson waits for where no hand shows: see <see cref="Deeds"/>.</param>
    [Theory]
    [InlineData(7, 22, "green red")]
    [InlineData(17, 111, "")]
    [InlineData(5, 622, "push:SliderBoard")]
    [InlineData(13, 821, "push:Button")]
    [MayLog("FirmwareUpgradeProcess", "Function not found for widget id")]
    public void However_a_child_plays_about_in_a_lesson_the_hand_leads_it_to_the_end(int seed, int activity, string deeds)
    {
        var child = new Daydreamer(Whole, seed, activity, new Deeds(Whole, deeds));

        Assert.True(child.FinishesTutorial(), string.Join('\n', child.Diary));
    }

    [Theory]
    [InlineData(11, 413, "red blue")]
    [InlineData(120, 11, "")]
    [MayLog("FirmwareUpgradeProcess")]
    public void Whatever_a_child_does_on_the_hubs_table_the_lesson_goes_on_once_it_does_as_shown(int seed, int activity, string deeds)
    {
        Whole.ToLobby();
        Whole.Hub.SwitchOff();
        using var child = new Meddler(Whole, seed, new Deeds(Whole, deeds));

        Assert.True(child.FinishesTutorial(activity), string.Join('\n', child.Diary));
    }
}
