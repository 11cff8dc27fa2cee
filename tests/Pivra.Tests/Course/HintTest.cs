using Engine.Geometry;
using Halix;
using Modules.SnapSystem;
using Newtonsoft.Json.Linq;
using Programming;
using StandIns.Hubs.Devices;
using Utilities;

namespace Pivra.Tests.Course;

/// <summary>Base of tests that run the finished programs of hints on the simulated hub, with what the sensor sees where the model has it.</summary>
public abstract class HintTest : WholeAppTest
{
    /// <summary>The types of the blocks on the canvas that have run since it was loaded.</summary>
    protected List<string> Ran { get; } = [];

    protected static bool IsRunning => ZIBHub.ProjectHandle!.CurrentUnrest != Unrest.None;

    protected static IEnumerable<Hint> Programs(ActivityData activity) => activity.Hints!.Where(hint => hint.ProgramPath.Length > 0);

    protected ActivityData OpenUnguided(int id)
    {
        Whole.ToLobby();
        Prefs.SetTutorialComplete(DataStorage.GetActivity(id)!, true);
        var activity = Whole.Open(id);
        ExecutionEngine.Instance.InstructionExecutionHook += (_, block, isStarting, _, _) =>
        {
            if (isStarting && TypeOf(block) is { } type)
                Ran.Add(type);
        };
        return activity;
    }

    /// <returns>The types of its instructions.</returns>
    protected List<string> Load(ActivityData activity, Hint hint)
    {
        var canvas = JObject.Parse(File.ReadAllText(Path.Combine(PathUtility.DefaultActivityZIBFolderPath(activity), hint.ProgramPath)))["mainCanvas"]!;
        CanvasHandler.Instance.LoadMainCanvas(canvas.ToString());
        World.StepSeconds(0.2);
        Ran.Clear();
        return [.. canvas.SelectTokens("$..instructions[*].operation").Select(type => (string)type!).Distinct()];
    }

    private protected Floor AddFloor(params (SensedColor Color, Rect Place)[] papers) =>
        World.CreateObject("Floor").AddComponent<Floor>(made => (made.Hub, made.Papers) = (Whole.Hub.State, papers));

    private protected ParcelTable AddTable() => World.CreateObject("Table").AddComponent<ParcelTable>(made => made.Hub = Whole.Hub.State);

    private static string? TypeOf(string block) =>
        (SnapSystemFacade.RealSnapBlockWorld.GetBlocksSatisfying(other => other.Name() == block).FirstOrDefault() as IBlock)?.Definition.TypeName;
}
