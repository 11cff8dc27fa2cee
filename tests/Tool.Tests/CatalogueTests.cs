extern alias Packing;

using Engine.Files;
using Tool.Catalogue;

namespace Tool.Tests;

public sealed class CatalogueTests : IDisposable
{
    private readonly string home = Directory.CreateTempSubdirectory("catalogue-").FullName;

    [Fact]
    public void NothingIsWrongWithWhatShips()
    {
        using var content = new PackedContent();
        TestWorld.Watch(content.World);

        Assert.Empty(new CatalogueReview(content).FindFaults());
        Assert.Contains(CatalogueListing.Lines(), line => line.EndsWith("after activity 111"));
    }

    [Fact]
    [MayLog("AssetBundleManager")]
    public void WhatIsNamedAndMissingIsTold()
    {
        Source("configuration/configuration.json", """{"_activityPassRotations": [0, 0, 0, 0]}""");
        Source("themes/a.json", """{"_id": 1, "_activityDataIds": [2, 3, 4, 9], "_uiAssetBundleTag": "nowhere", "_imageId": {"_imageId": "box"}}""");
        Source("themes/torn.json", "{");
        Source("blocks/Cat.bundle/Purr/compositeBlock.json", File.ReadAllText(Folders.Shipped("streaming/ZIB/BlockLibrary/Moves/Dizzy/compositeBlock.json")));
        Source("activities/good.bundle/metadata.json", File.ReadAllText(Folders.Shipped("samples/StopAtRed/metadata.json")));
        Source("activities/good.bundle/program.json", Program("""{"operation": "/Cat/Purr"}, {"operation": "PlaySound", "literalParams": [100]}"""));
        Source("activities/good.bundle/mute.json", Program("""{"operation": "PlaySound", "literalParams": [99]}"""));
        Source("activities/good.bundle/odd.json", Program("""{"operation": "Fly"}"""));
        Source("activities/twin.json", """{"_id": 1, "_programAssetBundleTag": "./gone"}""");
        Source("activities/locked.json", """{"_id": 3, "_programAssetBundleTag": "./good", "_unlockConditions": [{"$type": "Halix.ThemeDependantUnlockCondition, Pivra", "_themeId": 1}]}""");
        Source("activities/lost.json", """{"_id": 4, "_programAssetBundleTag": "./good", "_unlockConditions": [{"$type": "Halix.ActivityDependantUnlockCondition, Pivra", "_dataId": 77}]}""");
        Source("activities/much.json", """
            {
              "_id": 2, "_programAssetBundleTag": "./good",
              "_blocks": {"_atomicBlocks": {"_blocks": [{"_name": "Start"}, {"_name": "Jump"}]}, "_compositeBlocks": {"_blocks": [{"_name": "Purr", "_model": 2}, {"_name": "Bark", "_model": 2}]}},
              "_hints": [{"_programPath": "mute.json", "_videoId": "film"}, {"_programPath": "odd.json"}, {"_programPath": "none.json", "_illustrationIdentifier": "tip"}],
              "_buildingInstructionSteps": [{"_assetBundleTag": "steps"}],
              "_tutorial": {"_actions": [
                {"_type": 3},
                {"$type": "Halix.TutorialSingleBlockAction, Pivra", "_type": 2, "_block": {"_blockType": "Cat/Purr", "_stripId": 0}},
                {"$type": "Halix.TutorialSingleBlockAction, Pivra", "_type": 2, "_block": {"_blockType": "Hop", "_stripId": 1}},
                {"$type": "Halix.TutorialSingleBlockAction, Pivra", "_type": 21, "_block": {"_blockType": "Cat/Purr", "_stripId": 0}},
                {"$type": "Halix.TutorialSingleBlockAction, Pivra", "_type": 21, "_block": {"_blockType": "Cat/Purr", "_stripId": 1}}
              ]}
            }
            """);
        var streaming = Path.Combine(home, "streaming");
        Packing::Packer.Packing.Run(home, streaming);
        Directory.CreateSymbolicLink(Path.Combine(streaming, "ZIB"), Folders.Shipped("streaming/ZIB"));

        using var content = new PackedContent(new Folders(Path.Combine(home, "data"), Path.Combine(home, "cache"), streaming));
        TestWorld.Watch(content.World);
        var faults = new CatalogueReview(content).FindFaults();

        string[] expected =
        [
            "themes/torn.json: It can't be read.",
            "themes/a.json: Its id 1 is also that of activities/twin.json.",
            "themes/a.json: It lists the activity 9,",
            "themes/a.json: The picture \"box\" is missing",
            "activities/locked.json: It stays locked",
            "activities/lost.json: It waits for activity 77,",
            "activities/much.json: The picture \"tip\" is missing",
            "activities/much.json: The block \"Jump\" is missing.",
            "activities/much.json: The block \"/Cat/Bark\" is missing.",
            "activities/much.json: The sound 99 ",
            "activities/much.json: The program \"odd.json\" can't be opened.",
            "activities/much.json: The program \"none.json\" is missing.",
            "activities/much.json: The building instructions are missing",
            "activities/much.json: Action 0 (DragAndConnect) of its tutorial has a record that doesn't fit",
            "activities/much.json: Action 2 (DragBlockToCanvas) of its tutorial names the block \"Hop\"",
            "activities/much.json: Action 4 (ZoomToBlock) of its tutorial needs \"Cat/Purr\" in strip 1,",
            "activities/much.json: The video \"film\" is missing.",
            "activities/twin.json: Its id 1 is also that of themes/a.json.",
            "activities/twin.json: No theme of Halixo lists it.",
            "activities/twin.json: Its project is missing",
        ];
        Assert.Equal(expected, faults, (start, fault) => fault.StartsWith(start, StringComparison.Ordinal));
        Assert.All(content.World.TakeErrors(), error => Assert.Contains("uifreeplayicons", error.Text));
    }

    public void Dispose() => Directory.Delete(home, recursive: true);

    private static string Program(string instructions) => $$"""
        {"mainCanvas": {
          "positionedSequences": [{"position": {"x": 0, "y": 0}, "PositionedObject": {"instructions": [{{instructions}}] } }],
          "positionedDataBlocks": [], "viewState": {"position": {"x": 0, "y": 0}, "scale": 6} } }
        """;

    private void Source(string path, string text) => SafeFile.Write(Path.Combine(home, "bundles", path), text);
}
