using Desktop;
using Engine.Input;
using Halix;
using Pivra.Tests.Course;

namespace Pivra.Tests.Journeys;

/// <summary>Plays about at random for a while in the middle of a lesson, with play and stop above all, and then does as the hand shows.</summary>
internal sealed class Daydreamer(HeadlessApp app, int seed, int activity, Deeds deeds)
{
    /// <summary>In seconds for one action.</summary>
    private const double Patience = 200;

    private readonly Random random = new(seed);
    private readonly Toddler toddler = new(app, seed) { StaysPut = true };
    private readonly Reach reach = new(app.World, new Random(seed));
    private bool hasPlayed;
    private int quietSeconds;

    public IReadOnlyList<string> Diary => toddler.Diary;

    private static bool IsCovered => UIManager.Instance.Get<UIBuildingInstructionsPanel>() is { DragPanel.State: DragDownPanel.EState.Down }
        || UIManager.Instance.Get<UIHintsPanel>() is { DragPanel.State: DragDownPanel.EState.Down };

    private bool IsDone => Prefs.GetTutorialComplete(DataStorage.GetActivity(activity)!);

    /// <returns>False when it has met a dead end, or something has failed.</returns>
    public bool FinishesTutorial()
    {
        var actions = app.Open(activity).Tutorial!.Actions.Length;
        var first = random.Next(actions);
        try
        {
            new HandFollower(app) { Beforehand = _ => PlayAbout(first), WithoutHand = () => GoOn(first) }.PlayUntil(() => IsDone, Patience);
        }
        catch (TimeoutException deadEnd)
        {
            toddler.Diary.Add(deadEnd.Message);
            return false;
        }

        return !app.Faults.Any();
    }

    private void PlayAbout(int firstAction)
    {
        if (hasPlayed || app.World.FindComponent<TutorialController>() is not { } tutorial || tutorial.CurrentStepIndex < firstAction)
            return;

        hasPlayed = true;
        for (var moves = random.Next(1, 25); moves > 0 && app.IsAt(EScene.CodeCanvas); moves--)
        {
            if (random.Next(3) == 0)
                Tap(reach.Control(name => name is "Play" or "Stop"));
            else
                toddler.Play(1);
        }

        toddler.Mend();
        Return();
    }

    /// <summary>A sensible child does what the lesson is about, and gets rid of whatever covers it.</summary>
    private void GoOn(int firstAction)
    {
        PlayAbout(firstAction);
        Return();
        app.Hub.SwitchOn();
        if (++quietSeconds % 3 == 0)
            Tap(reach.Control(name => Reach.LeadsOn(name) && (name != "Handle" || IsCovered)) ?? reach.Control(name => name == "Dismiss" || Reach.LeadsOut(name)));
        else
            DoDeed();
    }

    private void DoDeed()
    {
        try
        {
            deeds.DoNext();
        }
        catch (InvalidOperationException outOfReach)
        {
            toddler.Diary.Add(outOfReach.Message);
        }
    }

    private void Return()
    {
        app.Until(() => app.IsAt(EScene.CodeCanvas) || app.IsAt(EScene.Lobby));
        if (app.IsAt(EScene.Lobby) && !IsDone)
            app.Open(activity);
    }

    private void Tap(Reach.Spot? spot)
    {
        if (spot is null || spot.Name == UIManager.Instance.Get<CCBackButton>()?.Button.Object.Path)
            return;

        toddler.Diary.Add($"{app.World.Clock.Time:F2} taps {spot}");
        app.World.Click(spot.Point);
    }
}
