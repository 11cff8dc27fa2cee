/*
 * Opens activities through the bridge with different ActivityData and checks the toolbar, the
 * palettes and the markings on blocks that result. Palettes are loaded through Show, which lets
 * the world run on before anything is asserted, and their files are looked for under CodePath.
 */
using Engine.Ui;
using Halix;
using Kivo.Logger;
using Programming;

namespace Pivra.Tests.Host;

/// <summary>The tools and palettes that the bridge gives an activity.</summary>
public sealed class ActivityLookTests : BridgeTest
{
    private static PaletteLoadingController Palettes => ZIBHub.PaletteLoadingController;

    /// <summary>
    /// Tells which palette is showing: the empty one has no Start block, while the project's own
    /// palette.json has.
    /// </summary>
    private static bool OffersStart => PaletteManager.Instance.GetBlockPaletteViewFromType("Start") is not null;

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void An_activity_chooses_its_tools_and_zooming_goes_with_undo(bool undo, bool duplicate)
    {
        Enter(ProgramOf("Start"), new ActivityData { ShowUndoRedoTool = undo, ShowDuplicateTool = duplicate });

        var bar = ToolbarButtonHandler.Instance!;
        Assert.Equal((undo, undo, duplicate), (bar.UndoRedoButtons.ActiveSelf, bar.ZoomToFitButton.ActiveSelf, bar.DuplicationButton.ActiveSelf));
    }

    [Fact]
    [MayLog("ZIBHub")]
    public void A_tutorials_palette_is_seeded_into_the_activitys_program_once_and_read_from_there_by_any_project()
    {
        // The activity's program is installed first and a second project in folder "7" is then
        // opened for the same activity, so the seeded file is looked for while another project is
        // open.
        Install(ProgramOf("Start"), new ActivityData { ShowNewCompositeBlockButton = true });
        Assert.True(Bridge.OpenProjectDirect(Activity, Install(ProgramOf("Start"), folder: "7")));
        var seeded = CodePath + "/emptyPalette.json";

        Show(Palettes.LoadEmptyPalette);
        Assert.False(OffersStart);
        Assert.Contains("\"AllowCompositeBlockEditing\": true", File.ReadAllText(seeded));

        // Spoiling the file shows that a later load reads it and doesn't seed it again: the load
        // reports an error and the text stays "broken".
        File.WriteAllText(seeded, "broken");
        Show(Palettes.LoadEmptyPalette);
        Assert.Equal((MessageType.GenericError, "broken"), (Assert.Single(Messages).Type, File.ReadAllText(seeded)));

        Show(() => Palettes.LoadPalette("palette.json"));
        Assert.True(OffersStart);
    }

    [Fact]
    public void Each_named_palette_ships()
    {
        Enter(ProgramOf("Start"));

        Show(Palettes.LoadModelBlockCreationPalette);
        Show(Palettes.LoadModelBlockDragPalette);
        Show(Palettes.LoadSoundBlockPalette);

        Assert.Equal(3, Directory.GetFiles(CodePath, "*Palette.json").Length);
        // The files alone don't prove that they could be read; a palette that failed to load would
        // have left a message.
        Assert.Empty(Messages);
    }

    [Fact]
    [MayLog("PaletteHandler")]
    public void A_marking_is_made_once_and_without_a_factory_a_stand_by_tells_so()
    {
        Enter(ProgramOf("Start"));
        var (palette, marked) = (Facade.PaletteHandler, new List<string>());

        // No factories are set yet, so this call has to log an error and not throw.
        palette.UpdateMarkingState("Start", true);
        Assert.Contains(Logged(LogLevel.ERROR), text => text.StartsWith("blockMarkingFactory not set"));

        palette.RemoveAllMarkings();
        palette.SetMarkingFactories(Mark, _ => Mark("tab"));
        palette.UpdateMarkingState("Start", true);
        // The repeated call must not reach the factories again, or marked would hold more than its
        // two names. Sorting them leaves open which factory is called first.
        palette.UpdateMarkingState("Start", true);
        Assert.Equal(["Start", "tab"], marked.Order(StringComparer.Ordinal));

        RectTransform Mark(string name)
        {
            marked.Add(name);
            return World.CreateObject(name).AddComponent<RectTransform>();
        }
    }

    /// <summary>
    /// Loads a palette and gives the world half a second, so that the views and messages are there
    /// to be checked.
    /// </summary>
    private void Show(Action load)
    {
        load();
        World.StepSeconds(0.5);
    }
}
