/*
 * Checks the pickers, the editors that offer a fixed set of items, where a tap takes effect at
 * once and without Enter. Most tests open a picker by way of a literal and compare Offered, the
 * item names in order with the chosen one starred. The others build the adorner directly through
 * AdornerViewFactory, to control the bounds or to show two pickers in one container. Host locks
 * are tested with the same reported rectangles that a click is aimed at.
 */
using System.Numerics;
using Engine.Input;
using Modules.Common.Features;
using Programming;
using Tests;
using static Programming.AdornerViewFactory;

namespace Coding.Tests.Editors;

public sealed class PickerTests : EditorTest
{
    private SmallLibAdorner Picker => World.FindComponent<SmallLibAdorner>()!;

    /// <summary>
    /// Names are joined by spaces, so a name that contained one could not be told from two items. A
    /// star means that the item's selected image is active.
    /// </summary>
    private string Offered => string.Join(' ', Picker.SmallLibViews.Select(view => (view.SelectedImage.Object.ActiveSelf ? "*" : "") + view.SmallLibItem.Name));

    [Fact]
    public void It_offers_what_the_parameter_allows_and_a_tap_counts_at_once()
    {
        // The bounds run from -1 to 3 and let in five items: Internal is -1, A is 0, B is 1, C is
        // 2 and D is 3.
        EditValue(BlockWith(ValueFlavourType.HubPort, value: 1, min: -1, max: 3));
        Assert.Equal(("Internal A *B C D", new Vector2(119.5f, 97.1f)), (Offered, Picker.AdornerPreferredNonRetinaSize));

        World.Tap("Item D");
        Assert.Equal(("Internal A B C *D", 3, "D"), (Offered, Number, Literal.DisplayText.Text));
    }

    [Fact]
    public void A_port_keeps_to_what_its_block_is_plugged_into()
    {
        var (motor, port) = (Instruction("SynchroTachoMotorSpeedSteering"), Value("KivoDeviceAddressAndPortSelection"));
        // The port block has to sit in the motor block before Put, because Put refreshes the
        // flavours and the choice depends on what the block is plugged into. The motor block
        // narrows it to the pairs AB and CD.
        Plug(port, motor, 0);
        Put(motor);
        Aim(port.Parameters[1]);
        Literal.OnPointerClick(new(null));

        Assert.Equal("*AB CD", Offered);
    }

    [Fact]
    public void The_arrows_go_round_and_tab_is_not_the_headers()
    {
        EditValue(Instruction("WaitForTrue"));
        Assert.Equal("True *False", Offered);

        // False is the last item, so Right goes round to True, and Left goes back round to False.
        // Tab then moves on like Right and leaves the number pad option alone.
        World.Strike(KeyCode.Right);
        Assert.Equal(true, Literal.GetValue());
        World.Strike(KeyCode.Left);
        Assert.Equal(false, Literal.GetValue());
        World.Strike(KeyCode.Tab);
        Assert.Equal((true, false), (Literal.GetValue(), PlayerOptions.UseNumpad));
    }

    [Fact]
    public void A_lock_leaves_only_the_items_that_the_host_names()
    {
        var closed = new List<IAdornerInfo>();
        Host.OnAdornerClosed += closed.Add;
        EditValue(BlockWith(ValueFlavourType.SmallInteger));
        var info = Assert.Single(Opened);
        var valuesOnTap = new List<float>();
        var allowed = new Dictionary<int, Action?> { [4] = () => valuesOnTap.Add(Number) };

        // The same block and type in another object does not lock anything: the click on item 2
        // that follows still sets the value to 2.
        Host.AdornerLockRequest(new AdornerInfo(info.BlockId, "Number", []), allowed);
        World.Click(ReportedPixel(2));
        // With the reported object itself the lock holds, and item 7 is ignored. The action of
        // item 4 runs before the value is taken, so it still reads 2. On the number pad the action
        // comes after the key.
        Host.AdornerLockRequest(info, allowed);
        World.Click(ReportedPixel(7));
        World.Click(ReportedPixel(4));
        Assert.Equal([2], valuesOnTap);

        World.Strike(KeyCode.Escape);
        Assert.Equal(4, Number);
        Assert.Same(info, Assert.Single(closed));
        // Once the editor has closed, its info can no longer be used for a lock.
        Assert.False(Host.AdornerLockRequest(info, allowed));
    }

