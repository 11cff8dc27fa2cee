/*
 * Fills a scrolling list with one pooled button for each theme and passes taps on through
 * onElementClicked. Show stores the list, and DoShow then fills the buttons, sets up the free play
 * box and refreshes the locks. A list of exactly one theme makes no buttons and is reported as if
 * that theme had been tapped. Unload gives the buttons back to the pool, which is also where the
 * panel looks up its buttons, so nothing can be found or centred before the list is filled.
 */
using System.Collections;

namespace Halix;

/// <summary>The themes of a model in a list, with the box of free play beside them.</summary>
public sealed partial class UIThemePanel : UISubPanel
{
    /// <summary>In units a frame.</summary>
    private const float CenteringStep = 15;

    private readonly Pool<ThemeButton> _buttonPool = new();
    private ActivityThemeList? _themeList;
    private ActivityTheme? _lastSelectedTheme;

    /// <summary>It begins to show the themes of this model.</summary>
    public event Action<ModelType>? onListShown;

    public event Action? onUnloaded;

    /// <summary>Something has been earned: a theme, the box or bricks for it.</summary>
    public event Action? onReward;

    /// <summary>Its object carries a <see cref="ThemeButton"/>.</summary>
    [Authored]
    public Template? ThemeButtonTemplate { get; set; }

    [Authored]
    public int PoolSize { get; set; } = 8;

    /// <summary>Its content hangs from the top, and holds the buttons.</summary>
    [Authored]
    public ScrollView ScrollRect { get; set; } = null!;

    [Authored]
    public FreeplayThemeButton FreePlayButton { get; set; } = null!;

    [Authored]
    public Material GreyscaleMaterial { get; set; } = null!;

    [Authored]
    public ButtonBehaviour AdditionalBackButton { get; set; } = null!;

    [Authored]
    public FreeplayUnlockAnimation UnlockAnimation { get; set; } = null!;

    /// <summary>Where the bricks land.</summary>
    [Authored]
    public RectTransform Destination { get; set; } = null!;

    /// <summary>Nudges the box when one does.</summary>
    [Authored]
    public UITranslateModifier? FreeplayBlockCompletedModifier { get; set; }

    /// <summary>Without free play.</summary>
    public int ThemeCount => _themeList?.Themes.Length ?? 0;

    private RectTransform Content => ScrollRect.Content!;

    private IReadOnlyList<ThemeButton> Buttons => _buttonPool.GetAllActive();

    public void Show(ActivityThemeList themeList, bool immediate)
    {
        // Must come before Show, because DoShow reads the field without a null check.
        _themeList = themeList;
        Show(immediate);
    }

    public void SetupLocks()
    {
        for (var position = 0; position < Buttons.Count; position++)
            Buttons[position].SetLocked(position);
    }

    public void UpdateWigglingParcel() => FreePlayButton.UpdateWigglingParcel(_themeList?.FreePlayTheme);

    public void SetLastSelectedTheme(ActivityTheme? theme) => _lastSelectedTheme = theme;

    public void CenterOnLastTheme()
    {
        // Free play stands outside the list, so there is no button to scroll to. The jump is
        // immediate because the owner calls this when another page is in view.
        if (_lastSelectedTheme is { IsFreePlay: false } theme && ThemeCount > 1 && GetButtonForTheme(theme) is { } button)
            StartRoutine(DoCenterOnThemeButton(button, immediately: true));
    }

    /// <summary>
    /// Compares by Id, so another instance of the same theme finds its button too. It gives null
    /// when the theme has none, as in a list of one.
    /// </summary>
    public ThemeButton? GetButtonForTheme(ActivityTheme theme) => Buttons.FirstOrDefault(button => button.Theme?.Id == theme.Id);

    public void OnThemeButtonClicked(ActivityTheme? theme)
    {
        if (theme is not null)
            onElementClicked?.Invoke(theme);
    }

    public void AdditionalBackButtonClicked() => UIManager.Instance?.Get<UICardboardPanel>()?.OnBackButtonClicked();

