using System.Numerics;
using Kivo.Logger;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>Makes the editors of a value, and the container in which they pop up.</summary>
public sealed partial class AdornerViewFactory : Component, IManager
{
    private const float AdornerScaleFactor = 1.1f;

    private static readonly ILog Logger = LogManager.GetLogger<AdornerViewFactory>();
    private static readonly ClassWide<AdornerViewFactory> Registered = new();

    public enum AdornerViewType
    {
        NumberPad = 0,

        /// <summary>There is no such editor.</summary>
        PowerSlider = 1,
        HorizontalSlider = 2,
        VerticalSlider = 3,
        RotationDial = 4,
        SmallLibrary = 5,
        ColorCategory = 6,
        BlockType = 7,
    }

    public static AdornerViewFactory Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(SpriteRepo)];

    [Authored]
    public Transform CanvasTransform { get; set; } = null!;

    [Authored]
    public AdornerTemplates Templates { get; set; } = null!;

    /// <summary>What the pickers offer; custom enumerations bring their own.</summary>
    public List<SmallLibModel> SmallLibraries { get; } = [];

    public static object? InitialValue(object? value, ParameterValueType valueType) => valueType switch
    {
        ParameterValueType.Number => Convert.ToSingle(value),
        ParameterValueType.Boolean => Convert.ToBoolean(value),
        ParameterValueType.String => value?.ToString() ?? "",
        _ => value,
    };

    public void Initialize(IManagerBundle bundle)
    {
        SmallLibraries.AddRange(BuiltinSmallLibraries.All());
        Registered.Value = this;
    }

    public void TearDown()
    {
    }

    /// <summary>An empty container that has still to be initialised.</summary>
    /// <param name="usePaging">Whether it shows one editor at a time, below a header.</param>
    public AdornerContainerView CreateAdornerView(bool usePaging)
    {
        var home = World.Instantiate(usePaging ? Templates.ContainerWithHeader : Templates.Container, CanvasTransform);
        home.Transform.LocalPosition = Vector3.Zero;
        home.Transform.LocalScale = new Vector3(AdornerScaleFactor);
        return home.GetComponent<AdornerContainerView>()!;
    }

    public AdornerContainerView CreateAdornerView(ValueFlavour valueFlavour)
    {
        var container = CreateAdornerView(usePaging: false);
        container.Initialize(valueFlavour, animateToFit: false);
        return container;
    }

    /// <summary>For a value that is no parameter's, and has no limits.</summary>
    public AdornerContainerView CreateAdornerView(
        Action<object?>? onUpdatedValueCallback,
        Action<string, bool>? onUpdatedTemporaryValueCallback,
        object? initialValue,
        ParameterValueType valueType,
        ValueFlavour valueFlavour,
        IEnumerable<AdornerViewType> adornerViewTypes,
        bool usePaging)
    {
        var container = CreateAdornerView(usePaging);
        container.Initialize(valueFlavour, animateToFit: false);
        container.AddValueProvider(
            onUpdatedValueCallback, onUpdatedTemporaryValueCallback, InitialValue(initialValue, valueType), null, float.NegativeInfinity, float.PositiveInfinity);
        foreach (var viewType in adornerViewTypes)
            AddAdornerToContainer(container, viewType, valueType, valueFlavour);
        return container;
    }

    public void AddAdornerToContainer(
        AdornerContainerView container,
        AdornerViewType viewType,
        ParameterValueType valueType,
        ValueFlavour? valueFlavour = null,
        float? configuredMinValue = null,
        float? configuredMaxValue = null)
    {
        if (CreateAdorner(viewType, valueFlavour ?? ValueFlavour.Plain, valueType, configuredMinValue, configuredMaxValue, blockId: "") is not { } adorner)
            return;

        adorner.Initialize(container);
        container.AddAdorner(adorner);
    }

    /// <returns>None, with a line in the log, for a picker that has nothing to offer or a template that is no editor.</returns>
    public BaseAdorner? CreateAdorner(
        AdornerViewType viewType, ValueFlavour valueFlavor, ParameterValueType valueType, float? configuredMinValue, float? configuredMaxValue, string blockId)
    {
        var adorner = viewType switch
        {
            AdornerViewType.NumberPad => Instantiate(Templates.NumberPad),
            AdornerViewType.HorizontalSlider or AdornerViewType.VerticalSlider => Instantiate(Templates.Slider),
            AdornerViewType.RotationDial => Instantiate(Templates.RotationDial),
            AdornerViewType.SmallLibrary => CreatePicker(
                Templates.SmallLibrary, FindModel(valueFlavor, valueType)?.WithConstraints(AsBound(configuredMinValue), AsBound(configuredMaxValue)), blockId),
            AdornerViewType.ColorCategory => CreatePicker(Templates.ColorSet, FindModel(BuiltinSmallLibraries.ColorCategory, valueType), blockId),
            AdornerViewType.BlockType => CreatePicker(Templates.BlockType, FindModel(BuiltinSmallLibraries.BlockType, valueType), blockId),
            _ => throw new ArgumentOutOfRangeException(nameof(viewType), viewType, "There is no such editor."),
        };
        adorner?.SetBlockId(blockId);
        return adorner;
    }

    /// <summary>An infinite one is none.</summary>
    private static int? AsBound(float? limit) => limit is { } number && float.IsFinite(number) ? Rounding.TowardsZero(number) : null;

    private SmallLibModel? FindModel(string name, ParameterValueType valueType) =>
        SmallLibraries.Find(model => model.Name == name && model.ParameterValueType == valueType);

    private SmallLibModel? FindModel(ValueFlavour flavour, ParameterValueType valueType)
    {
        if (flavour is CustomEnumValueFlavour custom)
            return custom.CreateSmallLibModel();
        if (SmallLibraries.Find(model => model.ValueFlavour == flavour && model.ParameterValueType == valueType) is { } found)
            return found;

        Logger.Warn("No small-lib model found for flavour " + flavour + " in list containing " + SmallLibraries.Count);

        // Yes and no suit every truth value, whatever flavour its block has given it.
        return FindModel(BuiltinSmallLibraries.Truth, valueType);
    }

    private BaseAdorner? CreatePicker(Template template, SmallLibModel? model, string blockId)
    {
        if (model is null)
            return null;

        var picker = Instantiate(template) as SmallLibAdorner;
        picker?.SetSmallLibModel(model, blockId);
        return picker;
    }

    private BaseAdorner? Instantiate(Template template)
    {
        var home = World.Instantiate(template, CanvasTransform);
        if (home.GetComponent<BaseAdorner>() is { } adorner)
            return adorner;

        Logger.Error("Adorner prefab: " + home.Name + " doesn't have a BaseAdorner script attached");
        World.Destroy(home);
        return null;
    }
}
