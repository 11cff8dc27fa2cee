namespace Modules.SnapSystem.Formula;

/// <summary>A block on its own, with nothing connected to it.</summary>
public sealed class LocalFormulaEnvironment : WriteableFormulaEnvironment
{
    public override SnapPoint? GetPeerOf(SnapPoint sp) => null;

    public override float GetValueOf(SnapPoint sp, SnapPointDimensionComponent component) =>
        (sp.CurrentDimensions.Valid ? sp.CurrentDimensions : Evaluate(sp)).Component(component);
}
