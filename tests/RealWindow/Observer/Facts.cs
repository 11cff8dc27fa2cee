using System.Globalization;
using System.Numerics;
using Desktop;
using Engine.Input;
using Engine.Input.Events;
using Engine.Movies;
using Engine.Objects;
using Engine.Sound;
using Engine.Ui;
using Engine.Ui.Controls;
using Engine.Windows;
using Halix;
using StandIns.Hubs;

namespace Observer;

/// <summary>All that can be asked of the program. Points are "x y", in pixels from the upper left of the window.</summary>
internal sealed class Facts(WorldWindow window, FrameLog frames)
{
    private readonly List<EScene> scenes = [];

    public static bool IsBetweenScenes => SceneChanger.Instance is not { IsChanging: false, ChangeInProgress: false, Current.SceneType: EScene.Lobby or EScene.CodeCanvas };

    /// <summary>The bytes that answering has allocated.</summary>
    public long OwnGarbage { get; set; }

    private World App => window.Panes[0].World;

    private Pane Side => window.Panes.Last(pane => pane.IsAtSide);

    /// <summary>The program keeps it to itself, but the button on its table knows it.</summary>
    private SimulatedHub Hub => field ??= Side.World.FindComponents<Component>()
        .Where(part => part.GetType().Name == "HubButton")
        .Select(button => (SimulatedHub)button.GetType().GetProperty("Hub")!.GetValue(button)!)
        .SingleOrDefault() ?? throw new InvalidOperationException("The hub isn't there yet.");

    public void FollowScenes()
    {
        if (SceneChanger.Instance?.Current?.SceneType is { } scene && (scenes.Count == 0 || scenes[^1] != scene))
            scenes.Add(scene);
    }

    /// <returns>Where there is no answer yet, the reason.</returns>
    public string Tell(string question)
    {
        var words = question.Split(' ', 2);
        try
        {
            return Tell(words[0], words.ElementAtOrDefault(1) ?? "");
        }
        catch (InvalidOperationException why)
        {
            return why.Message;
        }
    }

    private static string Said(bool isSo) => isSo ? Wire.Yes : Wire.No;

    private static string Said(Pane pane, Vector2 point) =>
        string.Create(CultureInfo.InvariantCulture, $"{pane.Area.X + (int)MathF.Round(point.X)} {(int)MathF.Round(pane.Area.Height - 1 - point.Y)}");

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static ActivityData Activity(string id) => DataStorage.GetActivity(Number(id)) ?? throw new InvalidOperationException($"The catalogue has no activity {id}.");

    private string Tell(string fact, string about) => fact switch
    {
        "clock" => $"{(long)(App.Clock.Time * 1000)}",
        "scene" => IsBetweenScenes ? "changing" : $"{scenes[^1]}",
        "scenes" => string.Join(' ', scenes),
        "point" => Said(window.Panes[0], Answering(App.PointOn(about))),
        "block" => Said(window.Panes[0], App.PointOn(Block(about))),
        "point-beside-hub" => Said(Side, Side.World.PointOn(about)),
        "model" => PointOn(Enum.Parse<ModelType>(about)),
        "lobby" => LobbyCameraController.Instance switch { { IsDragEnabled: true } => "free", { IsClickEnabled: true } => "taps only", _ => "covered" },
        "news" => Said(UIManager.Instance?.Get<WhatsNewPanel>() is { IsVisible: true } or { IsAnimating: true }),
        "station" => $"{StateManager.Instance?.CurrentFlowState}",
        "film" => App.FindComponent<MoviePlayer>() switch { null => "none", var player => player.Object.GetComponent<AudioSource>() is null ? "coming" : "plays" },
        "page" => App.FindComponent<BuildingInstructionsController>()?.Slider is { } pages ? $"{(int)pages.Value + 1} of {(int)pages.MaxValue + 1}" : "There are no instructions.",
        "glove" => Glove(),
        "taught" => Said(Prefs.GetTutorialComplete(Activity(about))),
        "completed" => Said(Prefs.GetActivityCompleted(Activity(about))),
        "hub" => Hub.IsConnected ? "connected" : Hub.IsOn ? "on" : "off",
        "hub-name" => Hub.State.Name,
        "plugged" => $"{Hub.FindPlugged(Enum.Parse<Socket>(about))}",
        "angle" => ((int)Hub.State.Motors[Enum.Parse<Socket>(about)].Angle).ToString(CultureInfo.InvariantCulture),
        "heap" => $"{GC.GetGCMemoryInfo().HeapSizeBytes - GC.GetGCMemoryInfo().FragmentedBytes} {GC.GetGCMemoryInfo().TotalCommittedBytes}",
        "garbage" => $"{OwnGarbage} {GC.GetTotalAllocatedBytes()}",
        "keep-frames" => KeepFrames(),
        "frames" => string.Join(Wire.Separator, frames.End()),
        "controls" => string.Join(Wire.Separator, Controls()),
        _ => throw new ArgumentException($"There is no fact \"{fact}\": see {nameof(Facts)}."),
    };

    /// <summary>On the canvas or in the palette. A block's object is named by its type, which may hold slashes, and perhaps "#" and a number.</summary>
    private Transform Block(string name) => App.FindComponents<Transform>().Find(place => place.Object.Name.StartsWith(name, StringComparison.Ordinal) && place.Object.Name.Split('#')[0] == name)
        ?? throw new InvalidOperationException($"There is no block \"{name}\".");

    /// <summary>While the input is off, a pointer still meets the buttons.</summary>
    private Vector2 Answering(Vector2 point)
    {
        var hits = new List<Hit>();
        App.Views.FindHits(point, hits);
        return hits[0].Object.GetComponentInParent<Selectable>() is { } control && !control.IsInteractable()
            ? throw new InvalidOperationException($"'{control.Object.Path}' doesn't answer now.")
            : point;
    }

    private string KeepFrames()
    {
        frames.Begin();
        return Wire.Yes;
    }

    /// <summary>Also when that is beside the window.</summary>
    private string PointOn(ModelType model) => LobbyCameraController.Instance is { IsClickEnabled: true } eye && LobbyRoot.Instance.GetModelButton(model) is { } button
        ? Said(window.Panes[0], eye.LobbyCamera.WorldToScreen(button.ClickPosition).AsVector2())
        : "The lobby takes no taps.";

    /// <summary>One point for a tap, two for a drag.</summary>
    private string Glove() => HandFollower.Gesture.Shown() switch
    {
        { To: { } to, From: var from } => $"{Said(window.Panes[0], from)} {Said(window.Panes[0], to)}",
        { From: var at } => Said(window.Panes[0], at),
        null => "The glove shows nothing.",
    };

    /// <summary>The paths of all that a pointer can meet, for the report of a journey that is stuck.</summary>
    private IEnumerable<string> Controls() => App.FindComponents<Component>()
        .Where(part => part is IPointerClickHandler or IPointerDownHandler && CanBeTouched(part))
        .Select(part => part.Object.Path)
        .Distinct();

    private bool CanBeTouched(Component part)
    {
        try
        {
            Answering(App.PointOn(part));
            return true;
        }
        catch (InvalidOperationException)
        {
            return false;
        }
    }
}