    public override void Unload()
    {
        // Routines stop first so that none goes on working with a button being unloaded. The pool
        // comes after the loop, because Buttons lists only what is still active in it.
        StopAllRoutines();
        foreach (var button in Buttons)
            button.Unload();
        FreePlayButton.Unload();
        _buttonPool.ReturnAllObjects();
        onUnloaded?.Invoke();
    }

    protected override void OnSetup()
    {
        if (ThemeButtonTemplate is null)
            return;

        _buttonPool.PopulatePool(PoolSize, CreateButton);
        FreePlayButton.onThemeClicked += OnThemeButtonClicked;
        AdditionalBackButton.onClicked += AdditionalBackButtonClicked;
        UnlockAnimation.onAnimationElementCompleted += OnUnlockBlockAnimationCompleted;
    }

    protected override IEnumerator DoShow(bool immediate)
    {
        var list = _themeList!;
        onListShown?.Invoke(list.Model);
        // A null entry here is ignored by OnThemeButtonClicked.
        if (list.Themes is [var only])
            OnThemeButtonClicked(only);
        else
            yield return DoFillList(list.Themes);

        // ThemeCount counts null entries too. With one theme or none, neither the box nor the
        // extra back button is shown.
        FreePlayButton.Object.SetActive(ThemeCount > 1 && list.FreePlayTheme is not null);
        AdditionalBackButton.Object.SetActive(ThemeCount > 1);
        if (FreePlayButton.Object.ActiveSelf)
            FreePlayButton.Setup(list.FreePlayTheme!);
        SetupLocks();
    }

    private IEnumerator DoFillList(ActivityTheme?[] themes)
    {
        for (var position = 0; position < themes.Length; position++)
        {
            if (themes[position] is not { } theme)
            {
                UILogger.Log("Skipped setup of theme");
                continue;
            }

            var button = _buttonPool.Get()!;
            button.Setup(theme, GreyscaleMaterial, position);
            // Waits for this button to be ready before the next is taken from the pool.
            yield return button.DoSetup();
        }

        // Centring reads the height of the content and the places of the buttons, so the layout
        // has to be up to date before anyone scrolls.
        World.Layout.Rebuild(Content);
        ScrollTo(0);
    }

    private ThemeButton CreateButton()
    {
        var button = World.Instantiate(ThemeButtonTemplate!, Content).GetComponent<ThemeButton>()!.Inactive();
        // Connected at creation and not at each Setup, so a reused button doesn't report a tap
        // twice.
        button.onThemeClicked += OnThemeButtonClicked;
        return button;
    }

    /// <summary>Goes as far as the list lets it, which may be nowhere.</summary>
    private IEnumerator DoCenterOnThemeButton(ThemeButton button, bool immediately)
    {
        var place = button.RectTransform;
        // Distance from the top of the content down to the middle of the button. With the
        // content's top at 0 and the button's middle at -700, it is 700.
        var depth = Content.Rect.PointAt(new(0, 1)).Y - place.LocalPosition.Y - place.Rect.PointAt(new(0.5f)).Y;
        var room = ScrollRect.Viewport.Height;
        // Puts that middle in the middle of the viewport, within the ends of the list. A depth of
        // 700 in a viewport of 600 gives 400, but content 900 high allows only 300, and content
        // shorter than the viewport gives 0.
        var target = Math.Clamp(depth - room / 2, 0, MathF.Max(0, Content.Height - room));

        // From 0 to 400 this takes 26 steps to 390, where the 10 left is less than a step and the
        // last ScrollTo covers it. A step can't overshoot, as the loop runs only while more than
        // one step remains.
        for (var y = Content.AnchoredPosition.Y; !immediately && MathF.Abs(target - y) > CenteringStep;)
        {
            ScrollTo(y += MathF.CopySign(CenteringStep, target - y));
            yield return null;
        }

        ScrollTo(target);
    }

    private void ScrollTo(float y)
    {
        // Ends the view's own movement, which could otherwise carry the list away from the
        // position set next.
        ScrollRect.StopMovement();
        Content.AnchoredPosition = Content.AnchoredPosition with { Y = y };
    }
}
