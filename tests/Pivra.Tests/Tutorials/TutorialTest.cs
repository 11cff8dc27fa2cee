using Coding.Tests.Framework.Logging;
using Desktop;
using Engine.Sound.Devices;
using Halix;
using Kivo.Logger;
using Modules.Common.Json;
using Programming;
using Tutorial;

namespace Pivra.Tests.Tutorials;

/// <summary>Base of tests that play a tutorial of their own in the first activity, on an empty canvas and with a hub.</summary>
public abstract class TutorialTest : WholeAppTest
{
    protected const int FirstActivity = 111;

    private readonly RecordingAppender log = new();

    protected ActivityData Activity { get; private set; } = null!;

    protected TutorialController Controller => World.FindComponent<TutorialController>()!;

    /// <summary>Each strip with the types of its blocks, lanes in brackets, and "Own" for a block that the child has made.</summary>
    protected static string Program => string.Join(" | ", CanvasHandler.Instance.CurrentProgrammingCanvasView.GetSequences().Select(Words).Order(StringComparer.Ordinal));

    protected IEnumerable<string> Skipped => log.Records.Select(record => record.Text).Where(text => text.Contains("is skipped", StringComparison.Ordinal));

    protected void Begin(params TutorialAction[] actions)
    {
        Prepare(actions);
        Whole.Open(FirstActivity);
    }

    /// <summary>The actions go through their stored form.</summary>
    protected void Prepare(params TutorialAction[] actions)
    {
        Whole.ToLobby();
        LogManager.AddAppender(log);
        Activity = DataStorage.GetActivity(FirstActivity)!;
        var text = PivraJsonParser.Parser.SerializeToJson(new Halix.Tutorial { Actions = actions });
        Change(nameof(Activity.Tutorial), PivraJsonParser.Parser.DeserializeJson<Halix.Tutorial>(text));
    }

    protected void Change(string property, object? value) => typeof(ActivityData).GetProperty(property)!.SetValue(Activity, value);

    protected void PlugInMicrophone() => World.Sound.Microphone.Device = new FedMicrophone { Signal = time => 0.2 * Math.Sin(3000 * time) };

    protected HandFollower Child(bool misbehaves = false) => new(Whole) { Beforehand = misbehaves ? new Rascal(Whole).Misbehave : null };

    /// <summary>The child has the activity's palette, and may move every block and the canvas.</summary>
    protected static void AssertScreenIsGivenBack()
    {
        Assert.Equal(FlowState.Activity, StateManager.Instance.CurrentFlowState);
        Assert.NotNull(TutorialUtility.FindBlockRectTransformInPalette("Start"));
        Assert.NotNull(TutorialUtility.FindBlockRectTransformInPalette("/GettingStarted/Back"));
        Assert.All(TutorialUtility.BlocksOnCanvas, block => Assert.True(block.DragEnabled && !ZIBInterface.Instance!.IsBlockExcludedFromSnapping(block)));
        Assert.Equal((false, false, true), (CameraManager.Instance.LockPan, CameraManager.Instance.LockZoom, ExecutionEngine.AllowExecuteOnSingleTap));
        Assert.False(UIManager.Instance.Get<TutorialPanel>()!.PaletteBlocker.IsActiveAndEnabled);
    }

    private static string Words(IInstructionBlock? block)
    {
        if (block is null)
            return "";

        var name = block.Definition is ICompositeBlockDefinition && !ModelUtil.TypeNameIsLibraryBlock(block.Definition.TypeName) ? "Own" : block.Definition.TypeName;
        var lanes = string.Concat((block.Inners ?? []).Select(first => $"[{Words(first)}]"));
        return $"{name}{lanes} {Words(block.NextInstruction)}".TrimEnd();
    }
}
