using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Programming;
using Programming.Persistence;
using static Programming.AdornerViewFactory;

namespace Tool.Screens;

/// <summary>The editors of values, each open at a block.</summary>
internal static class EditorScreens
{
    private static readonly Vector2 High = new(0, 0.17f);
    private static readonly Vector2 Low = new(0.1f, -0.15f);

    public static IEnumerable<ListedScreen> All =>
    [
        new("editor-pad", stage => Open(stage, "WaitForTime", "seconds")),
        new("editor-pad-too-much", stage => Type(Open(stage, "TachoMotorSpeed", "speed"), "150")),
        new("editor-speed", stage => Open(stage, "TachoMotorSpeed", "speed", value: -60)),
        new("editor-volume", stage => Open(stage, "BlockSoundVolume", "volume", at: Low)),
        new("editor-steering", stage => Open(stage, "SynchroTachoMotorSpeedSteering", "steering", value: 45)),
        new("editor-percent", stage => Open(stage, "SetBlockColor", "green")),
        new("editor-dial", stage => Open(stage, "TachoMotorSpeedDegrees", "degrees", value: 855)),
        new("editor-dial-beside", stage => Open(stage, "TachoMotorSpeedDegrees", "degrees", value: -90, at: Low)),
        new("editor-truth", stage => Open(stage, "WaitForTrue")),
        new("editor-color", stage => Open(stage, "DrivebaseSetLEDColor", "hubColor")),
        new("editor-port", stage => Open(stage, "TachoMotorSpeed", "motor")),
        new("editor-one-choice", stage => Open(stage, "SetHubLightIndexColorAddressablePort", "hub")),
        new("editor-mounting", stage => Open(stage, "DrivebaseTiltConfigureOrientation", "mounting")),
        new("editor-function", stage => Open(stage, "AdvancedMath", "function")),
        new("editor-hexadecimal", stage => Open(stage, "SendIRMessage", "infraredCommand", at: Low)),
        new("editor-kind-and-color", ShowKindAndColor),
    ];

    private static World OpenCanvas(Stage stage)
    {
        stage.Whole.OpenCreative(stage.Whole.AddProject());
        stage.World.StepSeconds(1);
        return stage.World;
    }

    /// <param name="parameterName">None for the first.</param>
    /// <param name="at">Where its value lies, in shares of the screen from the middle.</param>
    private static World Open(Stage stage, string typeName, string? parameterName = null, float? value = null, Vector2? at = null)
    {
        var world = OpenCanvas(stage);
        var block = BlockModelFactory.CreateBlock(typeName);
        var parameter = block.Parameters.First(each => parameterName is null || each.ParameterDefinition.Name == parameterName);
        if (value is not null)
            parameter.DefaultValueProvider.SetValue(value);

        ProjectDeserializer.InstanceForVisibleCanvas.CreateAndPlaceStrip(block, Vector2.Zero, CanvasHandler.Instance.CurrentProgrammingCanvasView);
        ValueFlavourManager.Instance.Updater.MarkAllAsDirty();
        ValueFlavourManager.Instance.UpdateFlavours();
        world.Step();

        var literal = world.FindComponents<LiteralInput>().Single(each => each.Parameter == parameter);
        CameraManager.Instance.CameraWorldPosition = literal.Transform.Position - new Vector3((at ?? High) * CameraManager.Instance.ScreenSize, 0);
        world.Step();
        world.Tap(literal);
        world.StepSeconds(0.3);
        return world;
    }

    private static void Type(World world, string digits)
    {
        world.Tap("Header/Switch");
        world.StepSeconds(0.3);
        foreach (var digit in digits)
            world.Tap("Key " + digit);
    }

    private static void ShowKindAndColor(Stage stage)
    {
        var world = OpenCanvas(stage);
        var factory = AdornerViewFactory.Instance;
        var view = factory.CreateAdornerView(null, null, BlockType.Trigger, ParameterValueType.Number, ValueFlavour.Plain, [AdornerViewType.BlockType], usePaging: false);
        factory.AddAdornerToContainer(view, AdornerViewType.ColorCategory, ParameterValueType.String);
        view.AddValueProvider(null, null, "Teal", null, float.NegativeInfinity, float.PositiveInfinity);
        view.ShowAllAdorners(null, [new AdornerPanInformation(world.Screen.Size * new Vector2(0.5f, 0.85f), AdornerPosition.Bottom)]);
    }
}
