using Modules.SnapSystem;
using Programming.Block.View;

namespace Programming;

/// <summary>The signs over a block's parameters.</summary>
public sealed partial class BlockViewFactory
{
    /// <summary>Whether its own icon doesn't tell what its parameters are for.</summary>
    private static bool ShowsParameterIcons(IBlockDefinition definition) => definition.ParameterDefinitions switch
    {
        [] => false,
        [var only] => definition.ShowSingleParameterIcon || !string.IsNullOrEmpty(only.CustomFlavourIconPath),
        _ => true,
    };

    /// <summary>Whether any of them has a picture, for which the block's own icon has to make room.</summary>
    internal static bool HasParameterSigns(IBlockDefinition definition) =>
        ShowsParameterIcons(definition) && definition.ParameterDefinitions.Exists(parameter => ParameterIcons.IconForParameter(parameter) is not null);

    /// <summary>One for each parameter; none for a single one whose meaning the block's own icon tells.</summary>
    public static ParameterBlockView[]? CreateParameterIcons(IBlockDefinition blockDefinition, Transform blockViewTransform) =>
        ShowsParameterIcons(blockDefinition)
            ? blockDefinition.ParameterDefinitions.Select(parameter => CreateParameterIcon(parameter, blockViewTransform)).ToArray()
            : null;

    /// <summary>Puts each icon where its parameter's slot is split into its two sides.</summary>
    public static void UpdateParameterIcons(
        IReadOnlyList<ParameterBlockView>? parameterIcons,
        IReadOnlyList<SnapPointDimension> parameterDimensions,
        IBlockDefinition definition,
        bool palette)
    {
        if (parameterIcons is null)
            return;

        var x = BlockFactoryUtility.GetParameterIconOffset(definition, palette);
        for (var i = 0; i < parameterDimensions.Count; i++)
        {
            x += parameterDimensions[i].Side1;
            parameterIcons[i].SetXOffset(x);
            x += parameterDimensions[i].Side2;
        }
    }

    /// <inheritdoc cref="UpdateParameterIcons(IReadOnlyList{ParameterBlockView}?, IReadOnlyList{SnapPointDimension}, IBlockDefinition, bool)"/>
    public static void UpdateParameterIcons(
        IReadOnlyList<ParameterBlockView>? parameterIcons, List<SnapPointViewDefinition> parameters, IBlockDefinition definition)
    {
        if (parameterIcons is not null)
            UpdateParameterIcons(parameterIcons, parameters.ConvertAll(parameter => parameter.Dimensions), definition, palette: false);
    }

    private static ParameterBlockView CreateParameterIcon(IParameterDefinition parameter, Transform blockViewTransform)
    {
        var view = Instance.World.Instantiate(Instance.ParameterPrefab, blockViewTransform).GetComponent<ParameterBlockView>()!;
        LayerManager.SetLayer(view.Transform, blockViewTransform.Object.Layer);
        view.Icon.Sprite = ParameterIcons.IconForParameter(parameter);
        view.Icon.Enabled = view.Icon.Sprite is not null;
        return view;
    }
}
