using System.Numerics;
using Engine.Drawing;
using Engine.Files;
using Engine.Input;
using Engine.Platform;
using Engine.Ui;
using Halix;
using Pivra.Services.Sync;
using Programming;
using Utilities;

namespace Pivra.Tests.Content;

public sealed class ProjectGridTests : ProjectLibraryTest
{
    [Fact]
    public void A_project_is_made_named_given_an_icon_duplicated_and_deleted()
    {
        Make(CatFreePlay, "Old", daysAgo: 1);
        ShowFreePlay();
        World.Tap("NewProject");
        var project = AwaitOpening();
        Assert.Contains(project.MetaData!.Name, ProjectNameUtility.GetDefaultNameList());
        Assert.Equal(PaletteLevel.LevelNotSet, project.PaletteLevel);
        var tag = World.FindComponent<ProjectIllustration>()!;
        Assert.Equal((project.MetaData.Name, FreePlayUtility.IconNameOf(project.PivraProjectMetaData!.icon!)), (tag.ProjectTags.Single(shown => shown.Tag.ActiveSelf).Text.Text, tag.IllustrationImage.Sprite?.Name));

        ComeBackToFreePlay();
        var picture = Tiles[0].BackgroundIllustration.GetComponent<RawImage>()!;
        Assert.True(picture.Texture!.Width * picture.Part.Width > 0.7f * picture.RectTransform.Width, "The picture is blurred.");
        Rename(0, "Ro-bot!");
        Edit(0);
        Tap("ChangeIcon", "Icons/TemplateIcon03", "Icons/TemplateIcon03");
        Assert.Equal("TemplateIcon03", Tiles[0].ActivityIllustration.Sprite!.Name);
        World.Tap("Keys/Duplicate");
        var copy = AwaitOpening();
        Assert.Equal(("Robot 1", "TemplateIcon03"), (copy.MetaData!.Name, copy.PivraProjectMetaData!.icon));

        ComeBackToFreePlay();
        Edit(Names.ToList().IndexOf("Robot"));
        Tap("Keys/Delete");
        Assert.True(Directory.Exists(project.FolderPath));
        World.StepSeconds(1);
        Tap("Keys/Delete");
        Assert.False(Directory.Exists(project.FolderPath));
        Assert.Contains(FreePlayUtility.GetProjectID(project), File.ReadAllText(SynchronisationUtil.ProjectsAppStatePath));
        Assert.Equal(["Robot 1", "Old"], Names);
        Assert.Equal([new Vector2(1, 0), new Vector2(2, 0)], Tiles.Select(tile => tile.CellPosition));
    }

    [Theory]
    [InlineData("Robot", "Robot")]
    [InlineData("   ", "Robot")]
    [InlineData("Other", "Other 1")]
    [InlineData("Käfer 123456789", "Käfer 12345")]
    public void A_typed_name_is_kept_refused_or_made_unique(string typed, string expected)
    {
        var project = Make(Empty, "Robot");
        Make(Walker, "Other", daysAgo: 1);
        ShowCreativeCanvas();
        Rename(0, typed);

        Assert.Equal((expected, expected), (Names.First(), Reread(project).MetaData!.Name));
    }

    [Theory]
    [InlineData("metadata.json", null)]
    [InlineData("PivraProjectMetaData.json", null)]
    [InlineData("metadata.json", "{ broken")]
    [MayLog("SorelProjectFolder")]
    public void A_name_that_cannot_be_stored_is_not_taken(string file, string? damage)
    {
        var project = Make(Empty, "Robot");
        ShowCreativeCanvas();
        if (damage is not null)
            File.WriteAllText(project.PathWithinFolder(file), damage);
        using (damage is null ? File.Open(project.PathWithinFolder(file), FileMode.Open, FileAccess.ReadWrite, FileShare.None) : null)
            Rename(0, "Other");

        Assert.Equal(["Robot"], Names);
        Edit(0);
        Assert.True(World.FindComponent<ProjectsView>()!.SelectedProjectRoot.Object.ActiveSelf);
    }

