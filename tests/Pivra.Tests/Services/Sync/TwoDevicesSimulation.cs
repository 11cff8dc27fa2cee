using Engine.Logging;
using Halix;
using Pivra.Services.Sync;
using StandIns.Services;
using StandIns.Services.Server;

namespace Pivra.Tests.Services.Sync;

/// <summary>
/// Two children use two devices at random, on a network that fails in every way. Each edit adds to a project's note, so a
/// note tells its whole history: one that is the mere beginning of another has overwritten later work.
/// </summary>
public class TwoDevicesSimulation : SyncTest
{
    private static readonly string[] Devices = ["device", "tablet"], Users = ["Ada", "Bo"];
    private static readonly Fault[] Mishaps = [Fault.Unreachable, Fault.LostAnswer, Fault.Status(500), Fault.Nonsense, Late, Fault.Slow(TimeSpan.FromSeconds(2))];

    private readonly Dictionary<int, string> owners = [];
    private readonly Dictionary<int, List<string>> notes = [];
    private readonly HashSet<int> deleted = [], received = [];
    private readonly Dictionary<string, HashSet<int>> completed = Users.ToDictionary(user => user, _ => new HashSet<int>());

    private Random dice = null!;
    private string user = "Ada";

    private static List<SorelProjectFolder> Visible => Projects.FindAll(project => SynchronisationUtil.IsAuthorMeOrFriendWhoShared(project.PivraProjectMetaData!));

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("PIVRA_SYNC_SEEDS") ?? "2"))];

    [Theory]
    [MemberData(nameof(Seeds))]
    [MayLog("EngineLogListener")]
    public void NoWorkIsLost_AndInTheEndTheDevicesAgree(int seed)
    {
        dice = new Random(seed);
        Switch("device");
        StandIns.Accounts.Add("Bo");

        for (var turn = 1; turn <= 120; turn++)
        {
            Play(turn);
            World.Step(dice.Next(8));
            if (dice.Next(4) == 0)
                Skip(TimeSpan.FromSeconds(1.5));
        }

        MendNetwork();
        Assert.All(Users, CheckWhenQuiet);
    }

    private static int IdOf(SorelProjectFolder project) => project.GetProjectID();

    private T Any<T>(IReadOnlyList<T> choices) => choices[dice.Next(choices.Count)];

    private void Play(int turn)
    {
        var project = Visible is [_, ..] visible ? IdOf(Any(visible)) : (int?)null;
        switch (dice.Next(100), project)
        {
            case ( < 8, _):
                Make(turn, $"{turn}.").PivraProjectMetaData!.Update(PivraProjectMetaData.SameId, Prefs.GetCurrentlyLoggedInAs(), null, autoUpdateDateTime: false);
                (owners[turn], notes[turn]) = (user, [$"{turn}."]);
                break;
            case ( < 32, { } id):
                var note = NoteOf(Project(id)) + $"{turn}.";
                (dice.Next(2) == 0 ? Edit : (Action<int, string>)Save)(id, note);
                notes.GetValueOrDefault(id)?.Add(note);
                break;
            case ( < 35, { } id):
                Delete(id);
                deleted.Add(id);
                break;
            case ( < 39, { } id):
                Sync.PivraProjectSharingController.ShareProject(Project(id), [StandIns.Accounts.All.Single(account => account.Name != user).Id]);
                break;
            case ( < 43, _):
                var before = Projects.ConvertAll(IdOf);
                if (SharedWithMe() is [_, ..] offers && Take(Any(offers)))
                    received.UnionWith(Projects.Where(taken => !Prefs.GetHasOpenedRecievedActivity(taken.FolderPath)).Select(IdOf).Except(before));
                break;
            case ( < 45, _):
                var activity = Any([11, 12]);
                Prefs.SetActivityCompleted(DataStorage.GetActivity(activity)!, true);
                completed[user].Add(activity);
                break;
            case ( < 48, _):
                Server.Switches.NoNetwork = !Server.Switches.NoNetwork;
                break;
            case ( < 62, _):
                Server.Faults.Add(Any([Uploads, Uploads, Downloads, Lists, States, Hosts.CodeProjects]), Any(Mishaps), times: dice.Next(1, 3));
                Sync.Synchronise();
                World.Step(dice.Next(12));
                break;
            case ( < 74, _):
                Server.Switches.NoNetwork = false;
                Switch(Any(Devices));
                break;
            case ( < 78, _):
                Server.Switches.NoNetwork = false;
                Become(user = Any(Users));
                break;
            default:
                Sync.Synchronise();
                World.Step(dice.Next(12));
                break;
        }
    }

    private void Switch(string device)
    {
        SwitchTo(device, user);

        // A failed download is an error in the engine's log, and is meant. An exception isn't.
        World.Log.Written += _ =>
        {
            if (World.Log.Errors is [{ Kind: LogKind.Error }])
                World.Log.ClearErrors();
        };
    }

    private void MendNetwork()
    {
        Server.Switches.NoNetwork = false;
        Server.Faults.Clear();
        Switch("device");
    }

    private void CheckWhenQuiet(string name)
    {
        var seen = new List<Dictionary<int, string>>();
        for (var quietTurns = 0; quietTurns < Devices.Length;)
        {
            Assert.True(seen.Count < 12, "The devices never come to rest.");
            SwitchTo(Devices[seen.Count % 2], name);
            var before = Projects.ConvertAll(IdOf);
            Run();
            var isQuiet = Calls(Hosts.CodeProjects).Count == 1 && before.SequenceEqual(Projects.Select(IdOf));
            quietTurns = isQuiet ? quietTurns + 1 : 0;
            seen.Add(Visible.ToDictionary(IdOf, NoteOf));
        }

        var final = seen[^1];
        Assert.Equal(final, seen[^2]);
        Assert.Subset(final.Keys.ToHashSet(), received.Except(deleted).ToHashSet());
        Assert.DoesNotContain(InCloud, project => owners.GetValueOrDefault(int.Parse(project.ID), name) != name);
        Assert.Equal(completed[name].Order(), new[] { 11, 12 }.Where(id => Prefs.GetActivityCompleted(DataStorage.GetActivity(id)!)));
        foreach (var id in owners.Keys.Where(id => owners[id] == name))
        {
            Assert.Equal(!deleted.Contains(id), final.TryGetValue(id, out var note));
            Assert.DoesNotContain(notes[id], other => note is not null && other != note && other.StartsWith(note, StringComparison.Ordinal));
        }
    }
}
