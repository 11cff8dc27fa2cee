using Pivra;

namespace Programming;

internal static class CodingBlueprints
{
    public static Blueprints List() => new()
    {
        Scenes =
        {
            [ProgrammingScene.Name] = ProgrammingScene.Build,
        },
        Templates =
        {
            [BigLibCategoryIndicatorViewFactory.TemplatePath] = BigLibCategoryIndicatorTemplate.Build,
            [GlobalBackButtonViewFactory.TemplatePath] = GlobalBackButtonTemplate.Build,
        },
        Assets =
        {
            ["Programming/Fonts/Roboto-Bold"] = Font.Named("Roboto-Bold"),
        },
    };
}
