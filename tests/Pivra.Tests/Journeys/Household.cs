using Desktop;
using Halix;
using Pivra.Services.Sync;

namespace Pivra.Tests.Journeys;

/// <summary>What a toddler finds on the device of a family that has used it for a while.</summary>
internal static class Household
{
    /// <summary>Projects with widgets on the creative canvas, Ada logged in, and Bo's parcels in her inbox.</summary>
    public static void MoveIn(HeadlessApp app)
    {
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
        var (ada, child) = (app.Services.Accounts.Add("Ada"), new Child(app));
        app.ToLobby();
        child.LogIn("Bo");
        app.World.StepSeconds(2);
        foreach (var sample in new[] { "ControlDesk", "RemoteControl" })
        {
            SynchronisationController.Instance.PivraProjectSharingController.ShareProject(app.AddSample(sample), [ada.Id]);
            app.World.StepSeconds(1);
        }

        child.Tap("Login/Account", "Account panel/Log out");
        app.World.StepSeconds(1);
        if (app.World.Spy("Account panel/Close") is not null)
            child.Tap("Account panel/Close");
        child.LogIn("Ada");
    }
}