    [Fact]
    public void A_change_on_a_tile_keeps_what_synchronisation_has_brought_since_the_list_was_opened()
    {
        var project = Make(Empty, "Old");
        ShowCreativeCanvas();

        project.PivraProjectMetaData!.Update(project.GetProjectID(), "Ada", newIcon: null, autoUpdateDateTime: false);
        Rename(0, "Renamed");
        Assert.Equal("Ada", Reread(project).PivraProjectMetaData!.author);

        project.SetName("Newer");
        Edit(0);
        Tap("Level", "Level3");
        Assert.Equal("Newer", Reread(project).MetaData!.Name);

        project.PivraProjectMetaData.Update(project.GetProjectID(), "Bo", newIcon: null, autoUpdateDateTime: false);
        Tap("ChangeIcon", "Icons/TemplateIcon03");
        Assert.Equal("Bo", Reread(project).PivraProjectMetaData!.author);
    }

    [Fact]
    public void Back_closes_the_icons_then_the_edited_tile_then_the_panel_and_looking_at_icons_writes_nothing()
    {
        var project = Make(Walker, "Mine", daysAgo: 1);
        var record = project.LoadText(SorelProjectFolder.PivraProjectMetaDataFileName, isRequired: true);
        var panel = UIManager.Instance.Get<UICreativeCanvasPanel>()!;
        ShowCreativeCanvas();
        Edit(0);
        Tap("ChangeIcon");
        Assert.Equal("TemplateIcon02", World.FindComponents<UIProjectIconButton>().Single(icon => icon.SelectedContent.ActiveSelf).ImageKey);

        (bool, bool, bool) Back()
        {
            Tap("Lobby back button/Back");
            return (panel.ProjectsView.IconSelector.IsVisible, panel.ProjectsView.SelectedProjectRoot.Object.ActiveSelf, panel.IsVisible);
        }

        Assert.Equal([(false, true, true), (false, false, true), (false, false, false)], [Back(), Back(), Back()]);
        Assert.Equal(record, project.LoadText(SorelProjectFolder.PivraProjectMetaDataFileName, isRequired: true));
        Assert.False(Halix.PersistenceManager.GetPersistenceInfo<LobbySceneInfo>(EScene.Lobby)!.ModelSelected);
    }

