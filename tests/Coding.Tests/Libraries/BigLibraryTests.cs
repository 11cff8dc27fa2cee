/*
 * Drives the library chooser, BigLibView, with simulated taps and compares the events it raises
 * with an expected sequence. The constructor subscribes to its state and category events, and Show
 * passes callbacks that write to the same list, so Events reads as one timeline. Library, Shelf
 * and Item form a small catalogue in memory, with a and b on the first shelf and c on the second.
 * Show, Enter, Choose and Tap each step half a second, so that a transition can end before the
 * next action.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Input;
using Engine.Objects;
using Engine.Platform;
using Engine.Routines;
using Programming;
using Tests;
using ZIB.Customization.Views;

namespace Coding.Tests.Libraries;

public sealed class BigLibraryTests : ProjectTest
{
    private readonly List<string> events = [];
    private readonly Library library = new(new Shelf(new Item("a"), new Item("b")), new Shelf(new Item("c")));

    public BigLibraryTests()
    {
        // The PlaySound block has a sound parameter, which the two sound tests tap to open the
        // chooser.
        Open("Start PlaySound");
        Chooser.OnBigLibraryChangedState += state => events.Add($"{state}");
        Chooser.OnCategoryEnter += _ => events.Add("Enter");
        Chooser.OnCategoryExit += () => events.Add("Exit");
    }

    private static BigLibView Chooser => BigLibView.Instance!;

    /// <summary>
    /// The button counts as offered only when it rests at exactly Y 0, so read this after the
    /// transition has ended.
    /// </summary>
    private static bool OffersConfirm => Chooser.ConfirmButtonHandler.RectTransform.AnchoredPosition.Y == 0;

    private string Events => string.Join(' ', events);

    [Fact]
    public void A_choice_is_told_in_order_and_gives_the_screen_back()
    {
        Show();
        // The second call while the chooser is open must add nothing: the timeline below has a
        // single Opening and a single shown.
        Show();
        Assert.False(World.Input.TouchScreen.IsMultiTouch);
        Enter(0);
        Assert.False(OffersConfirm);
        Choose(1);
        Tap("Confirm");

        // Exit comes twice, once during opening before a category was entered and once during
        // closing. The id b is told before leaving, so the receiver has its value before the
        // chooser goes.
        Assert.Equal("Opening Exit shown Opened Enter b leaving Closing Exit Closed", Events);
        Assert.True(World.Input.TouchScreen.IsMultiTouch);
        Assert.Null(InteractionLifespan.CurrentInteraction);
        Assert.Null(World.FindComponent<GlobalBackButtonView>());
        Assert.Empty(World.FindComponents<BigLibItemView>());
    }

    [Fact]
    public void Going_back_leaves_the_category_and_then_the_library_without_confirming()
    {
        Show();
        Enter(0);
        Choose(0);
        var indicator = World.FindComponent<BigLibCategoryIndicatorView>()!;
        Assert.Same(library.Shelves[0].Icon, indicator.IconImage.Picture.Sprite);

        Tap("GlobalBack");
        // The first step back only leaves the category, but it already silences the chosen item's
        // preview and frees its icon.
        Assert.False(indicator.Object.ActiveInHierarchy || OffersConfirm);
        Assert.Equal(1, library.Shelves[0].Things[0].Interruptions);
        Assert.False(library.Shelves[0].Things[0].Icon.IsAlive());

        Tap("GlobalBack");
        // An id would stand between Exit and leaving if going back had confirmed the choice.
        Assert.EndsWith("Enter Exit leaving Closing Exit Closed", Events);
    }

    /// <summary>
    /// Ids are compared exactly: b marks tile 1 of the first shelf, B differs in case, and c lies
    /// on the other shelf.
    /// </summary>
    [Theory]
    [InlineData("b", true)]
    [InlineData("B", false)]
    [InlineData("c", false)]
    public void The_current_selection_is_marked_in_its_category(string current, bool isMarked)
    {
        Show(current);
        Enter(0);
        Assert.Equal((isMarked, isMarked), (OffersConfirm, ItemTile(1).SelectedView!.Object.ActiveInHierarchy));
    }

    [Fact]
    public void A_tap_of_an_earlier_showing_is_never_confirmed()
    {
        Show();
        Enter(0);
        Choose(1);
        Tap("Confirm");
        Show("a");
        Enter(0);
        Tap("Confirm");
        // No id stands between Enter and leaving: b belongs to the earlier showing, and a was
        // already the current selection.
        Assert.EndsWith("Enter leaving Closing Exit Closed", Events);
    }

    [Fact]
    public void What_is_marked_is_what_is_confirmed()
    {
        Show("a");
        Enter(1);
        Choose(0);
        // Leaving the second category drops the choice of c, so the first one shows a as marked
        // again.
        Tap("GlobalBack");
        Enter(0);
        Assert.True(OffersConfirm && ItemTile(0).SelectedView!.Object.ActiveInHierarchy);

        Tap("Confirm");
        // The list is searched for a whole entry, so the letter c inside another event does not
        // count.
        Assert.DoesNotContain("c", events);
    }

    [Fact]
    public void Going_back_while_icons_load_cancels_the_category()
    {
        var slow = library.Shelves[0].Things[1];
        // One icon that is not done holds up the whole category, which is why no Enter is heard
        // for it.
        slow.IsDone = false;
        Show();
        Enter(0);
        Enter(1);
        // The tap on the second category had no effect: two tiles are those of the first shelf,
        // while the second has only one item.
        Assert.Equal(2, Chooser.ItemContentTransform.Children.Count);

        // This calls World.Tap and not the helper, so that the icon becomes ready directly after
        // the tap, with no half second between them.
        World.Tap("GlobalBack");
        slow.IsDone = true;
        World.StepSeconds(1);
        // Opened is followed by leaving, so the late icon did not enter the category after all.
        Assert.EndsWith("Opened leaving Closing Exit Closed", Events);

        Show();
        Enter(1);
        Assert.EndsWith("Opened Enter", Events);
    }

    [Fact]
    public void It_goes_with_its_project()
    {
        Show();
        Enter(0);
        Choose(0);
        // The project is closed while an item is chosen but not confirmed, so the chooser has to
        // clean up without telling an id.
        Close();
        World.StepSeconds(0.5);

        Assert.EndsWith("Enter leaving Closing Exit Closed", Events);
        Assert.True(World.Input.TouchScreen.IsMultiTouch);
        Assert.Null(World.FindComponent<GlobalBackButtonView>());
    }

    [Fact]
    public void A_drag_on_a_tile_scrolls_and_chooses_nothing()
    {
        // Categories returns this same array, so replacing a shelf in place is enough. Thirty
        // items give the list something to scroll.
        library.Shelves[0] = new Shelf([.. Enumerable.Range(0, 30).Select(number => new Item($"{number}"))]);
        Show();
        Enter(0);
        var start = World.PointOn(ItemTile(9));
        // The drag starts on a tile and goes up by 60 in two moves, so that it could be mistaken
        // for a tap on that tile.
        World.Drag(start, start + new Vector2(0, 30), start + new Vector2(0, 60));
        World.StepSeconds(0.5);

        Assert.True(Chooser.ItemContentTransform.AnchoredPosition.Y > 20);
        Assert.False(OffersConfirm);
    }

    [Fact]
    public void Its_items_stay_in_reach_when_the_window_changes_its_shape()
    {
        Show();
        Enter(0);
        // A wide, flat window forces a new layout; three frames let it settle before tile 1 is
        // tapped.
        World.Screen = new Screen(1900, 500, 96);
        World.Step(3);
        Choose(1);
        Tap("Confirm");
        Assert.Contains("b", events);
    }

    [Fact]
    public void A_tapped_sound_is_heard_and_throbs_and_is_the_block_s_when_confirmed()
    {
        var ear = new Ear(World);
        var literal = World.FindComponents<LiteralInput>().Single(input => input.Parameter.Block == BlockOf("PlaySound"));
        World.Tap(literal);
        World.StepSeconds(0.5);
        Enter(1);
        Assert.True(ear.Listen(0.1).IsSilent);

        // The second tap interrupts the first preview, whose end mustn't calm the tile.
        World.Tap(ItemTile(4));
        World.Tap(ItemTile(4));
        // Listening begins 0.85 after the second tap, when the sound and the throbbing must still
        // belong to the second preview.
        Assert.False(ear.Listen(0.3, after: 0.85).IsSilent);
        Assert.True(ItemTile(4).SelectedView!.LocalScale.X > 1.02f);
        World.StepSeconds(5);
        // Once the preview is over the scale must be exactly 1 again, not merely close to it.
        Assert.Equal(1, ItemTile(4).SelectedView!.LocalScale.X);

        Tap("Confirm");
        // The previews leave no trace in the history: the whole choice is a single undo step.
        Assert.Equal((104f, 1), (Convert.ToSingle(literal.GetValue()), Steps.Undo));
    }

    [Fact]
    public void An_icon_keeps_its_place_however_often_its_throbbing_is_cut_off()
    {
        World.Tap(World.FindComponents<LiteralInput>().Single(input => input.Parameter.Block == BlockOf("PlaySound")));
        World.StepSeconds(0.5);
        Enter(1);
        var icon = ItemTile(4).Icon.Transform;
        var place = icon.LocalPosition;

        for (var taps = 0; taps < 10; taps++)
        {
            // Taps alternate between tiles 4 and 5, so each one cuts off the throbbing of the
            // other a quarter second in.
            World.Tap(ItemTile(4 + (taps % 2)));
            World.StepSeconds(0.25);
        }

        // An offset left behind by each interruption would add up over the ten taps and exceed
        // this tolerance.
        Assert.InRange(Vector3.Distance(place, icon.LocalPosition), 0, 0.1f);
    }

    [Fact]
    public void The_host_shows_a_folder_of_its_own()
    {
        ZIBInterface.Instance!.BigLibrary.ShowBigLibrary("ZIB/IconLibrary", null, events.Add, null, null);
        World.StepSeconds(0.5);
        Enter(3);
        Choose(0);
        Assert.True(ItemTile(0).Icon.Patch.Enabled);
        Tap("Confirm");
        // The id starts below the folder that was asked for: "ZIB/IconLibrary" is not part of it.
        Assert.Contains("/animals/cat", events);
    }

    private static BigLibItemView ItemTile(int index) => Chooser.ItemContentTransform.Children[index].GetComponent<BigLibItemView>()!;

    private void Show(string current = "")
    {
        Chooser.Show(library, () => events.Add("shown"), (string id) => events.Add(id), () => events.Add("leaving"), current);
        World.StepSeconds(0.5);
    }

    private void Enter(int category)
    {
        World.Tap(Chooser.CategoryContentTransform.Children[category]);
        World.StepSeconds(0.5);
    }

    private void Choose(int item)
    {
        World.Tap(ItemTile(item));
        World.StepSeconds(0.5);
    }

    private void Tap(string name)
    {
        World.Tap(name);
        World.StepSeconds(0.5);
    }

    private sealed record Library(params Shelf[] Shelves) : IBigLib
    {
        public IReadOnlyList<IBigLibCategory> Categories => Shelves;
    }

    private sealed record Shelf(params Item[] Things) : IBigLibCategory
    {
        public Sprite Icon { get; } = new(new PixelTexture(4, 4));

        public int ItemCount => Things.Length;

        public IReadOnlyList<IBigLibItem> Items => Things;

        public ILoadOperation<Sprite> LoadIcon() => new DummyLoadOperation<Sprite>(Icon);
    }

    /// <summary>
    /// An item is its own load operation, so a test can hold back its icon through IsDone and later
    /// see what became of the sprite.
    /// </summary>
    private sealed class Item(string id) : IBigLibItem, ILoadOperation<Sprite>
    {
        public string ItemID => id;

        public Sprite? Icon { get; private set; }

        public int Interruptions { get; private set; }

        public bool IsDone { get; set; } = true;

        /// <summary>
        /// The condition is looked up while waiting, so setting IsDone later lets the waiting
        /// routine go on.
        /// </summary>
        public object Yieldable => Pause.Until(() => IsDone);

        /// <summary>
        /// Each read makes a new sprite and remembers it in Icon, which lets a test check that the
        /// chooser freed the one it was given.
        /// </summary>
        public Sprite Result => Icon = new Sprite(new PixelTexture(4, 4));

        public string? ErrorText => null;

        public ILoadOperation<Sprite> LoadIcon() => this;

        public void InterruptPreview() => Interruptions++;

        /// <summary>
        /// Has nothing to release, and the same item is loaded again when its category is entered
        /// another time.
        /// </summary>
        public void Dispose()
        {
        }
    }
}
