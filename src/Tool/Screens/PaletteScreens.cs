/*
 * Shows the block palette over the sample program: each tab in turn, scrolled to its end, with
 * blocks of the child's own, and with contents swapped for those of a lesson or an activity. Each
 * screen passes through Open, which loads the sample and lets a second go by before the palette is
 * touched. The later methods then work on PaletteManager.Instance, which is shared state, so they
 * depend on Open having run first.
 */
using Cardboard;
using Engine.Input;
using Engine.Objects;
using Engine.Ui;
using Engine.Ui.Building;
using Programming;
using Programming.Palette;
using Programming.Persistence;

namespace Tool.Screens;

internal static class PaletteScreens
{
    /// <summary>
    /// Each entry serves twice: as it stands in the path to tap, and in lower case in the screen's
    /// name. "UserSounds" taps "Tabs/UserSounds" and is listed as "palette-usersounds", so the
    /// spelling must match the tab's object.
    /// </summary>
    private static readonly string[] Tabs = ["flowcontrol", "hardware", "sound", "sensor", "math", "variable", "advsensor", "advhardware", "UserSounds", "ModelBlock"];

    public static IEnumerable<ListedScreen> All =>
    [
        .. Tabs.Select(tab => new ListedScreen("palette-" + tab.ToLowerInvariant(), stage => Open(stage).Tap("Tabs/" + tab))),
        new("palette-scrolled", ShowScrolled),
        new("palette-own-blocks", ShowOwnBlocks),
        new("palette-lesson", ShowLesson),
        new("palette-model-tabs", ShowModelTabs),
    ];

    /// <summary>
    /// Hands back the world so that a caller can tap or step on the result at once.
    /// </summary>
    private static World Open(Stage stage)
    {
        CodingScreens.ShowSample(stage);
        stage.World.StepSeconds(1);
        return stage.World;
    }

    private static void ShowScrolled(Stage stage)
    {
        Open(stage);
        // The position is normalised, so 1 is the far end however wide the content is.
        PaletteManager.Instance.PaletteScrollView.HorizontalNormalizedPosition = 1;
    }

    /// <summary>One in each shape that a child can give it.</summary>
    private static void ShowOwnBlocks(Stage stage)
    {
        Open(stage).Tap("Tabs/ModelBlock");
        (BlockType Kind, BlockShape? Shape, int Lanes, string Color)[] blocks =
        [
            (BlockType.Trigger, null, 0, "Blue"), (BlockType.Instruction, null, 0, "CompositeBlock"),
            (BlockType.Instruction, BlockShape.Loop, 1, "Pink"), (BlockType.Instruction, BlockShape.LoopForever, 1, "Green"),
            (BlockType.Instruction, BlockShape.Context, 1, "Navy"), (BlockType.Instruction, BlockShape.End, 0, "Red"),
        ];
        // Blocks without a shape pass null and no lanes. The looping and context shapes get one
        // lane each, while End gets none.
        foreach (var (kind, shape, lanes, color) in blocks)
        {
            // The definitions go straight into the palette without passing through the editor.
            // Each has an empty canvas of its own but shares the current project's resource scope,
            // so a project must be open by now.
            PaletteUtil.AddNewBlockToPalette(
                new PCompositeBlockDefinition(kind, Category.Composite, 0, color, IconLibrary.Instance.RandomIconName(), [], color, shape, lanes, editable: true)
                {
                    canvas = new PCanvas(null, null, null),
                    colorName = color,
                    resourceScope = CanvasHandler.Instance.CurrentProject!.ResourceScope,
                });
        }
    }

    /// <summary>The tabs that only the palettes of activities have.</summary>
    private static void ShowModelTabs(Stage stage)
    {
        var world = Open(stage);
        string[] colorSets = ["FlowControl", "CompositeBlock", "CompositeBlock2", "CompositeBlock3", "CompositeBlock4", "SoftDevice"];
        // The pattern is anchored at both ends, so just the two blocks with exactly these names
        // pass. Both land in the tab "FlowControl", and this rule puts nothing in the other five.
        PaletteManager.Instance.LoadNewPaletteContent(new PalettePersistenceModel
        {
            Atomic = new PaletteContent
            {
                TabDefinitions = [.. colorSets.Select(name => new TabDefinition(name, name, false, false))],
                Contents = new FilterListTabRule([new Filter("TypeName", "^(Start|WaitForTime)$", new ConstantTabRule("FlowControl"))]),
            },
        });
        world.StepSeconds(0.5);
    }

    /// <summary>A few blocks without tabs, of which one is used up and one is pointed out.</summary>
    private static void ShowLesson(Stage stage)
    {
        var world = Open(stage);
        // The five named blocks go to the single tab "Tab0", which must be spelled alike in the
        // definition and in the rule. The consumable allows one Start.
        PaletteManager.Instance.LoadNewPaletteContent(new PalettePersistenceModel
        {
            Atomic = new PaletteContent
            {
                TabDefinitions = [new TabDefinition("Tab0", "FlowControl", false, false)],
                Contents = new FilterListTabRule([new Filter("TypeName", "^(Start|CountLoop|WaitForTime|DrivebaseBothSpeedSteeringDuration|PlaySound)$", new ConstantTabRule("Tab0"))]),
            },
            BlockConsumables = [new BlockConsumable { Name = "Start", Count = 1 }],
        });

        var handler = PaletteManager.Instance.PaletteHandler;
        // The factories come before the mark, so that there is something to make the star with
        // when PlaySound is marked. Both are the same function, so both kinds of marking look
        // alike.
        handler.SetMarkingFactories(Star, Star);
        handler.UpdateMarkingState("PlaySound", marked: true);

        RectTransform Star(string name) => world.CreateObject(name).Picture("Signs/Star", width: 56).Tinted(Paints.Yellow).TopRight().HeldAt(x: 0.7f, y: 0.7f).RectTransform;
    }
}
