using System.Collections;
using Modules.Common.Extensions;

namespace Programming;

/// <summary>The two grids, and what a tap on a tile does.</summary>
public sealed partial class BigLibView
{
    private readonly ResourceScope categoriesScope = new();
    private readonly ResourceScope currentItemScope = new();

    /// <summary>Keeps the announced icon until the next one: listeners still show it while they go.</summary>
    private readonly ResourceScope enteredCategoryScope = new();

    private readonly List<BigLibItemView> visibleItems = [];

    /// <summary>What the opener has now.</summary>
    private IBigLibItem? selectedItem;

    /// <summary>What was tapped last, as long as its category is open.</summary>
    private IBigLibItem? unconfirmedSelection;

    private bool itemFoundInCurrentCategory;
    private ILoadOperation<Sprite>? iconLoader;
    private Routine? categoryIconRoutine;
    private Routine? delayedChange;
    private int previewsStarted;

    [Authored]
    public Template CategoryTemplate { get; set; } = null!;

    [Authored]
    public Template ItemTemplate { get; set; } = null!;

    [Authored]
    public GridLayout CategoryGridLayout { get; set; } = null!;

    [Authored]
    public GridLayout ItemGridLayout { get; set; } = null!;

    public RectTransform CategoryContentTransform => CategoryGridLayout.RectTransform;

    public RectTransform ItemContentTransform => ItemGridLayout.RectTransform;

    private static void ScrollToTop(RectTransform content)
    {
        content.Object.GetComponentInParent<ScrollView>()?.StopMovement();
        content.AnchoredPosition = content.AnchoredPosition with { Y = 0 };
    }

    private static void TearDownTiles(RectTransform content)
    {
        foreach (var tile in content.Object.GetComponentsInChildren<BigLibItemView>())
            tile.TearDown();
    }

    private void LayOutCategories(IBigLib library, string? currentSelection)
    {
        foreach (var category in library.Categories)
        {
            NewTile(CategoryTemplate, CategoryContentTransform).Initialize(category, () => OnCategoryClicked(category), categoriesScope);
            selectedItem ??= category.Items.FirstOrDefault(item => item.ItemID == currentSelection);
        }

        ScrollToTop(CategoryContentTransform);
        CategoryGridLayout.FitHeightToContent();
    }

    private BigLibItemView NewTile(Template template, Transform content) => World.Instantiate(template, content).GetComponent<BigLibItemView>()!;

    private void OnCategoryClicked(IBigLibCategory category)
    {
        if (delayedChange is not null)
            return;

        ScrollToTop(ItemContentTransform);
        ClearItems();
        itemFoundInCurrentCategory = false;
        foreach (var item in category.Items)
        {
            var tile = NewTile(ItemTemplate, ItemContentTransform);
            var isSelected = item.ItemID == selectedItem?.ItemID;
            tile.Initialize(item, () => OnItemClicked(tile, item), currentItemScope);
            tile.SetSelection(isSelected);
            itemFoundInCurrentCategory |= isSelected;
            visibleItems.Add(tile);
        }

        ItemGridLayout.FitHeightToContent();
        iconLoader?.Dispose();
        iconLoader = category.LoadIcon();
        delayedChange = StartRoutine(ShowItemsWhenLoaded());
    }

    private IEnumerator ShowItemsWhenLoaded()
    {
        do
            yield return null;
        while (visibleItems.Exists(static tile => tile.IsLoadingIcon));

        delayedChange = null;
        ChangeViewState(ViewState.Items);
    }

    private void CancelWaitingForItems()
    {
        StopRoutine(delayedChange);
        delayedChange = null;
    }

    private void AnnounceCategory()
    {
        StopRoutine(categoryIconRoutine);
        categoryIconRoutine = StartRoutine(AnnounceWhenLoaded(iconLoader!));
    }

    private IEnumerator AnnounceWhenLoaded(ILoadOperation<Sprite> icon)
    {
        yield return icon.Yieldable;
        enteredCategoryScope.Dispose();
        var sprite = BigLibItemView.TakeIcon(icon, enteredCategoryScope);
        OnCategoryEnter?.Invoke(sprite);
    }

    private void OnItemClicked(BigLibItemView tile, IBigLibItem item)
    {
        unconfirmedSelection?.InterruptPreview();
        unconfirmedSelection = item;
        foreach (var visible in visibleItems)
            visible.SetSelection(visible == tile);
        if (item.HasPreview)
            Preview(tile, item);
        ConfirmButtonHandler.SetVisibility(true);
    }

    /// <summary>An interrupted preview reports its end later, which mustn't stop the pulse of the one that follows it.</summary>
    private void Preview(BigLibItemView tile, IBigLibItem item)
    {
        var preview = ++previewsStarted;
        tile.StartPreviewAnimation();
        item.PreviewAction(() =>
        {
            if (preview == previewsStarted)
                tile.StopPreviewAnimation();
        });
    }

    private void ClearItems()
    {
        unconfirmedSelection = null;
        visibleItems.Clear();
        TearDownTiles(ItemContentTransform);
        currentItemScope.Dispose();
    }

    private void ClearCategories()
    {
        selectedItem = null;
        TearDownTiles(CategoryContentTransform);
        categoriesScope.Dispose();
        ClearItems();
    }
}
