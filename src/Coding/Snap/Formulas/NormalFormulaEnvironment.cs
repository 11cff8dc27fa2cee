namespace Modules.SnapSystem.Formula;

/// <summary>The real connections. Dimensions are computed when first asked for and then remembered by their points.</summary>
public sealed class NormalFormulaEnvironment : WriteableFormulaEnvironment
{
    public override SnapPoint? GetPeerOf(SnapPoint sp) => sp.ConnectedTo;

    public override float GetValueOf(SnapPoint sp, SnapPointDimensionComponent component)
    {
        if (!sp.CurrentDimensions.Valid)
            RememberSnapPointDimensions(sp, Evaluate(sp));
        return sp.CurrentDimensions.Component(component);
    }
}
