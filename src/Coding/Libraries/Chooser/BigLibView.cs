using Modules.Common.Input;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>
/// The full screen on which an item of a library is chosen: first a category, then one of its items. It is the current
/// interaction for as long as it shows, and goes at once when something else ends that.
/// </summary>
public sealed partial class BigLibView : UiComponent, IManager, IBigLibrary
{
    private static readonly ClassWide<BigLibView?> Registered = new();

    private Canvas canvas = null!;
    private CanvasGroup canvasGroup = null!;
    private IGlobalBackButtonPresenter globalBackButtonPresenter = null!;
    private InteractionLocker interactionLocker = null!;

    /// <summary>None while it is closed.</summary>
    private IBigLib? bigLibrary;

    private Action<IBigLibItem>? onConfirmSelection;
    private Action? onStartingToClosed;
    private Action? onInitialAnimationDone;
    private Action? cancelBackCategoryAction;
    private Action? cancelBackItemAction;

    public event Action<BigLibraryState>? OnBigLibraryChangedState;

    public event Action<Sprite?>? OnCategoryEnter;

    public event Action? OnCategoryExit;

    /// <summary>None before it has been initialised, and after its tear-down.</summary>
    public static BigLibView? Instance => Registered.Value;

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(GlobalBackButtonManager), typeof(InteractionLocker)];

    [Authored]
    public Button ConfirmButton { get; set; } = null!;

    [Authored]
    public ConfirmButtonHandler ConfirmButtonHandler { get; set; } = null!;

    public void Initialize(IManagerBundle bundle)
    {
        globalBackButtonPresenter = bundle.GetManager<GlobalBackButtonManager>().GetPresenter();
        interactionLocker = bundle.GetManager<InteractionLocker>();
        canvasGroup = GetComponent<CanvasGroup>()!;
        canvas = Object.GetComponentInParent<Canvas>()!;
        canvas.Enabled = false;
        ConfirmButton.Clicked += Confirm;
        InteractionLifespan.RegisterOnLifespanChanged(OnInteractionChanged);
        Registered.Value = this;
    }

    public void TearDown()
    {
        InteractionLifespan.UnregisterOnLifespanChanged(OnInteractionChanged);
        if (bigLibrary is not null)
        {
            World.Input.TouchScreen.ReleaseFingers(this);
            InteractionLifespan.End<BigLibLifespan>();
        }

        categoriesScope.Dispose();
        currentItemScope.Dispose();
        enteredCategoryScope.Dispose();
        Registered.Value = null;
    }

    /// <summary>Does nothing during an interaction that can't be interrupted.</summary>
    /// <param name="onConfirm">Not called when the user goes back, or confirms without having tapped an item.</param>
    /// <param name="currentSelection">The ID of the item to mark, if any.</param>
    public void Show(IBigLib bigLibrary, Action? onInitialAnimationDone, Action<IBigLibItem>? onConfirm, Action? onStartingToClose, string? currentSelection)
    {
        if (!InteractionLifespan.CurrentInteractionIsInterruptable)
            return;

        InteractionLifespan.SetInteraction(new BigLibLifespan());
        cancelBackCategoryAction = globalBackButtonPresenter.PushAction(() => ChangeViewState(ViewState.Hidden));
        World.Input.TouchScreen.HoldToOneFinger(this);

        (this.bigLibrary, onConfirmSelection, onStartingToClosed) = (bigLibrary, onConfirm, onStartingToClose);
        this.onInitialAnimationDone = onInitialAnimationDone + (() => OnBigLibraryChangedState?.Invoke(BigLibraryState.Opened));
        canvas.Enabled = true;
        LayOutCategories(bigLibrary, currentSelection);

        PlacePanel(ViewState.Hidden);
        ChangeViewState(ViewState.Categories);
        OnBigLibraryChangedState?.Invoke(BigLibraryState.Opening);
    }

    /// <summary>Confirms the item's ID.</summary>
    public void Show(IBigLib bigLibrary, Action? onInitialAnimationDone, Action<string> onConfirm, Action? onStartingToClose, string? currentSelection) =>
        Show(bigLibrary, onInitialAnimationDone, (IBigLibItem item) => onConfirm(item.ItemID), onStartingToClose, currentSelection);

    /// <summary>Confirms the value that the item stands for.</summary>
    public void Show<T>(ITypedBigLib<T> bigLibrary, Action? onInitialAnimationDone, Action<T> onConfirm, Action? onStartingToClose, string? currentSelection) =>
        Show((IBigLib)bigLibrary, onInitialAnimationDone, (IBigLibItem item) => onConfirm(bigLibrary.ValueForItem(item)), onStartingToClose, currentSelection);

    public void ShowBigLibrary(string pathToLibrary, Action? onInitialAnimationDone, Action<string> onConfirm, Action? onStartingToClose, string? pathToCurrentSelection)
    {
        var folder = UrlUtil.PlatformDependentStreamingAssetsPath.Combine(pathToLibrary.Trim('/') + "/");
        Show(IconLibrary.CreateCustomBigLibrary(folder), onInitialAnimationDone, onConfirm, onStartingToClose, pathToCurrentSelection);
    }

    public void SetBigLibrarySortOrder(int newSortOrder) => canvas.Order = ZIBInterface.Instance is { Initialized: true }
        ? newSortOrder
        : throw new ZIBNotInitializedException("SetBigLibrarySortOrder called before ZIB init was complete");

    private void Confirm()
    {
        if (unconfirmedSelection is { } item)
            onConfirmSelection?.Invoke(item);
        Leave();
    }

    private void Leave()
    {
        cancelBackCategoryAction?.Invoke();
        cancelBackItemAction?.Invoke();
        cancelBackCategoryAction = cancelBackItemAction = null;
        ChangeViewState(ViewState.Hidden);
    }

    /// <summary>As when the project closes, and with it whatever was being chosen for.</summary>
    private void OnInteractionChanged(InteractionLifespan? ended, InteractionLifespan? begun)
    {
        if (ended is not BigLibLifespan || bigLibrary is null)
            return;

        Leave();
        EndSlide();
        Close();
    }

    private void Close()
    {
        OnCategoryExit?.Invoke();
        (bigLibrary, onConfirmSelection, onStartingToClosed, onInitialAnimationDone) = (null, null, null, null);
        canvas.Enabled = false;
        ClearCategories();
        World.Input.TouchScreen.ReleaseFingers(this);
        OnBigLibraryChangedState?.Invoke(BigLibraryState.Closed);
    }
}
