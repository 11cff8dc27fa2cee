using System.Numerics;

namespace Halix;

/// <summary>Shows pages one at a time. They are turned by two buttons, by a swipe, or by a tap on one of the dots below.</summary>
public sealed class PagingComponent : UiComponent
{
    /// <summary>The share of a page that a drag must cover to turn it.</summary>
    private const float TurningShare = 0.1f;

    private List<Graphic> raycastGraphics = [];
    private PageDotHandler? pageDotHandler;
    private int numberOfElements;
    private float itemWidth;
    private int? arrivingAt;

    /// <summary>Takes the place of the next button and the dots on the last page.</summary>
    [Authored]
    public Button? OkButton { get; set; }

    [Authored]
    public Button NextButton { get; set; } = null!;

    [Authored]
    public Button PreviousButton { get; set; } = null!;

    /// <summary>A row, for the dots.</summary>
    [Authored]
    public RectTransform PageDotParent { get; set; } = null!;

    [Authored]
    public Sprite? PageDotOnFocusSprite { get; set; }

    [Authored]
    public Sprite? PageDotExitSprite { get; set; }

    /// <summary>While a button turns the page it is the page asked for, which may not exist.</summary>
    public int CurrentPageIndex { get; private set; }

    private ScrollRectWithEvents ScrollRect => field ??= Object.GetComponentInChildren<ScrollRectWithEvents>(withInactive: true)
        ?? throw new InvalidOperationException($"'{Object.Name}' has nothing to hold its pages: put a {nameof(ScrollRectWithEvents)} below it.");

    private RectTransform Content => ScrollRect.Content!;

    /// <summary>Once, before the pages come.</summary>
    /// <param name="okClickHandler">Without one the OK button is removed.</param>
    public void Setup(Action? okClickHandler)
    {
        raycastGraphics = Object.GetComponentsInChildren<Graphic>(withInactive: true).FindAll(graphic => graphic.TakesHits);
        if (okClickHandler != null)
        {
            OkButton?.Clicked += okClickHandler;
        }
        else
        {
            World.Destroy(OkButton?.Object);
            OkButton = null;
        }

        NextButton.Clicked += () => ChangePage(++CurrentPageIndex);
        PreviousButton.Clicked += () => ChangePage(--CurrentPageIndex);
        ScrollRect.OnEndDragEvent += OnEndDrag;
        UpdateButtonStates(0);
    }

    public void AddContent(Transform newContent)
    {
        newContent.SetParent(Content);
        newContent.LocalScale = Vector3.One;
        numberOfElements++;
        UpdatePageDots();
    }

    public void ClearContent()
    {
        foreach (var page in Content.Children.ToArray())
            World.Destroy(page.Object);
        pageDotHandler?.Dispose();
        pageDotHandler = null;
        numberOfElements = 0;
    }

    /// <summary>The width of one page. The page in view stays in view.</summary>
    public void SetItemWidth(float newItemWidth)
    {
        if (itemWidth > 0)
            Content.AnchoredPosition *= new Vector2(newItemWidth / itemWidth, 1);
        itemWidth = newItemWidth;
    }

    public float GetContentHeight() => Content.Height;

    public void UpdatePageDots()
    {
        pageDotHandler?.Dispose();
        pageDotHandler = PageDotHandlerFactory.CreatePageDots(numberOfElements, PageDotParent, PageDotOnFocusSprite, PageDotExitSprite);
        pageDotHandler.OnDotClicked += ChangePage;
        pageDotHandler.Activate(CurrentPageIndex);
    }

    /// <summary>Goes to the nearest page that exists, and takes no input on the way.</summary>
    public void ChangePage(int newPageIndex)
    {
        var page = Math.Max(0, Math.Min(newPageIndex, numberOfElements - 1));
        arrivingAt = page;
        SetHitTesting(false);
        ScrollRect.AnimateToPosition(new Vector2(-itemWidth * page, 0), () =>
        {
            UpdateButtonStates(page);
            SetHitTesting(true);
            CurrentPageIndex = page;
            arrivingAt = null;
        });
        pageDotHandler?.Activate(page);
    }

    public void UpdateButtonStates(int pageIndex)
    {
        var isLast = pageIndex == numberOfElements - 1;
        PreviousButton.Object.SetActive(pageIndex != 0);
        NextButton.Object.SetActive(!isLast);
        OkButton?.Object.SetActive(isLast);
        PageDotParent.Object.SetActive(OkButton == null || !isLast);
    }

    /// <summary>Switched off in the middle of a turn, it has yet to get its input back.</summary>
    protected override void OnEnabled()
    {
        if (arrivingAt is { } page)
            ChangePage(page);
    }

    private void OnEndDrag(PointerEventData pointer, Vector2 way) =>
        ChangePage(CurrentPageIndex - (MathF.Abs(way.X) < TurningShare * itemWidth ? 0 : MathF.Sign(way.X)));

    private void SetHitTesting(bool isOn)
    {
        foreach (var graphic in raycastGraphics.Where(graphic => graphic.IsAlive()))
            graphic.TakesHits = isOn;
    }
}
