/*
 * Shows a legal text with one label per paragraph. The two-argument Open loads the paragraphs and
 * SetAllTexts fills the labels unseen; Measure then lets the layout place them, freezes it and
 * shows them. From there OnContentMoved empties and refills labels as the list scrolls. A change
 * of orientation repeats the measuring and returns to the position in positionToKeep.
 */
using System.Collections;
using System.Numerics;
using Kivo.Core.Legal;
using Kivo.Core.Localization;

namespace Kivo.Core.UI;

/// <summary>One legal text. Its paragraphs are measured once; from then on only those in sight hold their text.</summary>
public sealed class DetailedPolicyPanel : UiStackableElement
{
    /// <summary>The share of the whole way that an arrow key scrolls in a frame.</summary>
    public const float SCROLL_STEP = 0.025f;

    private const double MeasuringSeconds = 0.2;
    private const float SightMargin = 10;

    private List<string> paragraphs = [];
    private Routine? measuring;
    /// <summary>
    /// The scroll position that Measure restores: 1 is the top, 0 the end.
    /// </summary>
    private float positionToKeep;

    [Authored]
    public Button BackButton { get; set; } = null!;

    [Authored]
    public Label Title { get; set; } = null!;

    /// <summary>At least one, of which more are copied as they are needed.</summary>
    [Authored]
    public List<Label> Texts { get; set; } = [];

    /// <summary>Its content is a column that hugs its height.</summary>
    [Authored]
    public ScrollView List { get; set; } = null!;

    [Authored]
    public Image PolicyIcon { get; set; } = null!;

    /// <summary>In the order of <see cref="PolicyType"/>.</summary>
    [Authored]
    public Sprite[] PolicyIcons { get; set; } = [];

    private static ScreenService Screens => KivoRoot.Instance!.screenService;

    public void Open(PolicyType policyType, bool splitIntoMultipleTexts)
    {
        Open();
        var languages = LocalizationManager.Instance!;
        Title.Text = languages.GetPolicyTitle(policyType);
        PolicyIcon.Sprite = PolicyIcons[(int)policyType];
        paragraphs = splitIntoMultipleTexts ? languages.GetPolicySections(policyType) : languages.GetPolicyBody(policyType);
        // Labels are added but not removed. One label and 12 paragraphs make 11 copies; a later
        // text of 5 leaves the other 7 to be switched off by SetAllTexts.
        while (Texts.Count < paragraphs.Count)
            Texts.Add(World.Instantiate(Texts[0].Object, Texts[0].Transform.Parent).GetComponent<Label>()!);

        List.VerticalNormalizedPosition = positionToKeep = 1;
        SetAllTexts();
    }

    /// <summary>
    /// Stops at 0, the end of the text. From the top that takes about 40 steps of 0.025.
    /// </summary>
    public void ScrollDown() => List.VerticalNormalizedPosition = MathF.Max(0, List.VerticalNormalizedPosition - SCROLL_STEP);

    public void ScrollUp() => List.VerticalNormalizedPosition = MathF.Min(1, List.VerticalNormalizedPosition + SCROLL_STEP);

    protected override void OnCreated() => BackButton.Clicked += Close;

    protected override void OnEnabled()
    {
        Screens.OnOrientationChangedEvent += OnOrientationChanged;
        ControllerNavigation.LayOutColumn(BackButton);
    }

    protected override void OnDisabled() => Screens.OnOrientationChangedEvent -= OnOrientationChanged;

    protected override void OnUpdate()
    {
        var vertical = World.Input.Keyboard.Vertical;
        if (vertical < 0)
            ScrollDown();
        else if (vertical > 0)
            ScrollUp();
    }

    private void OnOrientationChanged()
    {
        // While a measuring still runs, the list has not yet been put back to its place, so the
        // position kept earlier must stay.
        if (measuring is not { IsDone: false })
            positionToKeep = List.VerticalNormalizedPosition;
        SetAllTexts();
    }

    private void SetAllTexts()
    {
        // Measuring needs the full text in all labels, and a scroll event meanwhile would empty
        // those out of sight. It also keeps the handler from being subscribed twice.
        List.PositionChanged -= OnContentMoved;
        foreach (var (place, label) in Texts.Index())
        {
            label.Text = paragraphs.ElementAtOrDefault(place) ?? "";
            // Transparent labels still take part in the layout, which inactive ones would not be
            // sure to do.
            label.Color = label.Color.WithAlpha(0);
            label.Object.SetActive(place < paragraphs.Count);
        }

        // Two turns in quick succession would otherwise leave the older routine to freeze the
        // layout before the newer one has had its time.
        StopRoutine(measuring);
        measuring = StartRoutine(Measure());
    }

    private IEnumerator Measure()
    {
        SetLayoutEnabled(true);
        yield return Pause.Seconds(MeasuringSeconds);

        // The layout must be off before the first label is emptied, or the column would shrink and
        // the text jump.
        SetLayoutEnabled(false);
        Texts.ForEach(label => label.Color = label.Color.WithAlpha(1));
        List.VerticalNormalizedPosition = positionToKeep;
        yield return Pause.EndOfFrame;

        // Called once by hand, since the labels out of sight still hold their text and no scroll
        // event need follow.
        OnContentMoved(default);
        List.PositionChanged += OnContentMoved;
    }

    /// <summary>While it is off, an emptied paragraph keeps its room.</summary>
    private void SetLayoutEnabled(bool isEnabled) =>
        List.Content!.GetComponent<VerticalLayout>()!.Enabled = List.Content.GetComponent<SizeFitter>()!.Enabled = isEnabled;

    private void OnContentMoved(Vector2 position)
    {
        // Y falls towards the end of the text. With the content moved up by 500 and a viewport of
        // 800, top is -490 and bottom -1310: the visible stretch from -500 to -1300, widened by 10
        // at both ends.
        var top = SightMargin - List.Content!.AnchoredPosition.Y;
        var bottom = top - List.Viewport.Height - 2 * SightMargin;
        for (var i = 0; i < paragraphs.Count; i++)
        {
            var place = Texts[i].RectTransform;
            // Tests for overlap, so a paragraph longer than the viewport counts as in sight even
            // when both its ends lie outside. One from -1400 to -1300 still counts above, as -1300
            // is over -1310.
            var isInSight = place.LocalPosition.Y + place.Rect.YMin < top && place.LocalPosition.Y + place.Rect.YMax > bottom;
            Texts[i].Text = isInSight ? paragraphs[i] : "";
        }
    }
}
