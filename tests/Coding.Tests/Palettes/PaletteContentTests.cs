/*
 * Drives the real palette and compares what it offers with expected names. A test opens a project
 * with a palette written as JSON, changes something through the manager, the state controller or a
 * tap on a tab, and then reads the strip back as one string of block names in order from left to
 * right. Expected strings therefore check content and order at once. The manager, the state
 * controller and the feature switches are singletons, so settings are made before the project
 * opens and its palette is built.
 */
using Engine.Resources;
using Engine.Ui;
using Modules.Common.Features;
using Programming;
using Programming.Palette;
using Programming.Persistence;

namespace Coding.Tests.Palettes;

/// <summary>Which tabs there are, and which blocks in them.</summary>
public sealed class PaletteContentTests : PaletteTest
{
    [Fact]
    public void The_default_palette_can_draw_every_block_that_it_offers()
    {
        Open("Start");
        Assert.Equal("flowcontrol hardware sound sensor math variable advsensor advhardware UserSounds ModelBlock", TabNames);
        Assert.Matches("^Start .* End$", Offered);
        Assert.NotNull(World.Find("PaletteCanvas/PaletteView(Clone)/ScrollView/Viewport/Content/PaletteBlockStart"));

        // The names are read once, before the loop, so choosing a tab cannot change the list being
        // walked.
        foreach (var tab in TabNames.Split(' '))
        {
            Choose(tab);
            Assert.NotEmpty(Offered);
            // The word boundaries make these match as whole names, so a longer name that merely
            // contains one of them does not fail the test.
            Assert.DoesNotMatch(@"\b(TiltSensorX|VMGetVariable|Parameter-N1)\b", Offered);
        }
    }

    [Theory]
    [InlineData(FeatureManager.Mode.None, false)]
    [InlineData(FeatureManager.Mode.Release, true)]
    public void Notes_are_offered_only_where_they_are_kept(FeatureManager.Mode mode, bool areOffered)
    {
        FeatureManager.Instance.Enable(FeatureManager.Feature.CommentBlocks, mode);
        Open("Start");

        Assert.Equal(areOffered, Offered.Contains("Comment"));
    }

    [Theory]
    [InlineData("EmptyPalette", "", false)]
    [InlineData("EmptyPaletteCompositeEditing", "", true)]
    [InlineData("ModelBlockCreationPalette", "NewCompositeBlockButton Dance", true)]
    [InlineData("ModelBlockDragPalette", "Dance", true)]
    [InlineData("SoundBlockCreationPalette", "NewSoundBlockButton Moo", true)]
    public void The_palettes_of_tutorials_have_only_the_childs_own_blocks(string name, string offered, bool allowsEditing)
    {
        // One block of each kind is in the project, so a palette that mixed them up would show
        // Dance among the sounds or Moo among the models.
        var sound = Composite("Moo", CanvasOf("Start"));
        sound.category = Category.UserSound;
        OpenWith(ThreeTabs, Composite("Dance", CanvasOf("Start")), sound);

        Manager.LoadNewPaletteContent(JsonParser.Parser.DeserializeJson<PalettePersistenceModel>(World.Resources.Load<TextResource>(name)!.Text));
        World.StepSeconds(0.5);

        Assert.Equal((offered, allowsEditing, true), (Offered, State.AllowCompositeBlockEditing, Strip.IsActiveAndEnabled));
        // The strip is active although no tab is visible: these palettes show their blocks without
        // a choice of tabs.
        Assert.DoesNotContain(Manager.PaletteUIController.Tabs, tab => tab.Object.ActiveSelf);
    }

    /// <summary>
    /// ThreeTabs fills in just the main program's part. Inside Dance the tabs come from the file in
    /// the documents, which must exist before the project opens; back on the main canvas the
    /// project's own tabs return with B still selected.
    /// </summary>
    [Fact]
    public void What_a_project_leaves_out_comes_from_the_default_palette_in_the_documents()
    {
        Directory.CreateDirectory(UrlUtil.DocFolderPath.AbsoluteDiskPath);
        File.WriteAllText(UrlUtil.DocFolderPath.Combine("DefaultPalette.json").AbsoluteDiskPath, """{ "Atomic": { "TabDefinitions": [{ "Name": "Mine" }] } }""");
        OpenWith(ThreeTabs, Composite("Dance", CanvasOf("Start")));
        Choose("B");

        Edit("Dance");
        Assert.Equal("Mine", TabNames);
        BackToMainCanvas();
        Assert.Equal("B", State.SelectedTabDefinition!.Name);
    }

