/*
 * Checks how the parts around the strip look: help pictures, markings on tabs and blocks, the tab
 * bar with its coloured line, and a button that asks for confirmation. The constructor opens a
 * project with three tabs and a block named Dance, and the tests change it through the manager,
 * the handler or input. Frames are stepped before sizes and icons are read, because layout and
 * animations need them.
 */
using System.Numerics;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Ui;
using Programming;

namespace Coding.Tests.Palettes;

public sealed class PaletteViewTests : PaletteTest
{
    public PaletteViewTests() => OpenWith(ThreeTabs, Composite("Dance", CanvasOf("Start")));

    [Theory]
    [InlineData("WaitForTime", 164, 154)]
    [InlineData("DrivebaseBothSpeedTank", 236, 154)]
    [InlineData("DrivebaseBothSpeedTankDuration", 332, 154)]
    [InlineData("Start", 186, 154)]
    [InlineData("EventStart", 211, 154)]
    [InlineData("CountLoop", 250, 154)]
    [InlineData("IfSwitch", 258, 154)]
    [InlineData("TimerRead", 144, 87)]
    [InlineData("Clamp", 304, 87)]
    [InlineData("PlusOperator", 249, 119)]
    [InlineData("Comment", 200, 154)]
    public void A_picture_for_help_is_as_large_as_the_slot_and_does_nothing(string typeName, float width, float height)
    {
        EngineObject? picture = null;
        // The picture arrives through the callback, so frames have to pass before it is used.
        Manager.CreateHelpBlockPaletteView(BlockDefinitionManager.Instance.GetBlockDefinition(typeName)!, made => picture = made);
        World.Step(3);

        Assert.Equal(new Vector2(width + 25, height), picture!.GetComponent<RectTransform>()!.Size);
        // Transforms and graphics are the only parts allowed, even among inactive ones, so nothing
        // in the picture can react to input.
        Assert.All(picture.GetComponentsInChildren<Component>(withInactive: true), part => Assert.True(part is Transform or Graphic));
        Assert.Contains(picture.GetComponentsInChildren<Image>(), image => image.Sprite?.Name == typeName);
    }

    [Fact]
    public void A_tab_is_marked_while_one_of_its_blocks_is()
    {
        var handler = Manager.PaletteHandler;
        handler.EmptyTabsHidden = true;
        handler.SetMarkingFactories(NewMarking, NewMarking);
        handler.UpdateMarkingState("EncMotorSpeed", true);
        handler.UpdateMarkingState("EncMotorBrake", true);
        handler.UpdateMarkingState("End", true);
        // End is in the open tab, so both it and tab A are marked. The two motor blocks are in a
        // closed tab and show up just as the mark on B.
        Assert.Equal("A B End", Marked());

        Choose("B");
        handler.UpdateMarkingState("EncMotorBrake", false);
        handler.UpdateMarkingState("End", false);
        // B keeps its mark because EncMotorSpeed is still marked; one remaining block is enough.
        Assert.Equal("B EncMotorSpeed", Marked());

        // Own now holds nothing but Dance, so deleting Dance empties the tab and hides it. The
        // marks must survive both the new palette and the change of tabs.
        Manager.LoadNewPaletteContent(Read(ThreeTabs.Replace("'Category', 'Value': 'Composite'", "'TypeName', 'Value': 'Dance'")));
        Assert.Equal("B EncMotorSpeed", Marked());
        Handler.DeleteCompositeBlockDefinition("Dance");
        Assert.Equal(("A B", "B EncMotorSpeed"), (TabNames, Marked()));
        handler.RemoveAllMarkings();
        Assert.Equal("", Marked());

        // Each marking is named after its target, so the last word says what is marked. Sorting
        // makes the order of the search irrelevant.
        string Marked() => string.Join(' ', World.FindComponents<MarkingSlot>().SelectMany(slot => slot.Transform.Children).Select(mark => mark.Object.Name.Split(' ')[^1]).Order());
    }

    [Fact]
    public void The_open_tab_colours_the_line_and_keeps_its_place_when_many_tabs_get_narrower()
    {
        // Just T20 has the colour Math, so the line can get it from no other tab.
        var tabs = string.Join(',', Enumerable.Range(0, 24).Select(number => $"{{ 'Name': 'T{number}', 'HexColor': '{(number == 20 ? "Math" : "ABCDEF")}' }}"));
        Manager.LoadNewPaletteContent(Read($"'Atomic': {{ 'TabDefinitions': [{tabs}] }}"));
        World.Step();
        Choose("T20");
        // The screen shrinks after the choice, so the background has to follow a tab that has
        // already moved.
        World.Screen = new Screen(1600, 800, 96);
        World.Step(3);

        var bar = Manager.PaletteUIController;
        var open = bar.Tabs[20];
        Assert.Equal(open.Transform.Position.X, open.BackgroundImage.Transform.Position.X, 1e-4);
        Assert.Equal(open.RectTransform.Width, open.BackgroundImage.RectTransform.Width, 1e-2);
        Assert.Equal(BlockCategoryColorLibrary.Instance.GetColorFromName("Final_Math_Top"), bar.PaletteLine.GetComponent<Image>()!.Material!["_TopColor"].Color);
    }

    [Fact]
    public void A_confirm_button_takes_two_taps_acts_once_and_rests_while_its_block_is_in_use()
    {
        var confirmed = 0;
        var button = World.Instantiate(new Template("Delete", ConfirmButtonTemplate.BuildDelete), PaletteCanvas.Instance.Transform).GetComponent<ConfirmPaletteBlockButton>()!;
        LayerManager.SetLayer(button.Transform, LayerManager.RenderLayer);
        button.ShowButton(() => confirmed++, "Dance");
        Choose("Own");
        Tap();
        Assert.Equal((0, button.ConfirmIcon), (confirmed, button.Image.Sprite));

        Take("Dance", new Vector2(1000, 500));
        Tap();
        // With Dance on the canvas the tap neither confirms nor leaves the icon scaled.
        Assert.Equal((0, button.DisabledIcon, Vector3.One), (confirmed, button.Image.Sprite, button.Image.Transform.LocalScale));

        // Dropping the block on the palette removes it, and the button starts afresh: the tap from
        // before no longer counts.
        World.Drag(Grip(BlockOf("Dance")), new Vector2(900, 60));
        World.StepSeconds(0.5);
        Assert.Equal(button.DefaultIcon, button.Image.Sprite);
        // The first tap asks, the second confirms, and the third must not confirm again.
        Tap();
        Tap();
        Tap();
        Assert.Equal(1, confirmed);

        void Tap()
        {
            World.Tap(button);
            World.StepSeconds(0.5);
        }
    }
}