    [Fact]
    public void An_infinite_bound_is_none_and_items_for_developers_are_theirs_alone()
    {
        var flavour = new BuiltinValueFlavour(ValueFlavourType.Time);
        SmallLibItem Item(int value, bool isHidden = false) => new() { Name = $"{value}", FlavourDependentValueIndex = value, DevelopmentOnly = isHidden };
        // The bounds of -0.5 and infinity drop -1 but keep 20000, since an infinite bound limits
        // nothing. Item 1 lies inside them and is missing only because its feature is off.
        AdornerViewFactory.Instance.SmallLibraries.Add(new SmallLibModel
        {
            ValueFlavour = flavour,
            ParameterValueType = ParameterValueType.Number,
            SmallLibItems = [Item(-1), Item(0), Item(1, isHidden: true), Item(20_000)],
        });
        FeatureManager.Instance.Enable(FeatureManager.Feature.EnableDevelopmentEnumOptions, FeatureManager.Mode.None);

        AdornerViewFactory.Instance.CreateAdorner(AdornerViewType.SmallLibrary, flavour, ParameterValueType.Number, -0.5f, float.PositiveInfinity, "");

        Assert.Equal("0 20000", Offered);
    }

    [Fact]
    public void A_sound_is_heard_when_it_is_tapped_and_ends_with_its_picker()
    {
        var flavour = new CustomEnumValueFlavour("/Moods");
        // Set before the picker opens, so that it is built with the preview.
        flavour.CustomEnum.Contents.HasAudioPreview = true;
        EditValue(BlockWith(flavour, value: 1));
        var ear = new Ear(World);

        World.Tap("Item 2");
        Assert.False(ear.Listen(0.1).IsSilent);
        World.Strike(KeyCode.Escape);
        // The first 0.05 seconds after closing are skipped, which leaves the sound a moment to die
        // away.
        Assert.True(ear.Listen(0.1, after: 0.05).IsSilent);
        Assert.Equal(2, Number);
    }

    [Theory]
    [InlineData("Start", 2)]
    [InlineData("Start Dance", 0)]
    public void Kind_and_colour_are_chosen_together_but_a_block_in_use_keeps_its_kind(string program, int kindAfterwards)
    {
        // The base class has already opened a project, so that one is closed before the one with
        // the composite block "Dance" is opened.
        Close();
        Open(Store(CanvasOf(program), Composite("Dance", CanvasOf("Start"))));
        Edit("Dance");
        Settle();
        object? kind = null, color = null;
        var factory = AdornerViewFactory.Instance;
        // Both pickers go into one container, each with its own callback. Everything has to be
        // added before ShowAllAdorners, and the reports to the host come in the order of adding.
        var view = factory.CreateAdornerView(value => kind = value, null, BlockType.Instruction, ParameterValueType.Number, ValueFlavour.Plain, [AdornerViewType.BlockType], usePaging: false);
        factory.AddAdornerToContainer(view, AdornerViewType.ColorCategory, ParameterValueType.String);
        view.AddValueProvider(value => color = value, null, "Red", null, float.NegativeInfinity, float.PositiveInfinity);
        view.ShowAllAdorners(null, [new AdornerPanInformation(new Vector2(640, 600), AdornerPosition.Bottom)]);
        Settle();

        World.Tap("Item Reporter");
        World.Tap("Item Navy");
        Assert.Equal(["BlockType", "ColorCategory"], Opened.Select(info => info.AdornerType));
        Assert.Equal(("Navy", null), (color, view.ActiveAdorner));
        // The kind is read only after closing. It is 2 once Reporter was tapped, but stays 0 where
        // the program already uses "Dance".
        view.Close();
        Assert.Equal(kindAfterwards, Convert.ToInt32(kind!));
    }
}
