/*
 * Wraps the loading of a bundle from a file as an operation that a routine can wait for; the load
 * starts as soon as LoadAsync is called.
 */
using Pivra;

namespace Halix;

public sealed class AssetBundleLoadFromFileAsyncRequest : IOperation
{
    private readonly string filePath;
    private readonly BundleRequest request;

    private AssetBundleLoadFromFileAsyncRequest(string filePath)
    {
        this.filePath = filePath;
        request = App.World.Bundles.LoadFromFile(filePath);
    }

    public bool IsDone => request.IsDone;

    public AssetBundle? AssetBundle => request.Bundle;

    /// <summary>
    /// Stays null while the load runs, so it tells of a failure only once IsDone is true.
    /// </summary>
    public string? Error => IsDone && AssetBundle is null ? "Could not download any bundle at: " + filePath : null;

    public static AssetBundleLoadFromFileAsyncRequest LoadAsync(string filePath) => new(filePath);
}
