using Engine.Logging;
using Engine.Web;
using Halix;
using Pivra.Services.Sync;
using Programming.Persistence;
using StandIns.Services;
using StandIns.Services.Server;
using Utilities;

namespace Pivra.Tests.Services.Sync;

/// <summary>
/// Two children use two devices at random, on a network that fails in every way. Each edit adds to a project's note, so a
/// note tells its whole history. None ever vanishes, but those that a child has thrown away in that very state: in the end
/// there is one that begins with it. What they build in lessons stays on its device, but each finds their own there. Their
/// little sister, who has no account, begins the lessons when the app shows nobody as logged in.
/// </summary>
public class TwoDevicesSimulation : SyncTest
{
    private static readonly string[] Devices = ["device", "tablet"], Users = ["Ada", "Bo"];
    private static readonly int[] Lessons = [11, 12];

    private readonly Dictionary<int, string> owners = [];
    private readonly Dictionary<int, List<string>> notes = [];
    private readonly HashSet<int> deleted = [], received = [];
    private readonly List<string> thrownAway = [];
    private readonly List<Func<WebAnswer>> late = [];
    private readonly List<string> lateUploads = [];
    private readonly Dictionary<string, HashSet<int>> completed = Users.ToDictionary(user => user, _ => new HashSet<int>());
    private readonly Dictionary<(string Device, string User, int Lesson), string> builtInLessons = [];

    private Random dice = null!;
    private string user = "Ada", device = "device";

    private Fault Mishap => Any<Fault>(
    [
        Fault.Unreachable, Fault.LostAnswer, Fault.Status(500), Fault.Nonsense, Fault.Slow(TimeSpan.FromSeconds(2)),
        Fault.LateAnswer(TimeSpan.FromSeconds(dice.Next(1, 9))), Fault.LateAnswer(TimeSpan.FromSeconds(dice.Next(1, 9))), Overtaken, Overtaken,
    ]);

    /// <summary>The client gives up, and the request arrives some turns later all the same.</summary>
    private Fault Overtaken => new((call, handle) =>
    {
        late.Add(handle);
        lateUploads.Add(call.BodyText);
        throw new HttpRequestException("The connection was reset");
    });

