using Cardboard;

namespace Halix;

/// <summary>A button for every activity, for as long as there is no model menu.</summary>
internal static class PlainActivityList
{
    public static void Build(World world)
    {
        var canvas = world.PanelCanvas("Activities", CanvasOrder.Panels);
        var list = canvas.Board("List").Left(left: Sizes.Gap, width: 320).Column(Sizes.Tight, Sizes.OnBoard).HugHeight();
        foreach (var activity in DataStorage.ModelList!.Models.SelectMany(model => model.ThemeList.AllThemes).SelectMany(theme => theme.ActivityDatas))
            list.ShellButton(activity.ReferenceName, sign: null).Captioned(activity.ReferenceName).OnClick(() => Open(activity));
    }

    private static void Open(ActivityData activity)
    {
        PersistenceManager.SetPersistenceState(EScene.Loading, new LoadingSceneInfo(activity.Id, ELoadingPanelType.CardboardActivity));
        PersistenceManager.SetPersistenceState(EScene.CodeCanvas, new CodeCanvasSceneInfo(ZIBHub.Instance.GetTemplateFolderPath(activity), activity));
        SceneChanger.Instance.ChangeScene(EScene.CodeCanvas);
    }
}
