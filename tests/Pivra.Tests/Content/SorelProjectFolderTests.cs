using Halix;
using Newtonsoft.Json.Linq;
using Pivra.Services.Sync;
using Pivra.Tests.Host;
using Programming;
using Programming.Persistence;

namespace Pivra.Tests.Content;

public sealed class SorelProjectFolderTests : BridgeTest
{
    private const string Record = "/" + SorelProjectFolder.PivraProjectMetaDataFileName;

    private readonly string path;

    public SorelProjectFolderTests() => path = Install(ProgramOf("Start"), new ActivityData { Id = 211, Model = ModelType.Cat, ReferenceName = "Walker" }, folder: "-5");

    [Theory]
    [InlineData(null)]
    [InlineData("{ \"id\": ")]
    [InlineData("")]
    public void A_missing_or_unreadable_record_is_made_with_the_date_of_the_project(string? stored)
    {
        if (stored is not null)
            File.WriteAllText(path + Record, stored);

        var project = new SorelProjectFolder(path, isReadOnly: true);
        Assert.Equal((stored, -5), (File.Exists(path + Record) ? File.ReadAllText(path + Record) : null, project.PivraProjectMetaData!.id));
        project.Repair();

        Assert.Equal(
            $$"""{"id":-5,"modificationDate":"2020-02-02T00:00:00","author":"","model":"Cat","icon":"TemplateIcon02.png","templateActivityId":211,"appVersion":"{{World.Platform.AppVersion}}"}""",
            string.Concat(File.ReadAllText(path + Record).Where(letter => !char.IsWhiteSpace(letter))));
    }

    [Fact]
    public void A_record_is_left_alone_until_the_folder_has_another_name_or_date()
    {
        const string stored = """{"id":-5,"modificationDate":"2019-01-01T00:00:00","author":"friend","appVersion":"0.1"}""";
        File.WriteAllText(path + Record, stored);
        new SorelProjectFolder(path, isReadOnly: true).Repair();
        Assert.Equal(stored, File.ReadAllText(path + Record));

        Directory.Move(path, path + "1");
        var copy = new SorelProjectFolder(path + "1", isReadOnly: true);
        copy.Repair();
        Assert.Equal((-51, PMetaData.Timestamp(), "friend", "0.1"), Stored());

        copy.SetName("Walk");
        copy.SetLastModificationDate(new DateTime(2021, 3, 4, 5, 6, 7));
        Assert.Equal((-51, "2021-03-04T05:06:07", "friend", "0.1"), Stored());
        Assert.Equal(("Walk", "2021-03-04T05:06:07"), (Facade.GetProjectInfo(copy)!.Name, Facade.GetProjectInfo(copy)!.ModificationDate));

        (int, string?, string?, string?) Stored() => JsonParser.Parser.DeserializeJson<PivraProjectMetaData>(File.ReadAllText(path + "1" + Record)) is { } record
            ? (record.id, record.modificationDate, record.author, record.AppVersion)
            : default;
    }

    [Fact]
    [MayLog("SorelProjectFolder")]
    public void A_list_leaves_out_what_is_damaged_and_the_activitys_own_program_gets_no_record()
    {
        Install(ProgramOf("Start"));
        File.WriteAllText(Install(ProgramOf("Start"), folder: "6") + "/metadata.json", "{");
        File.Delete(Install(ProgramOf("Start"), folder: "7") + "/metadata.json");

        Assert.Equal([Path.GetFullPath(path), Path.GetFullPath(CodePath)], Bridge.GetProjectsForActivity(Activity).Select(folder => Path.GetFullPath(folder.FolderPath)).Order(StringComparer.Ordinal));
        Assert.False(File.Exists(CodePath + Record));
    }

    [Fact]
    public void The_name_is_that_of_a_save_that_was_cut_off()
    {
        var renamed = File.ReadAllText(path + "/metadata.json").Replace("Test", "Later");
        File.WriteAllText($"{path}/{PersistenceUtil.UnfinishedSaveFileName}", new JObject { ["metadata.json"] = renamed }.ToString());

        Assert.Equal("Later", new SorelProjectFolder(path, isReadOnly: true).MetaData!.name);
    }

    [Theory]
    [InlineData("../Code/program.json")]
    [InlineData("/etc/passwd")]
    public void No_name_leaves_the_folder(string name)
    {
        var folder = new SorelProjectFolder(path, isReadOnly: false);

        Assert.Throws<IOException>(() => folder.SaveText(name, ""));
        Assert.Throws<IOException>(() => folder.LoadBinaryData(name, isRequired: false));
    }

    [Fact]
    public void A_recording_counts_only_with_the_block_that_plays_it()
    {
        var folder = new SorelProjectFolder(path, isReadOnly: true);
        folder.SaveBinaryData("CompositeBlocks/a/RecordedAudio/-1000/audioSamples.bytes", [1]);
        Assert.False(folder.HasUserRecordedAudioData);

        folder.SaveText("CompositeBlocks/a/compositeBlock.json", "{}");
        Assert.True(folder.HasUserRecordedAudioData);
    }

    [Fact]
    public void Recordings_are_removed_at_any_depth_and_with_them_what_is_left_empty()
    {
        var folder = new SorelProjectFolder(path, isReadOnly: true);
        folder.SaveBinaryData("RecordedAudio/1/audioSamples.bytes", [1]);
        folder.SaveBinaryData("CompositeBlocks/a/RecordedAudio/1/audioSamples.bytes", [1]);
        folder.SaveText("CompositeBlocks/a/compositeBlock.json", "{}");
        Assert.True(folder.HasUserRecordedAudioData);

        folder.RemoveUserSoundData();
        folder.RemoveEmptyFolders();

        Assert.False(folder.HasUserRecordedAudioData);
        Assert.Equal(["CompositeBlocks"], folder.GetSubdirectories("")!);
    }
}
