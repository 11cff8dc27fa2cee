/*
 * Checks how bundles are loaded, counted and given back together with those they depend on. The
 * constructor writes the sources, packs them and only then starts the app, which reads what was
 * packed. Loads and unloads take effect as the world steps. Loaded does this stepping itself, so
 * the tests read it both to wait and to compare.
 */
using Engine.Drawing;
using Engine.Objects;
using Engine.Resources;
using Halix;

namespace Pivra.Tests.Content;

/// <summary>"hints" needs "shared", which needs "base".</summary>
public class AssetBundleManagerTests : ContentTest
{
    public AssetBundleManagerTests()
    {
        Source("bundles/hints/Left - right.svg", Drawing(8));
        Source("bundles/hints/tip.txt", "turn");
        Source("bundles/hints/needs.txt", "shared");
        Source("bundles/shared/a.txt", "a");
        Source("bundles/shared/needs.txt", "base");
        Source("bundles/base/b.txt", "b");
        Pack();
        Start();
    }

    private static AssetBundleManager Manager => AssetBundleManager.Instance;

    private string Loaded
    {
        // Reading this changes the world: it takes two steps. The names come in the order of the
        // array and not in that of loading, so one string can be compared.
        get
        {
            World.Step(2);
            return string.Join(' ', new[] { "hints", "shared", "base" }.Where(name => Manager.GetLoadedAssetBundle(name, out _) is not null));
        }
    }

    [Fact]
    public void OverlappingLoadsCountAReferenceEach_AndDependenciesGoWithTheLast()
    {
        var text = Manager.LoadAssetAsync("hints", "tip", typeof(TextResource));
        // The name with its extension means the same bundle, so there are two references now. The
        // first unload leaves one and all three bundles stay; the second leaves none, and the
        // dependencies go too.
        var pictures = Manager.LoadAllAssetsAsync("hints.pivrabundle", typeof(Sprite));
        Assert.Equal("hints shared base", Loaded);
        Assert.Equal("turn", text.GetAsset<TextResource>()!.Text);

        Manager.UnloadAssetBundle("hints", force: false);
        Assert.Equal("hints shared base", Loaded);
        Manager.UnloadAssetBundle("hints.pivrabundle", force: false);
        Assert.Equal("", Loaded);
        // Without force, an asset that was handed out outlives its bundle.
        Assert.True(Assert.Single(pictures.GetAllAssets<Sprite>()!).IsAlive());
    }

    [Fact]
    public void AForcedUnloadTakesTheAssetsAlong_ButNoDependencyThatOthersHold()
    {
        var picture = Manager.LoadAssetAsync("hints", "left - right", typeof(Sprite));
        Manager.LoadAssetBundle("hints");
        // This gives "shared" a holder besides "hints". The one forced unload ends "hints"
        // although it was asked for twice, but leaves "shared" and, through it, "base".
        Manager.LoadAssetBundle("shared");
        World.Step();

        Manager.UnloadAssetBundle("hints", force: true);

        Assert.Equal("shared base", Loaded);
        Assert.False(picture.GetAsset<Sprite>()!.IsAlive());
    }

    [Theory]
    [InlineData(false, "")]
    [InlineData(true, "hints shared base")]
    public void ABundleGivenBackOnItsWayStaysOnlyIfItIsAskedForAgain(bool isAskedAgain, string loaded)
    {
        var load = Manager.LoadAssetAsync("hints", "tip", null);
        // No step lies between load and unload, so the bundle is still on its way. The operation
        // must end all the same, or whoever waits for it would wait forever.
        Manager.UnloadAssetBundle("hints", force: false);
        if (isAskedAgain)
            Manager.LoadAssetBundle("hints");

        Assert.Equal(loaded, Loaded);
        Assert.True(load.IsDone);
    }

    [Fact]
    [MayLog("AssetBundleManager")]
    public void AFailedLoadEndsItsOperations_AndIsForgottenByTheNext()
    {
        var file = Path.Combine(Streaming, "Android/hints.pivrabundle");
        File.WriteAllText(file, "torn");
        var failed = Manager.LoadAssetAsync("hints", "tip", null);

        // The dependencies are intact, yet they don't stay loaded for a bundle that failed.
        Assert.Equal("", Loaded);
        Assert.Equal((true, null, "Could not download any bundle at: " + file), (failed.IsDone, failed.GetAsset(), failed.Error));
        // Dispose demands a log without errors, so the expected ones are cleared.
        World.Log.ClearErrors();

        Pack();
        var again = Manager.LoadAssetAsync("hints", "tip", null);
        Manager.UnloadAssetBundle("hints", force: false); // That of the failed request, given back late.
        Assert.Equal("hints shared base", Loaded);
        Assert.NotNull(again.GetAsset());

        Manager.UnloadAssetBundle("hints", force: false);
        Assert.Equal("", Loaded);
    }

    [Fact]
    public void AssetNamesAreWholeLines()
    {
        var names = Manager.GetBundleAssetNames("hints");
        World.Step();

        // The blanks and the dash in the first name would break a list that is split anywhere but
        // at line ends. The list of needs isn't among the assets.
        Assert.Equal(["Assets/hints/Left - right.svg", "Assets/hints/tip.txt"], names.GetAssetNames()!);
        Assert.Equal(["Assets/uifreeplayicons/Star.svg"], Manager.FreePlayProjectIconNames);
    }
}
