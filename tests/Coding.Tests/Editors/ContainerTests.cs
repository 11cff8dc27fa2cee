/*
 * Checks how an editor for a block's value is chosen, opened, switched and closed. Most tests put
 * a block on the canvas, tap its literal through EditValue, send keys or clicks, and then compare
 * two things: the text the literal shows and Number, the value the parameter has taken. The two
 * may differ while a number pad is open, because typed text counts only when the pad is left. The
 * sweep at the end opens the editor of every built-in block's parameters and demands that looking
 * at a value leaves it unchanged.
 */
using System.Numerics;
using Engine.Input;
using Modules.Common.Input;
using Programming;
using static Programming.ValueFlavourType;

namespace Coding.Tests.Editors;

public sealed class ContainerTests : EditorTest
{
    /// <summary>
    /// The order of the names counts, because they are compared as one joined string. A range
    /// without both ends takes the slider from a Time value, while a rotation keeps its dial. The
    /// value type matters as well as the flavour: HubColorOut gives a library for a number but only
    /// the pad for a string.
    /// </summary>
    [Theory]
    [InlineData(ParameterValueType.Number, Speed, true, "VerticalSlider NumberPad")]
    [InlineData(ParameterValueType.Number, RotationPosition, false, "RotationDial NumberPad")]
    [InlineData(ParameterValueType.Number, Time, true, "HorizontalSlider NumberPad")]
    [InlineData(ParameterValueType.Number, Time, false, "NumberPad")]
    [InlineData(ParameterValueType.Number, HubColorOut, true, "SmallLibrary")]
    [InlineData(ParameterValueType.Boolean, Speed, true, "SmallLibrary")]
    [InlineData(ParameterValueType.String, HubColorOut, true, "NumberPad")]
    public void The_editors_suit_the_value(ParameterValueType type, ValueFlavourType flavour, bool isClosed, string editors) =>
        Assert.Equal(editors, string.Join(' ', AdornerViewFactory.AdornerTypeToViewType(type, new BuiltinValueFlavour(flavour), isClosed)));

    [Fact]
    public void The_value_goes_from_editor_to_editor_and_only_the_one_shown_hears_keys()
    {
        // A percentage opens with the slider, which ignores digits, so 7 does nothing and Minus
        // takes 50 to 49.
        EditValue(BlockWith(Percentage, value: 50));
        World.Strike(KeyCode.Digit7);
        World.Strike(KeyCode.Minus);
        Assert.Equal("49", Literal.DisplayText.Text);

        // The pad now hears the keys and the slider does not: Right would otherwise have moved the
        // value. The text reads 8.5 while the parameter still holds 49.
        Switch();
        World.Strike(KeyCode.Digit8);
        World.Strike(KeyCode.Period);
        World.Strike(KeyCode.Digit5);
        World.Strike(KeyCode.Right);
        Assert.Equal(("8.5", 49, true), (Literal.DisplayText.Text, Number, PlayerOptions.UseNumpad));

        // Tab leaves the pad, which commits 8.5. The slider can only show 8, but it writes nothing
        // back unless it is moved, so 8.5 survives the closing.
        World.Strike(KeyCode.Tab);
        Settle();
        Assert.Equal((8, false), (World.FindComponent<DynamicFillSlider>()!.Value, PlayerOptions.UseNumpad));
        World.Strike(KeyCode.Escape);
        Assert.Equal(8.5f, Number);
    }

    [Fact]
    public void Escape_closes_the_editor_before_it_goes_back()
    {
        var backs = 0;
        // This job stands for whatever Escape does outside an editor. It is registered before the
        // editor opens, yet the editor must get the key first, so the count stays 0 until the
        // second strike.
        KeyboardInputManager.Instance.AddKeyDownJob(this, () => backs++, KeyCode.Escape);
        EditValue(BlockWith(Plain));

        World.Strike(KeyCode.Escape);
        Assert.Equal((0, null), (backs, Container));
        World.Strike(KeyCode.Escape);
        Assert.Equal(1, backs);
    }