    [Theory]
    [InlineData(false, "Start WaitForTime")]
    [InlineData(true, "WaitForTime Start")]
    public void Reversing_shows_only_where_the_host_skips_the_sorting(bool skipsSorting, string offered)
    {
        // With sorting, the order left by the reverse rule is overwritten and Start comes first
        // again; without it, WaitForTime stays in front.
        Manager.PaletteHandler.SkipPostFilterSorting = skipsSorting;
        OpenWith("'Atomic': { 'TabDefinitions': [{ 'Name': 'A' }], 'Contents': [{ 'Field': '0', 'Value': '^(Start|WaitForTime)$', 'Tab': { 'special': 'reverse', 'Tab': 'A' } }] }");
        Assert.Equal(offered, Offered);
    }

    [Fact]
    public void A_lower_level_takes_blocks_and_empty_tabs_away_and_leaves_the_open_tab_open()
    {
        Manager.PaletteHandler.EmptyTabsHidden = true;
        Open("Start");
        Choose("UserSounds");

        Manager.SetPaletteViewLevel(PaletteLevel.Level_1);
        // Compared with the default tabs, variable, advsensor and advhardware are gone, since
        // nothing in them is left at level 1. UserSounds stays because its button counts as
        // content.
        Assert.Equal("flowcontrol hardware sound sensor math UserSounds ModelBlock", TabNames);
        Assert.Equal(("NewSoundBlockButton", 1), (Offered, Project.metaData!.paletteLevel));
        Choose("sound");
        Assert.Equal("PlaySound", Offered);

        // The sound tab is not chosen again: the level change itself refills the open tab, which
        // now has PlaySoundLooping too.
        Manager.SetPaletteViewLevel(PaletteLevel.Level_2);
        Assert.StartsWith("PlaySound PlaySoundLooping", Offered);
    }

    /// <summary>
    /// The three faults are a tab name used twice, contents sent to a tab that is not defined, and
    /// a limit without a block name.
    /// </summary>
    [Theory]
    [InlineData("'Atomic': { 'TabDefinitions': [{ 'Name': 'A' }, { 'Name': 'A' }] }")]
    [InlineData("'Atomic': { 'Contents': 'Nowhere' }")]
    [InlineData("'BlockConsumables': [{ 'Count': 1 }]")]
    public void A_broken_palette_of_the_host_changes_nothing(string palette)
    {
        OpenWith(ThreeTabs);
        Assert.ThrowsAny<Exception>(() => Manager.LoadNewPaletteContent(Read(palette)));

        // Rebuilding from the stored definition would bring to light a broken palette that had
        // been kept despite the exception.
        State.LoadPaletteDefinition();
        State.ShowPaletteForMainProgram();
        Assert.Equal("A B Own", TabNames);
    }

    [Fact]
    public void A_project_whose_palette_is_broken_does_not_open_and_the_next_one_does()
    {
        Assert.False(Open(Load(Store(CanvasOf("Start"))), Read("'Atomic': { 'Contents': 'Nowhere' }")));
        Assert.Contains("Nowhere", Assert.Single(Messages).Text);

        OpenWith(ThreeTabs);
        Assert.Equal("Start WaitForTime End", Offered);
    }

    [Fact]
    public void The_host_adds_and_removes_blocks_until_the_next_build()
    {
        OpenWith(ThreeTabs);
        Manager.AddBlockToActiveTabDefinition("PlaySound", atomicLevel: true);
        Manager.AddBlockToTabDefinition("Own", "CountLoop", atomicLevel: true);
        Manager.RemoveBlockFromActiveTabDefinition("Start", atomicLevel: true);

        // None of these four calls shows in the result: they name a block that tab B already has,
        // an unknown block, an unknown tab, and a block in a tab that is not open.
        Manager.AddBlockToActiveTabDefinition("EncMotorSpeed", atomicLevel: true);
        Manager.AddBlockToActiveTabDefinition("Nonsense", atomicLevel: true);
        Manager.AddBlockToTabDefinition("Nowhere", "WhileLoop", atomicLevel: true);
        Manager.RemoveBlockFromTabDefinition("Own", "CountLoop", atomicLevel: true);
        Assert.Equal("WaitForTime End PlaySound", Offered);

        Choose("Own");
        Assert.Equal("CountLoop", Offered);
        Choose("A");
        Assert.Equal("WaitForTime End PlaySound", Offered);
        // Setting a level builds the strip from the palette's rules again, so Start is back and
        // PlaySound is gone.
        Manager.SetPaletteViewLevel(PaletteLevel.Level_3);
        Assert.Equal("Start WaitForTime End", Offered);
    }

