using System.Collections;
using Pivra.Services.Sync;
using static Halix.AssetBundleUtility;

namespace Halix;

/// <summary>Offers all icons for a project, and stores the one that is tapped.</summary>
public sealed class FreeplayIconController : Component
{
    public Action? onIconChanged;

    /// <summary>Follows <see cref="onIconChanged"/> when the project had that icon already.</summary>
    public Action? onSameIconSelected;

    private UIProjectIconButton[] _iconButtons = [];
    private SorelProjectFolder? projectFolder;

    /// <summary>Makes a button below what it is given.</summary>
    [Authored]
    public Func<Component, UIProjectIconButton> ButtonTemplate { get; set; } = null!;

    [Authored]
    public ToggleGroup ToggleGroup { get; set; } = null!;

    /// <summary>The buttons are built the first time.</summary>
    public void Setup(SorelProjectFolder project)
    {
        SetSelected(project);
        if (_iconButtons.Length == 0)
            StartRoutine(DoBuild());
    }

    public void SetSelected(SorelProjectFolder project)
    {
        projectFolder = project;
        ToggleGroup.AllowsNone = true;
        foreach (var button in _iconButtons)
            button.SetSelected(IsProjectsIcon(button.ImageKey));
        ToggleGroup.AllowsNone = false;
    }

    private bool IsProjectsIcon(string? key) =>
        string.Equals(FreePlayUtility.IconNameOf(projectFolder?.PivraProjectMetaData?.icon ?? ""), key, StringComparison.OrdinalIgnoreCase);

    private IEnumerator DoBuild()
    {
        var load = AssetBundleManager.Instance.LoadAllAssetsAsync(FreeplayIconsBundleName, typeof(Sprite));
        yield return load;
        AssetBundleManager.Instance.UnloadAssetBundle(FreeplayIconsBundleName, force: false);
        _iconButtons = Array.ConvertAll(load.GetAllAssets<Sprite>() ?? [], MakeButton);
        SetSelected(projectFolder!);
    }

    private UIProjectIconButton MakeButton(Sprite icon)
    {
        var button = World.Make(() => ButtonTemplate(this)).Named(icon.Name);
        button.onToggleValueChanged += OnIconButtonToggled;
        button.IconToggle.Group = ToggleGroup;
        button.Setup(icon);
        return button;
    }

    private void OnIconButtonToggled(bool value, string imageKey)
    {
        if (projectFolder?.DoesFolderStillExist() != true)
            return;

        var isSame = false;
        if (!projectFolder.TryChange(Choose))
            SetSelected(projectFolder);
        onIconChanged?.Invoke();
        if (isSame)
            onSameIconSelected?.Invoke();

        void Choose()
        {
            isSame = IsProjectsIcon(imageKey);
            projectFolder.PivraProjectMetaData?.Update(PivraProjectMetaData.SameId, newAuthor: null, isSame ? null : imageKey, autoUpdateDateTime: true);
        }
    }
}
