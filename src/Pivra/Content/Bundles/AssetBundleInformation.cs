namespace Halix;

/// <summary>What the build says about the bundles that it made.</summary>
public sealed class AssetBundleInformation
{
    /// <summary>Changes with the content, so that the installer knows when it has work to do.</summary>
    public string buildID = "";

    public Bundle[] blockBundles = [];
    public Bundle[] soundBundles = [];

    public sealed class Bundle
    {
        /// <summary>The folder in the assets' paths from which on they are installed.</summary>
        public string topFolder = "";

        public string bundleName = "";
    }
}
