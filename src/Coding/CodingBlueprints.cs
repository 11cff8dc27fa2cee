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
            [WidgetPanelTemplate.WidgetsPath] = WidgetPanelTemplate.BuildWidgets,
            [PlayCanvasWidgetRepository.ButtonPath] = PlayCanvasTemplate.BuildButton,
            [PlayCanvasWidgetRepository.SliderPath] = PlayCanvasTemplate.BuildSlider,
            [PlayCanvasWidgetRepository.AnalogMeterPath] = PlayCanvasTemplate.BuildAnalogMeter,
            [PlayCanvasWidgetRepository.DigitalMeterPath] = PlayCanvasTemplate.BuildDigitalMeter,
            [PlayCanvasWidgetRepository.TwoButtonsPath] = PlayCanvasTemplate.BuildTwoButtons,
            [PlayCanvasWidgetRepository.ThreeButtonsPath] = PlayCanvasTemplate.BuildThreeButtons,
            [PlayCanvasWidgetRepository.BackgroundPath] = PlayCanvasTemplate.BuildBackground,
            [CompositeBlockEditorViewFactory.TemplatePath] = CompositeBlockEditorTemplate.Build,
        },
        Assets =
        {
            ["Programming/Fonts/Roboto-Bold"] = Font.Named("Roboto-Bold"),
        },
    };
}
