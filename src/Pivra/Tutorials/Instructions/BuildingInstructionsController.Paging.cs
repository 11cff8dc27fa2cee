/*
 * Pages through building instructions while holding just the nearby pages in memory. A slider
 * change first stores the asked page and updates label and buttons, then starts a routine that
 * waits for the page, shows it and preloads its neighbours. A newer request stops the older
 * routine, so the page on view can lag behind the slider. The pages and _currentData must be set
 * before SetUpSlider runs.
 */
using System.Collections;
using System.Globalization;

namespace Halix;

/// <summary>Turning pages. The slider holds the page that is asked for, and the buttons only move the slider.</summary>
public sealed partial class BuildingInstructionsController
{
    /// <summary>
    /// Moves on only once a page is shown, so a load stopped halfway leaves it unchanged.
    /// </summary>
    private int _currentIndex;
    private int _lastIndex;
    private Routine? _loadRoutine;

    /// <summary>Since the panel was last pulled.</summary>
    private bool _hasSeenLastPage;

    [Authored]
    public ButtonBehaviour ForwardButton { get; set; } = null!;

    [Authored]
    public ButtonBehaviour BackButton { get; set; } = null!;

    [Authored]
    public Sprite ForwardSprite { get; set; } = null!;

    /// <summary>What the forward button shows on the last page.</summary>
    [Authored]
    public Sprite DoneSprite { get; set; } = null!;

    [Authored]
    public Slider Slider { get; set; } = null!;

    [Authored]
    public Label SliderText { get; set; } = null!;

    [Authored]
    public BuildingInstructionsView View { get; set; } = null!;

    /// <summary>How many pages are kept loaded on each side of the one that is shown.</summary>
    [Authored]
    public int BufferAmount { get; set; } = 3;

    public IReadOnlyList<LoadedStep> LoadedSteps => pages?.Loaded ?? [];

    private int LastPage => pages!.Count - 1;

    /// <summary>
    /// The slider's value is a float; Round takes halves to the even page, so 2.5 gives 2.
    /// </summary>
    private int AskedPage => (int)MathF.Round(Slider.Value);

    /// <summary>The panel is about to move.</summary>
    public void Show()
    {
        _hasSeenLastPage = false;
        View.SetElementVisibility(true);
        if (pages is null)
            return;

        ZIBHub.Instance.CloseAudioRecorderDialog();
        StartPageLoad(AskedPage);
    }

    public void UnloadLoadedSteps()
    {
        // Stopped first, or a waiting load could go on after its page is dropped.
        StopRoutine(_loadRoutine);
        pages?.KeepOnly(_ => false);
        View.Clear();
    }

    public BuildingInstructionsViewContent GetViewContentForStep(int index) =>
        pages?.Find(index) ?? throw new InvalidOperationException($"No loaded building instructions for index: '{index}'");

    /// <summary>
    /// Needs at least one page: with none, LastPage is -1 and Clamp throws. A stored index of 12
    /// among 10 pages becomes 9.
    /// </summary>
    private void SetUpSlider(int storedIndex)
    {
        (Slider.MinValue, Slider.MaxValue) = (0, LastPage);
        Slider.Value = _lastIndex = _currentIndex = Math.Clamp(storedIndex, 0, LastPage);
        Choose(_currentIndex);
        // Subscribed last, so that setting the stored value starts no load; Show does that.
        Slider.ValueChanged += OnValueChanged;
    }

    private void OnForwardPressed()
    {
        if (pages is not null && AskedPage < LastPage)
            Slider.Value++;
        else
            Panel?.HideBI(immediately: false);
    }

    private void OnBackPressed() => Slider.Value--;

    private void OnValueChanged(float value)
    {
        Choose(AskedPage);
        StartPageLoad(AskedPage);
    }

    /// <summary>
    /// Runs when a page is asked for, before it has loaded; indexes count from 0, the label from 1.
    /// </summary>
    private void Choose(int index)
    {
        SliderText.Text = (index + 1).ToString(CultureInfo.InvariantCulture);
        SetNavigationButtons(index);
        Prefs.SetBuildingInstructionsIndex(_currentData!, index);
        if (index < LastPage)
            return;

        _hasSeenLastPage = true;
        Prefs.SetHasSeenBuildingInstructions(_currentData!, true);
    }

    private void SetNavigationButtons(int index)
    {
        BackButton.Interactable = index != 0;
        BackButton.Image?.Color = Color.White.WithAlpha(index != 0 ? 1 : 0.5f);
        ForwardButton.Image?.Sprite = index == LastPage ? DoneSprite : ForwardSprite;
        ForwardButton.Clip = index == LastPage ? EAudioClip.Button : EAudioClip.BuildingInstructionsForward;

        // Hammering leads to the last page, but not on out of the instructions.
        ForwardButton.GetComponent<SingleStep>()?.TakesHammering = index < LastPage;
    }

    private void StartPageLoad(int index)
    {
        StopRoutine(_loadRoutine);
        _loadRoutine = StartRoutine(LoadStep(Math.Clamp(index, 0, LastPage)));
    }

    private IEnumerator LoadStep(int index)
    {
        _lastIndex = _currentIndex;
        // The window still lies around the old page here, so the asked one is spared by name.
        pages!.KeepOnly(page => page == index || IsInWindow(page));
        pages.Load(index);
        while (pages.Find(index) is null)
            yield return null;

        View.SetView(GetViewContentForStep(index));
        _currentIndex = index;
        SetNavigationButtons(index);
        pages.KeepOnly(IsInWindow);
        PreLoadAssets();

        // A model takes half an hour, and a crash mustn't lead back to its first page.
        Prefs.Save();
    }

    /// <summary>
    /// With a buffer of 3, a jump from page 2 to 10 keeps 7 to 13, and 2 as the page just left.
    /// </summary>
    private bool IsInWindow(int page) => Math.Abs(page - _currentIndex) <= BufferAmount || page == _lastIndex;

    private void PreLoadAssets()
    {
        // Nearest pages first: from 5 it asks for 4, 6, 3, 7, 2, 8. Near either end, Load also
        // gets indexes outside the range.
        for (var distance = 1; distance <= BufferAmount; distance++)
        {
            pages!.Load(_currentIndex - distance);
            pages.Load(_currentIndex + distance);
        }
    }
}
