/*
 * Builds the projects view and its create button on the page, then adds a UIFreeplayPanel that
 * refers to both.
 */
namespace Halix;

public static class FreeplayPanelBuilder
{
    /// <param name="page">As large as the screen.</param>
    public static UIFreeplayPanel Build(RectTransform page)
    {
        var projects = ProjectsViewBuilder.BuildFreePlay(page, out var createButton);
        return page.With<UIFreeplayPanel>(panel => (panel.FreeplayRootObject, panel.ProjectsView, panel.CreateButton) = (projects.Object, projects, createButton));
    }
}