    /// <summary>
    /// In the parameters, the position of a letter is the index of the parameter and a dash leaves
    /// that index free. With "-B", index 0 is free and offers B1 and N1, index 1 is Boolean and
    /// offers B2, and the next free place offers B3 and N3. StripParameter-1 is missing for a
    /// reporter, and for a block in use that has no lane yet.
    /// </summary>
    [Theory]
    [InlineData(BlockType.Instruction, "", false, 0, "Parameter-B1 Parameter-N1 StripParameter-1")]
    [InlineData(BlockType.Instruction, "N", false, 0, "Parameter-N1 StripParameter-1 Parameter-B2 Parameter-N2")]
    [InlineData(BlockType.Instruction, "-B", false, 0, "Parameter-B1 Parameter-N1 StripParameter-1 Parameter-B2 Parameter-B3 Parameter-N3")]
    [InlineData(BlockType.Reporter, "", false, 0, "Parameter-B1 Parameter-N1")]
    [InlineData(BlockType.Instruction, "", true, 0, "Parameter-B1 Parameter-N1")]
    [InlineData(BlockType.Instruction, "", true, 1, "Parameter-B1 Parameter-N1 StripParameter-1")]
    public void A_composite_block_is_offered_the_parameters_that_it_can_have(BlockType kind, string parameters, bool isInUse, int lanes, string offered)
    {
        var edited = Composite("Dance", kind == BlockType.Reporter ? CanvasOf() : CanvasOf("Start"));
        (edited.blockType, edited.numberOfInnerSequences, edited.outputType) = (kind, lanes, kind == BlockType.Reporter ? PDataType.Num : null);
        var main = CanvasOf(isInUse ? "Dance" : "Start");
        // The use on the main canvas gets as many inner sequences as the definition has lanes, so
        // that the two agree.
        main.positionedSequences[0].PositionedObject.instructions[0].innerSequences = lanes > 0 ? [new PSequence()] : null;
        Open(Store(main, edited, Composite("Other", CanvasOf("Start"))));
        Choose("ModelBlock");
        Assert.Equal("NewCompositeBlockButton Dance Other", Offered);

        Edit("Dance");
        var context = Handler.CurrentProject!.CurrentCanvasModus!;
        foreach (var (index, type) in parameters.Index().Where(place => place.Item != '-'))
            context.BlockDefinition!.SetParameterDefinition(index, new ParameterDefinition("p", type == 'N' ? ParameterValueType.Number : ParameterValueType.Boolean, "None"));
        // The strip does not have to follow the definition by itself, so it is refreshed after the
        // parameters are set.
        State.UpdateActiveTab();

        Assert.Equal($"NewCompositeBlockButton {offered} SetBlockColor Other", Offered);
    }

    [Fact]
    public void The_two_blocks_for_one_parameter_show_their_kinds()
    {
        Open(Store(CanvasOf("Start"), Composite("Dance", CanvasOf("Start"))));
        Edit("Dance");
        Choose("ModelBlock");

        Assert.Equal(("icnParamBool", "icnParamPlain"), (SignOn("Parameter-B1"), SignOn("Parameter-N1")));

        // Single fails unless exactly one active Kind image is there, so two signs shown at once
        // would be noticed.
        static string SignOn(string typeName) =>
            View(typeName).Object.GetComponentsInChildren<Image>(withInactive: false).Single(image => image.Object.Name == "Kind").Sprite!.Name;
    }

    [Fact]
    public void A_deleted_block_leaves_the_strip_and_comes_back_to_its_place_behind_both_buttons()
    {
        // The first filter has no tab, so blocks whose type name starts with a slash are claimed
        // there and never reach the Composite filter behind it.
        OpenWith(
            """
            'Atomic': {
              'TabDefinitions': [{ 'Name': 'Own', 'ShowNewCompositeBlockButton': true, 'ShowNewSoundBlockButton': true }],
              'Contents': [{ 'Field': 'TypeName', 'Value': '^/' }, { 'Field': 'Category', 'Value': 'Composite', 'Tab': 'Own' }]
            }
            """,
            Composite("Dance", CanvasOf("Start")),
            Composite("Jump", CanvasOf("Start")));
        const string buttons = "NewCompositeBlockButton NewSoundBlockButton";

        PaletteUtil.DeleteBlockWithAnimation(View("Dance"), registerUndoEvent: true, null);
        // A second lets the animation end before the strip is read.
        World.StepSeconds(1);
        Assert.Equal(($"{buttons} Jump", false, (1, 0)), (Offered, Handler.HasCompositeBlock("Dance"), Steps));

        UndoRedoListener.Instance.Undo();
        World.StepSeconds(1);
        // Dance is in front of Jump again, behind the two buttons, and its width and scale show no
        // trace of the animation.
        Assert.Equal(($"{buttons} Dance Jump", 189, 1), (Offered, View("Dance").RectTransform.Width, View("Dance").Transform.LocalScale.X));

        UndoRedoListener.Instance.Redo();
        World.StepSeconds(1);
        Assert.Equal(($"{buttons} Jump", false), (Offered, Handler.HasCompositeBlock("Dance")));
    }
}
