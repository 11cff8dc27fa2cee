/*
 * Opens the activities of the loaded model list one after another in a single running app and
 * checks that the palette offers the blocks their records mark for it. Unpack writes an activity's
 * text resources into the folder that the bridge then opens, and OfferedOnAllTabs gathers the
 * block names over the active tabs. Leave closes the activity before the next one opens. The log
 * is checked once after the loop, so a warning there doesn't tell which activity caused it.
 */
using Engine.Files;
using Engine.Input;
using Engine.Resources;
using Halix;
using Kivo.Logger;
using Pivra.Tests.Host;
using Programming;
using Utilities;

namespace Pivra.Tests.Activities;

public sealed class ShippedActivityTests : BridgeTest
{
    [Fact]
    public void Each_opens_with_a_palette_of_the_blocks_that_its_record_lists()
    {
        ContentRoot.Start(World);
        DataStorage.Reload();
        Assert.True(World.StepUntil(() => DataStorage.IsReady));
        var activities = DataStorage.ModelList!.Models.SelectMany(model => model.ThemeList.AllThemes).SelectMany(theme => theme.ActivityDatas);

        foreach (var activity in activities)
        {
            Assert.True(Bridge.OpenProjectDirect(activity, Unpack(activity)), $"{activity} doesn't open.");
            World.StepSeconds(0.5);

            var offered = OfferedOnAllTabs();
            // The check runs one way: a listed block that isn't offered fails, while an offered
            // block that isn't listed passes.
            var listed = activity.Blocks.AtomicBlocks.Blocks.Where(block => block.ExplicitInPalette).Select(block => block.Name);
            Assert.NotEmpty(offered);
            Assert.Empty(listed.Except(offered).Select(name => $"{activity} lacks {name}."));
            Leave();
        }

        Assert.Empty(Messages);
        Assert.Empty(Logged(LogLevel.WARN).Concat(Logged(LogLevel.ERROR)));
    }

    private HashSet<string> OfferedOnAllTabs()
    {
        var palette = PaletteManager.Instance;
        var offered = OnStrip().ToHashSet();
        // ToList takes the names before the first tap, so the query isn't still walking the tabs
        // while taps change the palette.
        foreach (var tab in palette.PaletteUIController.Tabs.Where(tab => tab.IsActiveAndEnabled).Select(tab => tab.Object.Name).ToList())
        {
            World.Tap("Tabs/" + tab);
            World.StepSeconds(0.3);
            offered.UnionWith(OnStrip());
        }

        return offered;

        IEnumerable<string> OnStrip() =>
            palette.PaletteScrollView.Content!.Object.GetComponentsInChildren<BlockPaletteView>().Select(view => view.Definition?.TypeName).OfType<string>();
    }

    private string Unpack(ActivityData activity)
    {
        var folder = PathUtility.DefaultActivityZIBFolderPath(activity);
        var load = AssetBundleManager.Instance.LoadAllAssetsAsync(activity.ProgramAssetBundleTag, typeof(TextResource));
        World.StepUntil(() => load.IsDone);
        foreach (var file in load.GetAllAssets<TextResource>()!)
            SafeFile.Write(Path.Combine(folder, file.Name + ".json"), file.Text);
        return folder;
    }
}
