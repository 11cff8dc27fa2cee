/*
 * Records game events and works out badges from them. Note stores an event under the caller's id.
 * Rewards counts the caller's events for each badge whenever it is asked, so an earned badge is
 * not stored anywhere but follows from the events. Templates describes the same badges and their
 * conditions without looking at events, and both use Shown for the words and icon addresses, which
 * lead back to the Picture route.
 */
using Engine.Web;
using StandIns.Services.Accounts;
using StandIns.Services.Server;

namespace StandIns.Services.Social;

/// <summary>Takes the users' game events, and tells which badges these have earned them.</summary>
internal sealed class RewardsService(ServiceServer server)
{
    /// <summary>
    /// The locale is a step of the path, and Shown reads it from there, so routes that use Shown
    /// must start with this.
    /// </summary>
    private const string Api = Hosts.Rewards + "{locale}/api/v1/";
    private const string Events = Hosts.GameEvents + "GameEvents";

    public void Serve()
    {
        server.On("POST", Events, Note);
        server.On("GET", Events, request => Answers.Json(EventsOf(request)));
        server.On("GET", Api + "rewards", Rewards);
        server.On("GET", Api + "reward-templates", Templates);
        server.On("GET", Hosts.Rewards + "badges/{name}/{state}", Picture);
    }

    /// <summary>The locale comes as its code or by the name that it shows.</summary>
    private static object Shown(Badge badge, ServiceRequest request)
    {
        // "de", "de-DE" and "Deutsch" all begin with "de" and give German. Everything else gives
        // English.
        var isGerman = request.Step("locale").StartsWith("de", StringComparison.OrdinalIgnoreCase);
        var words = isGerman ? badge.German : badge.English;
        // The icon addresses must fit the route "badges/{name}/{state}" in Serve.
        return new
        {
            title = words.Title,
            description = words.Description,
            howToGetIt = words.HowToGetIt,
            howYouGotIt = words.HowYouGotIt,
            iconUrl = $"/badges/{badge.Name}/earned",
            inactiveIconUrl = $"/badges/{badge.Name}/waiting",
            buttonTextUnlocked = isGerman ? "Super!" : "Great!",
            buttonTextInactive = isGerman ? "Los geht's!" : "Let's go!",
        };
    }

    private static WebAnswer Picture(ServiceRequest request)
    {
        var badge = Array.Find(Badge.All, one => one.Name == request.Step("name")) ?? throw new Refusal(404, "no_such_badge");
        // "earned" is the one state that is tested; "waiting", or another word, draws the badge as
        // not earned.
        return Answers.Png(badge.Draw(isEarned: request.Step("state") == "earned"), side: 256);
    }

    private WebAnswer Note(ServiceRequest request)
    {
        var user = server.UserOf(request).Id;
        var told = request.Json<GameEvent>("application/json-patch+json");
        // The stored event takes the caller's id, whatever UserId the body holds. A missing action
        // name throws before Add, so nothing is stored.
        server.State.Change<GameEvents>(all => all.Add(told.ActionName is null ? throw new Refusal(400, "The action's name is missing.") : told with { UserId = user }));
        return new WebAnswer(204);
    }

    /// <summary>
    /// Shared by the event list and Rewards, so both see the same events, those of the caller
    /// alone.
    /// </summary>
    private List<GameEvent> EventsOf(ServiceRequest request)
    {
        var user = server.UserOf(request).Id;
        return server.State.Read<GameEvents>().FindAll(one => one.UserId == user);
    }

    private WebAnswer Rewards(ServiceRequest request)
    {
        // Fetched once, before the badges are gone through, so that they are all judged by the
        // same events.
        var events = EventsOf(request);
        // A badge is earned when the events with its action number at least its Count: with a
        // Count of 3, two events leave it waiting and the third earns it.
        return Answers.Json(new
        {
            data = Badge.All.Select(badge => new
            {
                rewardTemplateName = badge.Name,
                experience = badge.Experience,
                rewarded = events.Count(one => one.ActionName == badge.Action) >= badge.Count,
                rewardData = Shown(badge, request),
            }),
        });
    }

    private WebAnswer Templates(ServiceRequest request)
    {
        // The templates are the same for all users, so the id is dropped and the call serves as
        // the check of the caller.
        server.UserOf(request);
        // "AtLeast" and the count describe the comparison that Rewards makes. If one changes, the
        // other must follow.
        return Answers.Json(new
        {
            data = Badge.All.Select(badge => new
            {
                name = badge.Name,
                experience = badge.Experience,
                criteria = new { quantityType = "AtLeast", count = badge.Count, fieldCondition = new { actionType = badge.Action } },
                rewardData = Shown(badge, request),
            }),
        });
    }

    /// <summary>
    /// UserId can be null in what a request sends, but Note fills it before the event is stored.
    /// </summary>
    private sealed record GameEvent(DateTime EventDate, string? Experience, string? ActionName, Dictionary<string, string?>? Data, string? UserId);

    private sealed class GameEvents : List<GameEvent>;
}
