using System.Numerics;
using Desktop;
using Engine.Input;
using Engine.Objects;
using Engine.Sound.Devices;
using Halix;
using Kivo;
using Kivo.Core.Promises;
using Pivra.Services.Sync;
using Programming;
using StandIns.Services.Browser;

namespace Pivra.Tests.Journeys;

/// <summary>Ada, who makes, changes and throws away projects of her own, with the pointer.</summary>
public sealed class Owner(HeadlessApp whole)
{
    private static readonly Vector2 FreeGround = new(1000, 640);

    private static SynchronisationController Sync => SynchronisationController.Instance;

    private World World => whole.World;

    private List<UIProjectActivityButton> Tiles => World.FindComponents<UIProjectActivityButton>();

    /// <summary>From the start, or from wherever in the lobby, to the grid with the model's projects.</summary>
    public void ShowProjectsOf(ModelType model)
    {
        whole.ToLobby();
        Settle();
        if (World.FindComponent<ProjectsView>() is not null && LobbyRoot.Instance.SelectedModelButton?.Model == model)
            return;

        for (var steps = 0; steps < 3 && LobbyScene.IsMenuOpen; steps++)
            Tap("Lobby back button/Back");
        LobbyRoot.Instance.GetModelButton(model)!.OnClick();
        whole.Until(() => LobbyScene.IsMenuOpen);
        Settle();
        if (model == ModelType.CreativeCanvas)
            return;

        UIManager.Instance.Get<UICardboardPanel>()!.ThemeClicked(DataStorage.ModelList!.GetThemes(model)!.FreePlayTheme!, immediately: true);
        Settle();
    }

    /// <returns>Whether it has come onto the canvas.</returns>
    public bool MakeProject(string? template = null)
    {
        if (template is not null)
            Tap("Templates/" + template);
        World.Tap(template is null ? "NewProject" : "Templates/" + template);
        return AwaitOpening();
    }

    /// <inheritdoc cref="MakeProject"/>
    public bool Open(string folder)
    {
        if (Tiles.Find(tile => IsOf(tile, folder)) is null)
            return false;

        var tile = TileOf(folder);
        if (tile.RecievedButton.Object.ActiveSelf)
        {
            World.Tap(tile.RecievedButton);
            World.StepSeconds(2);
        }

        World.Tap(tile.ActivityButton);
        return AwaitOpening();
    }

    /// <inheritdoc cref="MakeProject"/>
    public bool Duplicate(string folder)
    {
        Edit(folder);
        World.Tap("EditLayer/Duplicate");
        return AwaitOpening();
    }

    public void Delete(string folder)
    {
        Edit(folder);
        Tap("EditLayer/Delete");
        World.StepSeconds(1);
        Tap("EditLayer/Delete");
    }

    public void Rename(string folder, string name)
    {
        World.Tap(TileOf(folder).NameTag);
        Settle();
        World.Strike(KeyCode.A, KeyCode.LeftControl);
        World.Type(name);
        World.Strike(KeyCode.Enter);
    }

    public void Edit(string folder)
    {
        World.Tap(TileOf(folder).EditButton);
        Settle();
    }

    /// <summary>Brings it into view.</summary>
    public UIProjectActivityButton TileOf(string folder)
    {
        var tile = Tiles.Single(tile => IsOf(tile, folder));
        World.FindComponent<ProjectsView>()!.CenterOnProject(tile.ProjectFolder, immediate: true);
        World.Step(3);
        return tile;
    }

    /// <summary>Drags the open tab's first block onto the canvas.</summary>
    public void AddBlock()
    {
        var entry = World.PointOn(World.FindComponents<BlockPaletteView>().First(view => view.Object.Name.StartsWith("PaletteBlock", StringComparison.Ordinal)));
        World.Drag(entry, entry + new Vector2(0, 200), FreeGround);
        World.StepSeconds(1);
    }

    public void MakeOwnBlock()
    {
        AddBlock();
        Tap("Tabs/ModelBlock");
        Tap("NewCompositeBlockButton(Clone)");
        World.Drag(FreeGround, World.PointOn("CompositeBlockDropZone/Border"));
        World.StepSeconds(1);
    }

    public void Record()
    {
        World.Sound.Microphone.Device = new FedMicrophone { Signal = time => 0.2 * Math.Sin(3000 * time) };
        foreach (var name in (string[])["Tabs/UserSounds", "NewSoundBlockButton(Clone)", "Controls/Record", "Controls/Stop", "Close"])
            Tap(name);
    }

    public void LogIn(string name)
    {
        var login = KivoRoot.Instance!.kivoidService.Login(adult: true);
        var page = Assert.IsType<LoginPage>(whole.Services.Tab.Page);
        page.Choose(page.Accounts.Single(account => account.Name == name));
        whole.Until(() => login.IsDone);
        AwaitSync();
    }

    /// <summary>Logs in again if the session has been lost.</summary>
    public void Synchronise()
    {
        AwaitSync();
        if (!KivoRoot.Instance!.kivoidService.IsAuthenticated)
            LogIn("Ada");
        Sync.Synchronise();
        AwaitSync();
    }

    /// <returns>Whether the app says that it has been taken.</returns>
    public bool TakeFromFriend()
    {
        bool? isTaken = null;
        var offer = Await(KivoRoot.Instance!.pivraService.GetProjectsSharedWithMe())!.data!.First(offer => !Sync.PivraSharingIgnoreListSynchroniser.GetIgnoreList().Contains(offer.ID));
        Sync.PivraProjectSharingController.DownloadSharedProject(offer, reply => isTaken = reply.Successful);
        whole.Until(() => isTaken is not null);
        AwaitSync();
        return isTaken!.Value;
    }

    public T Await<T>(Promise<T> promise)
    {
        whole.Until(() => promise.IsDone);
        return promise.GetResult();
    }

    public void Tap(string name)
    {
        World.Tap(name);
        World.StepSeconds(0.6);
        Settle();
    }

    private void AwaitSync()
    {
        whole.Until(() => !Sync.IsBusy);
        World.Step(5);
    }

    /// <summary>What fails leads back to the grid.</summary>
    private bool AwaitOpening()
    {
        Settle(unless: () => whole.IsAt(EScene.CodeCanvas) && ZIBHub.ProjectHandle is not null);
        if (!whole.IsAt(EScene.CodeCanvas))
            return false;
        if (ZIBHub.ProjectHandle is not null)
            return true;

        Tap("Notice/Back");
        return false;
    }

    /// <summary>The input may be on for a frame between two shows.</summary>
    private void Settle(Func<bool>? unless = null)
    {
        var calm = 0;
        whole.Until(() => unless?.Invoke() == true || (calm = UIManager.Instance.InputEnabled && !SceneChanger.Instance.ChangeInProgress ? calm + 1 : 0) > 35);
    }

    private static bool IsOf(UIProjectActivityButton tile, string folder) => Path.GetFullPath(tile.ProjectFolder.FolderPath) == Path.GetFullPath(folder);
}