    [Fact]
    public void Once_closed_it_hears_no_more_keys()
    {
        EditValue(BlockWith(Percentage, value: 50));

        // Ends the interaction without a key. A slider that still listened would turn the
        // following Minus into 49.
        InteractionLifespan.SetInteraction(null);
        World.Strike(KeyCode.Minus);

        Assert.Equal((50, "50"), (Number, Literal.DisplayText.Text));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_tap_on_a_block_or_on_the_ground_closes_it_with_what_was_typed(bool onBlock)
    {
        var block = BlockWith(Plain);
        EditValue(block);
        World.Strike(KeyCode.Digit6);

        // The second pixel lies on empty canvas, away from the block that EditValue brings to
        // (640, 560). Either click must commit the typed 6 as well as close the editor.
        World.Click(onBlock ? Grip(block) : new Vector2(200, 500));

        Assert.Equal((6, null), (Number, Container));
    }

    [Fact]
    public void An_editor_that_is_closed_on_its_way_is_not_reported()
    {
        var block = BlockWith(Plain);
        Put(block);
        // EditValue would wait until the editor is open and reported. Here the literal is clicked
        // and the interaction ended with no frame between, near the right edge where the view has
        // to move first. Settle then gives a late report the time to show up.
        Aim(block.Parameters[0], new Vector2(1270, 560));

        Literal.OnPointerClick(new(null));
        InteractionLifespan.SetInteraction(null);
        Settle();

        Assert.Empty(Opened);
    }

    [Fact]
    public void Every_member_of_every_enumeration_has_a_picture_or_a_colour()
    {
        foreach (var flavour in Enum.GetValues<ValueFlavourType>().Select(type => new BuiltinValueFlavour(type)).Where(each => each.Category == ValueFlavourCategory.Enum))
        {
            // The flavour is created in this loop, so the match has to be by value and not by
            // reference. Exactly one library may exist for each enumeration.
            var model = Assert.Single(AdornerViewFactory.Instance.SmallLibraries, each => each.ValueFlavour == flavour);
            Assert.Distinct(model.SmallLibItems.Select(item => item.FlavourDependentValueIndex));
            // An item may lack an icon only in a library of colours.
            Assert.All(model.SmallLibItems, item => Assert.True(item.NormalIcon is not null || model.SmallLibType == SmallLibType.Color, $"{flavour} {item.Name}"));
        }
    }

    [Fact]
    [MayLog("PlayCanvasValueChannel")]
    public void Every_parameter_of_every_block_opens_its_editor_and_keeps_its_value()
    {
        // OfType also drops the nulls, so names without a built-in definition fall out here, and
        // blocks without parameters after them.
        var blocks = BlockDefinitionManager.Instance.BlockDefinitionMetadataViews
            .Select(known => BlockDefinitionManager.Instance.GetBuiltinBlockDefinition(known.TypeName))
            .OfType<IBlockDefinition>()
            .Select(BlockModelFactory.CreateBlock)
            .Where(block => block.Parameters.Count > 0)
            .ToList();
        // Without this, an empty list would let the loop below pass without checking anything.
        Assert.NotEmpty(blocks);
        blocks.ForEach(Put);

        Assert.All(blocks.SelectMany(block => block.Parameters), parameter =>
        {
            Aim(parameter, new Vector2(World.Random.Next(1280), World.Random.Next(800)));
            // Read after Aim, since Aim is what points Literal at this parameter.
            var (before, shown) = (Literal.GetValue(), Literal.DisplayText.Text);

            // Called on the literal itself rather than through a pixel, because all the blocks
            // share one canvas and another could lie on top.
            Literal.OnPointerClick(new(null));
            if (parameter.ValueFlavour!.Category == ValueFlavourCategory.BigLib)
                LookAtLibraryAndLeave();
            else
                LookAtEditorAndLeave();

            Assert.Null(InteractionLifespan.CurrentInteraction);
            // True and 1 both convert to 1, so a boolean that came back as a number would go
            // unnoticed without comparing the type too.
            Assert.Equal((Convert.ToSingle(before), before is bool, shown), (Number, Literal.GetValue() is bool, Literal.DisplayText.Text));
        });
        Assert.Equal((0, 0), Steps);
        Assert.Empty(World.Log.Errors);
    }

    private void LookAtEditorAndLeave()
    {
        Settle();
        AssertOnScreenBesideLiteral();
        // Exactly one item must be marked, so the current value has to match one and only one
        // item.
        if (Container.ActiveAdorner is SmallLibAdorner picker)
            Assert.Single(picker.SmallLibViews, view => view.Toggle.IsOn);
        World.Strike(KeyCode.Escape);
    }

    private void LookAtLibraryAndLeave()
    {
        Assert.IsType<BigLibLifespan>(InteractionLifespan.CurrentInteraction);
        // Both waits are longer than Settle's 0.2 seconds. The second is needed because the caller
        // checks straight afterwards that no interaction is left.
        World.StepSeconds(0.6);
        World.Strike(KeyCode.Escape);
        World.StepSeconds(0.6);
    }
}
