using Modules.Common.Mvp;
using Pivra;

namespace Programming;

/// <summary>Makes one of the component's own views from its template, in the component's scene.</summary>
internal class TemplateViewFactory<TView>(string templatePath) : IViewFactory<TView>
    where TView : class, IView
{
    public TView Create()
    {
        var world = App.World;
        var template = world.Resources.LoadFirst<Template>(templatePath)
            ?? throw new InvalidOperationException($"There is no template \"{templatePath}\": list it in {nameof(CodingBlueprints)}.");
        var made = world.Instantiate(template);
        if (world.Scenes.Find(ProgrammingScene.Name) is { } scene)
            world.Scenes.Move(made, scene);
        return made.GetComponent<TView>()!;
    }
}
