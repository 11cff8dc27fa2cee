using Engine.Sound.Devices;
using Halix;

namespace Pivra.Tests.Journeys;

public sealed class ToddlerTests : WholeAppTest
{
    private const int Moves = 150;

    /// <summary>Without an activity it begins at the splash. More seeds, and more moves, find more.</summary>
    [Theory]
    [InlineData(1, null, true)]
    [InlineData(2, null, false)]
    [InlineData(3, 213, false)]
    [InlineData(4, 291, false)]
    [MayLog("FirmwareUpgradeProcess")]
    public void Whatever_a_child_does_nothing_fails_and_it_gets_back_to_a_lobby_that_answers(int seed, int? activity, bool isFirstStart)
    {
        Prefs.SetIsFirstTimeOpen(isFirstStart);
        World.Sound.Microphone.Device = new FedMicrophone { Signal = time => 0.2 * Math.Sin(3000 * time) };
        if (activity is { } id)
            Whole.Open(id);
        var toddler = new Toddler(Whole, seed);

        toddler.Play(Moves);

        Assert.True(!Whole.Faults.Any() && toddler.FindsLobbyThatAnswers(), string.Join('\n', toddler.Diary));
    }
}
