using System.Runtime.CompilerServices;
using Engine.Objects;
using Halix;
using Pivra.Services.Sync;

namespace Pivra.Tests.Journeys;

/// <summary>Whatever still holds a destroyed object, such as a listener that was never removed, holds its whole scene, once more with each visit.</summary>
public sealed class LettingGoTests : WholeAppTest
{
    [Theory]
    [InlineData(111, "")]
    [InlineData(211, "Ada")]
    [InlineData(511, "")]
    public void Nothing_of_a_visit_to_an_activity_outlasts_the_next(int activity, string user)
    {
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
        if (user.Length > 0)
            Synchronise(user);
        var seen = Visit(activity);

        Visit(activity);
        GC.Collect();

        Assert.Empty(seen.Select(weak => weak.Target).OfType<Component>().Where(held => !held.IsAlive()).Select(held => $"{held.GetType().Name} of '{held.Object.Name}'").Distinct());
    }

    private void Synchronise(string user)
    {
        new Child(Whole).LogIn(user);
        SynchronisationController.Instance.Synchronise();
        Whole.Until(() => !SynchronisationController.Instance.IsBusy);
    }

    private List<WeakReference> Visit(int activity)
    {
        Whole.ToLobby();
        var seen = AllComponents();
        Whole.Open(activity);
        World.StepSeconds(2);
        seen.AddRange(AllComponents());
        Whole.Leave();
        World.StepSeconds(1);
        return seen;
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private List<WeakReference> AllComponents() => World.FindComponents<Component>(withInactive: true).ConvertAll(component => new WeakReference(component));
}
