/*
 * Gives lobby tests their handles on camera, menu and models, and the steps that most of them
 * share. The handles read static instances, so the lobby must have been reached before they are
 * used, by Visit or by Whole.ToLobby. OpenMenuOf and CloseMenu go through real clicks and taps and
 * return once the panel has changed and some time has passed.
 */
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Halix;

namespace Pivra.Tests.Lobby;

/// <summary>Base of tests that use the lobby of the whole app as a child does.</summary>
public abstract class LobbyTest : WholeAppTest
{
    protected static LobbyCameraController Eye => LobbyCameraController.Instance;

    protected static UICardboardPanel ModelMenu => UIManager.Instance.Get<UICardboardPanel>()!;

    /// <summary>
    /// Null while no model is selected.
    /// </summary>
    protected static ModelType? Chosen => LobbyRoot.Instance.SelectedModelButton?.Model;

    protected static Vector3 EyePosition => Eye.LobbyCamera.Transform.Position;

    protected static (bool Taps, bool Drags) Input => (Eye.IsClickEnabled, Eye.IsDragEnabled);

    protected static ModelButton ButtonOf(ModelType model) => LobbyRoot.Instance.GetModelButton(model)!;

    /// <param name="height">Over its feet, in world units.</param>
    protected static Vector2 PointOn(ModelType model, float height = 1.5f) =>
        Eye.LobbyCamera.WorldToScreen(ButtonOf(model).Transform.Position + new Vector3(0, height, 0)).AsVector2();

    /// <summary>Neither the onboarding nor the news will come.</summary>
    protected static void SkipIntroductions()
    {
        Prefs.SetIsFirstTimeOpen(false);
        Prefs.SetWhatsNewShown();
    }

    protected void Visit(ModelType before = ModelType.Halixo)
    {
        // The preferences have to be set before the lobby opens.
        SkipIntroductions();
        Whole.ToLobby();
        Eye.SetCameraPosition(ButtonOf(before).Transform.Position);
    }

    protected void OpenMenuOf(ModelType model)
    {
        // This is a click on the screen, so the model must be in view and nothing may cover it.
        World.Click(PointOn(model));
        Whole.Until(() => ModelMenu.IsVisible);
        World.StepSeconds(2);
    }

    protected void CloseMenu()
    {
        World.Tap(World.FindComponent<LobbyBackButton>()!);
        Whole.Until(() => !ModelMenu.IsVisible);
        World.StepSeconds(1);
    }

    /// <summary>
    /// This changes the screen alone. Tests that measure positions step the world before they do.
    /// </summary>
    protected void Resize(int width, int height) => World.Screen = new Screen(width, height, 96);
}
