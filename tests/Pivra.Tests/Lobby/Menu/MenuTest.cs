using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Halix;

namespace Pivra.Tests.Lobby.Menu;

/// <summary>Base of tests that start in the lobby of a child who has been there before.</summary>
public abstract class MenuTest : WholeAppTest
{
    protected const string Back = "Lobby back button/Back";

    protected MenuTest(PlatformIdentity? platform = null)
        : base(platform)
    {
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
    }

    protected static UICardboardPanel Menu => UIManager.Instance.Get<UICardboardPanel>()!;

    /// <summary>Those of the cat.</summary>
    protected static ActivityTheme[] Themes => DataStorage.ModelList!.GetThemes(ModelType.Cat)!.Themes;

    protected static ActivityTheme FreePlay => DataStorage.ModelList!.GetThemes(ModelType.Cat)!.FreePlayTheme!;

    protected static void Complete(params int[] activities) => Array.ForEach(activities, id => DataStorage.GetActivity(id)!.SetCompleted(true));

    protected void ToLobby()
    {
        Whole.ToLobby();
        Settle();
    }

    protected void Open(ModelType model, Action? eachFrame = null)
    {
        LobbyRoot.Instance.GetModelButton(model)!.OnClick();
        Settle(eachFrame);
    }

    protected void Tap(params string[] names)
    {
        foreach (var name in names)
        {
            World.Tap(name);
            Settle();
        }
    }

    /// <summary>Until the input has been on for a while: it may be on for a frame between two shows.</summary>
    protected void Settle(Action? eachFrame = null)
    {
        var calm = 0;
        Whole.Until(() =>
        {
            eachFrame?.Invoke();
            return (calm = UIManager.Instance.InputEnabled ? calm + 1 : 0) > 50;
        });
    }

    protected bool IsShown(string name) => World.FindComponents<Transform>().Exists(place => place.Object.Name == name);

    protected T Find<T>(string name) where T : Component => World.FindComponents<T>().Single(found => found.Object.Name == name);
}