    [Fact]
    public void The_bin_asks_anew_after_the_child_has_done_something_else()
    {
        var project = Make(Empty, "Robot");
        ShowCreativeCanvas();
        Edit(0);
        Tap("Keys/Delete", "ChangeIcon", "Icons/TemplateIcon03", "IconSelector/Done");
        World.StepSeconds(1);
        Tap("Keys/Delete");
        Assert.True(Directory.Exists(project.FolderPath));
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.4)]
    public void A_second_click_takes_back_nothing_that_the_first_has_opened(double secondsBetween)
    {
        Make(Empty, "Robot");
        ShowCreativeCanvas();
        var view = World.FindComponent<ProjectsView>()!;

        DoubleClick("Project/Edit");
        Assert.Equal((true, null), (view.SelectedProjectRoot.Object.ActiveSelf, World.FindComponent<ProgrammingLevelSelector>()));
        DoubleClick("Corner/Level");
        Assert.NotNull(World.FindComponent<ProgrammingLevelSelector>());
        DoubleClick("Levels/Level3");
        DoubleClick("Keys/ChangeIcon");
        Assert.True(view.IconSelector.IsVisible);
        DoubleClick("IconSelector/Done");
        Assert.Equal((false, true), (view.IconSelector.IsVisible, view.SelectedProjectRoot.Object.ActiveSelf));
        DoubleClick("Keys/Share");
        Assert.False(UIManager.Instance.Get<UIFriendsListPanel>()!.IsCollapsed);

        void DoubleClick(string name)
        {
            var place = World.PointOn(name);
            World.Click(place);
            World.StepSeconds(secondsBetween);
            World.Click(place);
            Settle();
            World.StepSeconds(1);
        }
    }

    [Fact]
    public void A_double_click_on_a_name_lets_the_child_type_and_a_later_click_places_the_caret()
    {
        Make(Empty, "Robot");
        ShowCreativeCanvas();
        World.Tap(Tiles[0].NameTag);
        World.StepSeconds(0.2);
        World.Tap("NameField");
        World.Strike(KeyCode.A, KeyCode.LeftControl);
        World.Type("Max");
        World.StepSeconds(1);

        var field = World.PointOn("NameField");
        World.Click(field with { X = field.X - 85 });
        World.Type("X");
        World.Strike(KeyCode.Enter);

        Assert.Equal(["XMax"], Names);
    }

    [Fact]
    public void Two_fingers_on_two_pencils_lift_one_tile_and_lose_none()
    {
        Make(CatFreePlay, "First");
        Make(CatFreePlay, "Second", daysAgo: 1);
        ShowFreePlay();
        var pencils = Tiles.ConvertAll(tile => World.PointOn(tile.EditButton));

        foreach (var (finger, pencil) in pencils.Index())
            World.Input.Push(InputRecord.FingerDown(finger + 1, pencil));
        World.Step(4);
        foreach (var (finger, pencil) in pencils.Index())
            World.Input.Push(InputRecord.FingerUp(finger + 1, pencil));
        Settle();
        Tap("Lobby back button/Back");

        Assert.Equal(["First", "Second"], Tiles.Where(tile => tile.Transform.Parent == World.FindComponent<ProjectsView>()!.GridLayout.Transform).Select(tile => tile.NameTag.Label.Text));
    }

    [Fact]
    public void A_duplicate_asked_for_while_the_grid_still_dims_comes_behind_its_source()
    {
        Make(Empty, "First");
        Make(Empty, "Last", daysAgo: 1);
        ShowCreativeCanvas();
        var view = World.FindComponent<ProjectsView>()!;
        view.SelectedImageColorModifier.Duration = 2;
        Edit(0);
        Assert.True(view.SelectedImageColorModifier.IsAnimating);
        World.Tap("Keys/Duplicate");

        Whole.Until(() => Tiles.Count == 3);
        Assert.Equal(["First", "First 1", "Last"], Names);
        Assert.Equal("First 1", AwaitOpening().MetaData!.Name);
    }

    [Fact]
    [MayLog("SorelProjectFolder", "ProjectsView")]
    public void Broken_projects_hide_no_good_one_and_what_fails_leaves_the_grid_usable()
    {
        Make(CatFreePlay, "Unreadable").SaveText("metadata.json", "{");
        Make(CatFreePlay, "Stranger's").PivraProjectMetaData!.Update(PivraProjectMetaData.SameId, "stranger", null, autoUpdateDateTime: false);
        Make(CatFreePlay, "Good", daysAgo: 1).SaveText("thumbnail.png", "no picture");
        var vanishing = Make(CatFreePlay, "Vanishing");
        ShowFreePlay();
        Assert.Equal(["Vanishing", "Good"], Names);

        vanishing.DeleteProject();
        World.Tap(Tiles[0].ActivityIllustration.Transform.Parent!);
        Settle();
        Assert.True(Whole.IsAt(EScene.Lobby));

        var template = PathUtility.DefaultActivityZIBFolderPath(DataStorage.GetActivity(CatFreePlay)!);
        Directory.Move(template, template + ".away");
        Tap("NewProject");
        Directory.Move(template + ".away", template);
        World.PointOn("Lobby back button/Back");
        World.Tap("NewProject");
        AwaitOpening();
    }

    [Fact]
    public void Opening_brings_the_palette_that_free_play_has_now()
    {
        Make(CatFreePlay, "Mine");
        DataStorage.GetActivity(212)!.SetCompleted(true);
        FreePlayUtility.UnlockAllFreePlayPalettes();
        ShowFreePlay();
        World.Tap("Project/Card");

        Assert.Contains("VisionProximitySensor", AwaitOpening().LoadText("palette.json", isRequired: true));
    }

    [Fact]
    public void What_a_friend_has_sent_is_a_parcel_until_it_is_unpacked()
    {
        Prefs.SetLastLoggedInAs("me");
        Make(Empty, "Present").PivraProjectMetaData!.Update(PivraProjectMetaData.SameId, PivraProjectMetaData.OtherUser, null, autoUpdateDateTime: false);
        var theme = DataStorage.GetThemeOf(DataStorage.GetActivity(Empty)!)!;
        ShowCreativeCanvas();
        Assert.Equal((false, true), (Tiles[0].VisualRoot.ActiveSelf, theme.HasUnopenedProjects()));

        Tap("Project/Parcel");
        Assert.Equal((true, true, false), (Tiles[0].VisualRoot.ActiveSelf, Tiles[0].UserIcon.ActiveSelf, theme.HasUnopenedProjects()));
    }

    [Fact]
    public void A_project_with_recordings_warns_and_can_be_copied_without_them()
    {
        var project = Make(Empty, "Voice");
        SafeFile.Write(project.PathWithinFolder("RecordedAudio/1/audioSamples.bytes"), "voice");
        ShowCreativeCanvas();
        Tap("NoSync");
        World.Tap(UIManager.Instance.Get<SyncWarningPanel>()!.DuplicateButton);

        Assert.False(AwaitOpening().HasUserRecordedAudioData);
        Assert.True(project.HasUserRecordedAudioData);
    }

    [Fact]
    public void Only_projects_of_the_empty_template_choose_their_palettes_level()
    {
        var project = Make(Empty, "Empty one");
        Make(Walker, "Walking one", daysAgo: 1);
        ShowCreativeCanvas();
        Edit(0);
        Tap("Level", "Level3", "Lobby back button/Back");
        Assert.Equal(PaletteLevel.Level_3, Reread(project).PaletteLevel);

        Edit(1);
        Assert.Throws<InvalidOperationException>(() => World.PointOn("EditLayer/Level"));
    }

    [Fact]
    public void Sharing_hands_the_edited_project_to_the_panel_of_friends()
    {
        Make(Empty, "First");
        var project = Make(Empty, "Second", daysAgo: 1);
        ShowCreativeCanvas();
        Edit(1);
        Tap("Keys/Share");

        var friends = UIManager.Instance.Get<UIFriendsListPanel>()!;
        Assert.Equal((project.FolderPath, false), (friends.ProgramToShare?.FolderPath, friends.IsCollapsed));
    }

    [Fact]
    public void A_first_tap_previews_a_template_and_a_second_makes_one_project_of_it()
    {
        ShowCreativeCanvas();
        var content = UIManager.Instance.Get<UICreativeCanvasPanel>()!.Content;
        var collapsed = content.Height;
        Tap("Templates/Walker");
        var overlay = World.FindComponent<SelectedTemplateButton>()!.OverlayImage;
        var first = overlay.Sprite;
        World.StepSeconds(3);
        Assert.NotEqual(first, overlay.Sprite);
        Assert.True(content.Height > collapsed);
        Assert.Empty(Tiles);

        World.Tap("Templates/Walker");
        var project = AwaitOpening();
        Assert.Equal(("Walker 1", "TemplateIcon02.png", PaletteLevel.Level_2), (project.MetaData!.Name, project.PivraProjectMetaData!.icon, project.PaletteLevel));
        Assert.Single(FreePlayUtility.GetUserProjects());
    }

    [Fact]
    public void A_drag_sideways_brings_templates_that_found_no_room_and_one_upwards_moves_the_page()
    {
        for (var i = 0; i < 4; i++)
            Make(Empty, "Robot");
        ShowCreativeCanvas();
        var panel = UIManager.Instance.Get<UICreativeCanvasPanel>()!;
        var templates = FreePlayUtility.GetUserActivities(ModelType.CreativeCanvas);
        panel.TemplateContentController.Show([.. templates, .. templates]);
        Settle();
        var (row, page) = (World.FindComponent<TemplateRow>()!, panel.Content);

        World.Drag("Templates/Gate", by: new Vector2(-500, 40));
        Settle();
        Assert.Equal((true, 0), (row.HorizontalNormalizedPosition > 0.4f, page.AnchoredPosition.Y));

        var place = row.HorizontalNormalizedPosition;
        World.Drag(new Vector2(640, 600), new Vector2(600, 750));
        Settle();
        Assert.Equal(place, row.HorizontalNormalizedPosition, 0.01);
        var height = page.AnchoredPosition.Y;
        Assert.True(height > 100);

        World.TurnWheel(1);
        Assert.Equal(place, row.HorizontalNormalizedPosition, 0.01);
        Assert.True(page.AnchoredPosition.Y < height);

        panel.TemplateContentController.Show(templates);
        Assert.Equal(0, row.Content!.AnchoredPosition.X);
    }

    [Fact]
    public void Templates_stand_in_the_middle_of_a_wide_window()
    {
        World.Screen = new Screen(1920, 1080, 96);
        ShowCreativeCanvas();

        Assert.Equal(World.Screen.Width / 2, World.PointOn("Templates/Walker").X, 1f);
    }

    [Fact]
    public void The_template_of_another_box_says_so_in_place_of_a_preview()
    {
        ShowCreativeCanvas();
        Tap("Templates/Gate", "Templates/Zephyrail");

        Assert.True(World.FindComponent<PopupPanelController>()!.RemixRequirementPanel.IsVisible);
        Assert.False(World.FindComponent<TemplateContentController>()!.RectTransformAnimationController.IsExpanded);
    }

    [Fact]
    public void In_a_long_list_only_tiles_near_the_view_hold_pictures()
    {
        var projects = Enumerable.Range(0, 30).Select(index => Make(CatFreePlay, "P" + index, daysAgo: index)).ToList();
        projects[0].SaveBinaryData("thumbnail.png", new PixelTexture(4, 4).ToPng());
        ShowFreePlay();
        var thumbnail = Tiles[0].BackgroundIllustration.GetComponent<RawImage>()!;
        Whole.Until(() => thumbnail.Texture is not null);
        Assert.Equal((true, false), (Tiles[0].Body.ActiveSelf, Tiles[^1].Body.ActiveSelf));

        World.FindComponent<UIFreeplayPanel>()!.CenterOnProject(projects[^1]);
        Settle();
        Assert.Equal((false, null, true), (Tiles[0].Body.ActiveSelf, thumbnail.Texture, Tiles[^1].ActivityIllustration.Enabled));
        Edit(29);
        World.PointOn("Keys/Delete");
    }

    [Fact]
    public void A_tile_whose_grid_is_hidden_while_it_loads_has_its_picture_when_it_is_seen_again()
    {
        var project = Make(Walker, "First");
        project.SaveBinaryData("thumbnail.png", new PixelTexture(4, 4).ToPng());
        ShowCreativeCanvas();
        var (tile, grid) = (Tiles[0], World.FindComponent<ProjectsView>()!.Object);
        tile.Setup(project, columns: 3, setVisible: true, isNew: false);
        tile.SetInReach(true);

        grid.SetActive(false);
        tile.SetInReach(true);
        grid.SetActive(true);
        World.StepSeconds(1);

        Assert.NotNull(tile.BackgroundIllustration.GetComponent<RawImage>()!.Texture);
    }

    [Fact]
    public void A_tile_that_is_used_again_never_shows_the_picture_of_the_project_before()
    {
        Make(Walker, "First").SaveBinaryData("thumbnail.png", new PixelTexture(4, 4).ToPng());
        var second = Make(Empty, "Second", daysAgo: 1);
        second.DeleteFile("thumbnail.png");
        ShowCreativeCanvas();
        var tile = Tiles[0];
        tile.SetInReach(false);

        tile.SetInReach(true);
        tile.Setup(second, columns: 3, setVisible: true, isNew: false);
        tile.SetInReach(true);
        World.StepSeconds(1);

        Assert.Equal((null, true), (tile.BackgroundIllustration.GetComponent<RawImage>()!.Texture, tile.BackgroundIllustration.Placeholder.ActiveSelf));
    }

    [Fact]
    public void Copies_get_ids_that_no_project_has_and_leave_clutter_behind()
    {
        var source = Make(CatFreePlay, "Source");
        foreach (var file in new[] { "a/.DS_Store", "a/b.META", "thumbnail.png", "a/kept.json" })
            source.SaveText(file, "");

        var copy = FreePlayUtility.CreateProjectDuplicate(source, updateCreationDate: false, destinationFolder: "", copyThumbnail: false);
        var elsewhere = FreePlayUtility.MakeProjectCopyInFolder(source, PathUtility.InstallRootPath + "my.metal", copyThumbnail: true);

        Assert.Distinct(new[] { source, copy, Make(Walker, "Same moment") }.Select(project => project.PivraProjectMetaData!.id));
        Assert.Equal(source.LastModificationTime.AddSeconds(-1), copy.LastModificationTime);
        Assert.Equal(["a/kept.json"], copy.GetFilesInDirectory("a")!);
        Assert.Equal((false, true, source.GetProjectID()), (copy.FileExists("thumbnail.png"), elsewhere.FileExists("thumbnail.png"), elsewhere.GetProjectID()));
    }

    private void ComeBackToFreePlay()
    {
        Whole.Leave();
        Settle();
        if (Tiles.Count == 0)
            ShowFreePlay();
    }

    private void Rename(int cell, string typed)
    {
        World.Tap(Tiles[cell].NameTag);
        Settle();
        World.Strike(KeyCode.A, KeyCode.LeftControl);
        World.Type(typed);
        World.Strike(KeyCode.Enter);
    }
}
