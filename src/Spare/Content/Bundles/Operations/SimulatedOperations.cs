namespace Halix;

// For a content editor, which has its assets at hand: done at once.
public sealed class AssetBundleLoadAssetOperationSimulation(params object[] simulatedObjects) : AssetBundleLoadAssetOperation
{
    public override bool IsDone => true;

    public override object[] GetAllAssets() => simulatedObjects;
}

public sealed class AssetBundleAssetNamesSimulationOperation(params string[] names) : AssetBundleAssetNamesOperation
{
    public override bool IsDone => true;

    public override string[] GetAssetNames() => names;
}
