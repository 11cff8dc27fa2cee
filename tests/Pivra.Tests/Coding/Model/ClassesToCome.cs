namespace Pivra.Tests.Coding.Model;

/// <summary>The block types whose classes aren't written yet. Whoever writes one takes its name out.</summary>
internal static class ClassesToCome
{
    private const string Text = """
        ShowJoystick HideJoystick JoystickSpeed JoystickSteering ShowSlider HideSlider SliderInput ShowButton HideButton
        ButtonInput ShowCounter HideCounter CounterInput PlayCanvasShow PlayCanvasHide PlayWidgetShow PlayWidgetHide
        PlayCanvasVariableStore PlayCanvasDualVariableStore PlayCanvasVariableFetch PlayCanvasArrayVariableFetch
        """;

    public static IEnumerable<string> TypeNames => Text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
