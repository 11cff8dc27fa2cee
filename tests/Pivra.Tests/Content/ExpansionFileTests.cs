using Halix;
using Tovmark.Localization;

namespace Pivra.Tests.Content;

public class ExpansionFileTests : ContentTest
{
    private readonly ExpansionDownloader store;

    public ExpansionFileTests() => store = new ExpansionDownloader(World);

    [Fact]
    public void AStoreBuildReadsNoContentBeforeTheFileHasBeenFetched_Once()
    {
        Source("languages/English.txt", "A = a");
        Pack();
        ContentRoot.Start(World, AndroidAppStore.GooglePlay);
        OBBDownloadManager.Download();
        OBBDownloadManager.Download();

        // The store takes 2 seconds: after 1.5 nothing may have been read yet, and after 3
        // everything is there. The repeated calls fall into the running fetch, so it counts one.
        World.StepSeconds(1.5);
        Assert.Equal((false, false, null), (AssetBundleManager.Instance.IsReady, Tovmark.Localization.Localization.isLoaded, AssetBundleUtility.Information));

        World.StepSeconds(1.5);
        Assert.Equal((true, ELanguage.English, 1), (AssetBundleManager.Instance.IsReady, Tovmark.Localization.Localization.CurrentLanguage, store.Fetches));
        Assert.Null(World.Find("OBB Downloader"));
    }

    [Fact]
    [MayLog("OBBDownloadManager")]
    public void AFileThatCannotBeReadIsNotLoaded()
    {
        // The store now names a path at which it has written no file.
        store.Delivery = null;
        OBBDownloadManager.Download();
        World.StepSeconds(3);

        Assert.False(OBBDownloadManager.IsLoaded);
        Assert.NotNull(OBBDownloadManager.Error);
    }

    [Fact]
    public void ANewFetchForgetsTheOldError()
    {
        store.HasStorage = false;
        OBBDownloadManager.Download();
        World.StepSeconds(3);
        Assert.Equal("Missing external storage", OBBDownloadManager.Error);

        store.HasStorage = true;
        OBBDownloadManager.Download();
        // No step lies in between, so the call itself must clear the error, not the arrival of the
        // file.
        Assert.Null(OBBDownloadManager.Error);
        Assert.True(World.StepUntil(() => OBBDownloadManager.IsLoaded));
    }
}