    private static List<SorelProjectFolder> Visible => Projects.FindAll(SynchronisationUtil.IsMine);

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, int.Parse(Environment.GetEnvironmentVariable("PIVRA_SYNC_SEEDS") ?? "2"))];

    [Theory]
    [MemberData(nameof(Seeds))]
    [MayLog("EngineLogListener")]
    public void NoWorkIsLost_AndInTheEndTheDevicesAgree(int seed)
    {
        dice = new Random(seed);
        Switch("device", user);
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
                if (dice.Next(2) == 0)
                    Look(id);
                if (dice.Next(3) == 0 || !Directory.Exists(PathOf(id)))
                    break;

                var note = NoteOf(Project(id)) + $"{turn}.";
                Save(id, note);
                notes.GetValueOrDefault(id)?.Add(note);
                break;
            case ( < 34, { } id):
                OpenOrClose(id);
                break;
            case ( < 37, { } id) when PathOf(id) != ZIBHub.Instance.CurrentProjectPath:
                thrownAway.Add(NoteOf(Project(id)));
                Delete(id);
                deleted.Add(id);
                break;
            case ( < 39, { } id):
                Server.Faults.Add(States, Mishap, times: dice.Next(2));
                Sync.PivraProjectSharingController.ShareProject(Project(id), [StandIns.Accounts.All.Single(account => account.Name != user).Id]);
                break;
            case ( < 43, _):
                var before = Projects.ConvertAll(IdOf);
                if (SharedWithMe() is [_, ..] offers && Take(Any(offers)))
                {
                    foreach (var taken in Projects.Where(taken => !before.Contains(IdOf(taken)) && !Prefs.GetHasOpenedRecievedActivity(taken.FolderPath)))
                    {
                        received.Add(IdOf(taken));
                        (owners[IdOf(taken)], notes[IdOf(taken)]) = (user, [NoteOf(taken)]);
                    }
                }

                break;
            case ( < 45, _):
                var lesson = Any(Lessons);
                Prefs.SetTutorialComplete(DataStorage.GetActivity(lesson)!, true);
                Prefs.SetActivityCompleted(DataStorage.GetActivity(lesson)!, true);
                completed[user].Add(lesson);
                File.WriteAllText(ProgramOf(lesson), builtInLessons[(device, user, lesson)] = $"{turn}.");
                break;
            case ( < 46, _):
                Assert.True(Sync.StartOver());
                completed[user].Clear();
                foreach (var place in builtInLessons.Keys.Where(place => place.User == user).ToList())
                    builtInLessons.Remove(place);
                break;
            case ( < 48, _):
                Server.Switches.NoNetwork = !Server.Switches.NoNetwork;
                break;
            case ( < 56, _) when late.Count > 0:
                late[0]();
                late.RemoveAt(0);
                break;
            case ( < 62, _):
                Server.Faults.Add(Any([Uploads, Uploads, Downloads, Lists, States, Hosts.CodeProjects]), Mishap, times: dice.Next(1, 6));
                Sync.Synchronise();
                World.Step(dice.Next(12));
                break;
            case ( < 74, _):
                Server.Switches.NoNetwork = false;
                Switch(Any(Devices), user);
                if (dice.Next(3) == 0)
                    RunTwiceSlowly();
                break;
            case ( < 78, _):
                Server.Switches.NoNetwork = false;
                Become(user = Any(Users));
                break;
            case ( < 81, _):
                LetSisterBegin();
                break;
            default:
                Sync.Synchronise();
                World.Step(dice.Next(12));
                break;
        }
    }

    private static string ProgramOf(int lesson)
    {
        var folder = PathUtility.DefaultActivityZIBFolderPath(DataStorage.GetActivity(lesson)!);
        return Path.Combine(Directory.CreateDirectory(folder).FullName, PersistenceUtil.ProgramJsonFileName);
    }

    private void LetSisterBegin()
    {
        Server.Switches.NoNetwork = dice.Next(2) == 0;
        if (Server.Switches.NoNetwork)
            Switch(device, user: null);
        else
            Await(Id.Logout());

        Assert.True(Sync.StartOver());
        Array.ForEach(Lessons, lesson => File.WriteAllText(ProgramOf(lesson), "their sister's"));
        Server.Switches.NoNetwork = false;
        Become(user = Any(Users));
    }

    /// <summary>The second run's list of the cloud is older than what the first one's transfers have led to.</summary>
    private void RunTwiceSlowly()
    {
        Server.Faults.Add(Hosts.CodeProjects, Late, times: 5);
        for (var second = 0; second < 8; second++)
        {
            Sync.Synchronise();
            Skip(TimeSpan.FromSeconds(1));
        }
    }

    private void OpenOrClose(int id)
    {
        if (ZIBHub.Instance.CurrentProjectPath is null)
            Assert.True(ZIBHub.Instance.OpenProjectDirect(Activity, PathOf(id)));
        else
            ZIBHub.Instance.CloseZIBProject();
        World.StepSeconds(1);
    }

    private void Switch(string other, string? user)
    {
        SwitchTo(device = other, user);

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
        Switch("device", user);
    }

    private void CheckWhenQuiet(string name)
    {
        var seen = new List<Dictionary<int, string>>();
        for (var quietTurns = 0; quietTurns < Devices.Length;)
        {
            Assert.True(seen.Count < 12, "The devices never come to rest.");
            SwitchTo(device = Devices[seen.Count % 2], name);
            var before = Projects.ConvertAll(IdOf);
            Run();
            foreach (var lesson in completed[name].Where(lesson => builtInLessons.ContainsKey((device, name, lesson))))
                Assert.Equal((true, builtInLessons[(device, name, lesson)]), (Prefs.GetTutorialComplete(DataStorage.GetActivity(lesson)!), File.ReadAllText(ProgramOf(lesson))));
            var isQuiet = Calls(Hosts.CodeProjects).Count == 1 && before.SequenceEqual(Projects.Select(IdOf));
            quietTurns = isQuiet ? quietTurns + 1 : 0;
            seen.Add(Visible.ToDictionary(IdOf, NoteOf));
        }

        var final = seen[^1];
        Assert.Equal(final, seen[^2]);
        Assert.DoesNotContain(InCloud, project => owners.GetValueOrDefault(int.Parse(project.ID), name) != name);
        Assert.Equal(completed[name].Order(), Lessons.Where(id => Prefs.GetActivityCompleted(DataStorage.GetActivity(id)!)));
        CheckForDoubles(final);
        foreach (var id in owners.Keys.Where(id => owners[id] == name))
        {
            Assert.Equal(!deleted.Contains(id), final.TryGetValue(id, out var note));
            Assert.All(notes[id], made => Assert.Contains(final.Values.Concat(thrownAway), one => one.StartsWith(made, StringComparison.Ordinal)));
        }
    }

    /// <summary>Only an upload that arrives late may lie in the cloud twice. And what nobody has made or taken is work that had to part from the rest.</summary>
    private void CheckForDoubles(Dictionary<int, string> final)
    {
        Assert.DoesNotContain(InCloud.CountBy(project => project.ID), one => one.Value > 1 && !lateUploads.Exists(upload => upload.Contains($"\"{one.Key}\"")));
        foreach (var (id, note) in final.Where(one => !owners.ContainsKey(one.Key)))
            Assert.DoesNotContain(final, other => other.Key != id && !received.Contains(other.Key) && other.Value.StartsWith(note, StringComparison.Ordinal));
    }
}
