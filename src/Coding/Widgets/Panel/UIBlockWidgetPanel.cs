using System.Numerics;
using Modules.Common.Manager;
using Pivra;

namespace Programming;

/// <summary>The joystick, slider, button and counter that programs show in the palette's place, and what each has last reported.</summary>
[Needs(typeof(Canvas))]
public sealed class UIBlockWidgetPanel : Component, IManager, IBottomUI
{
    public const string CanvasName = "UIBlockWidgetCanvas";

    private const float FullDeflection = 100;

    private static readonly UIBlockType[] Controls = [UIBlockType.Joystick, UIBlockType.Slider, UIBlockType.Button, UIBlockType.Counter];
    private static readonly ClassWide<UIBlockWidgetPanel?> Registered = new();

    private readonly HashSet<UIBlockType> widgetsTouched = [];

    private readonly Dictionary<UIBlockType, object?[]> latestValues = new()
    {
        [UIBlockType.Button] = [null],
        [UIBlockType.Slider] = [null],
        [UIBlockType.Joystick] = [null, null],
        [UIBlockType.Counter] = [null],
    };

    private Canvas canvas = null!;
    private BottomUIHandler bottomArea = null!;
    private bool isFollowingProjects;

    /// <summary>From the first frame in which it is seen until listeners have heard that it is gone.</summary>
    private bool hasAppeared;

    /// <summary>Told true when it has come to rest on the screen, and false when something else has, whoever asked for that.</summary>
    public event Action<bool>? OnUIPanelVisibilityChanged;

    /// <summary>None until it has been initialised.</summary>
    public static UIBlockWidgetPanel? Instance => Registered.Value;

    [Authored]
    public string MovingPanelWidgetsPrefabPath { get; set; } = null!;

    /// <summary>Made when a project first needs one of them, and gone with the project.</summary>
    public UIBlockWidgets? MovingPanelWidgets { get; private set; }

    public IReadOnlyList<Type> DependencyTypes { get; } = [typeof(PaletteCanvas), typeof(AnimationHelper), typeof(BottomUIHandler)];

    public RectTransform? RectTransformToManipulate => MovingPanelWidgets?.MovingPanel;

    public bool IsAnyWidgetsActive => Visible;

    public bool Visible
    {
        get => canvas.Enabled;
        set
        {
            canvas.Enabled = value;
            hasAppeared |= value;
        }
    }

    public bool Interactable
    {
        set
        {
            canvas.TakesHits = value;
            if (!value)
                WidgetGrip.LetGoAllBelow(Object);
        }
    }

    private UIBlockWidgets Widgets => MovingPanelWidgets ?? MakeWidgets();

    public void Initialize(IManagerBundle bundle)
    {
        canvas = GetComponent<Canvas>()!;
        canvas.Enabled = canvas.TakesHits = false;
        bottomArea = bundle.GetManager<BottomUIHandler>();
        bottomArea.OnCameToRest += OnBottomAreaRests;
        Registered.Value = this;
    }

    public void TearDown()
    {
        bottomArea.OnCameToRest -= OnBottomAreaRests;
        CanvasHandler.Instance?.UnregisterProjectOnLifespanChanged(OnProjectChanged);
    }

    /// <param name="updateUI">Whether the bottom area follows: it shows the panel while any of them is shown, else the palette.</param>
    public void UpdateBlockVisibility(UIBlockType blockType, bool visible, bool updateUI)
    {
        Widgets.Show(blockType, visible);
        if (!visible)
            WidgetTouched(blockType, touched: false);

        SetVisibility(Widgets.IsAnyShown, instant: false, updateUI);
        if (!visible && latestValues.TryGetValue(blockType, out var values))
            ReportNewValue(blockType, new object?[values.Length]);
    }

    /// <param name="instant">Makes no difference: it always slides.</param>
    public void SetVisibility(bool show, bool instant, bool updateUI)
    {
        if (updateUI)
            bottomArea.SetViewState(show ? BottomViewState.UIWidgets : BottomViewState.Palette, BottomUIHandler.DefaultAnimationTime, null);
    }

    /// <summary>Hides all of them. The palette comes back unless something else has taken the bottom area meanwhile.</summary>
    public void HidePanel()
    {
        if (MovingPanelWidgets is null)
            return;

        foreach (var control in Controls)
            UpdateBlockVisibility(control, visible: false, updateUI: false);
        SetVisibility(show: false, instant: false, updateUI: bottomArea.IsInWidgetState());
    }

    public void SetCounter(float newValue)
    {
        Widgets.DigitManager.SetNewValue(newValue);
        ReportNewValue(UIBlockType.Counter, [newValue]);
    }

    public void SetSlider(int value)
    {
        Widgets.Slider.Value = value;
        ReportNewValue(UIBlockType.Slider, [value]);
    }

    public void ReportNewValue(UIBlockType blockType, object?[] values) => latestValues[blockType] = values;

    /// <summary>Each is none until the control has reported, and again once it is hidden.</summary>
    /// <exception cref="KeyNotFoundException">The play canvas has no values here.</exception>
    public object?[] GetLatestValues(UIBlockType blockType) => latestValues[blockType];

    /// <summary>While any of them is held, no gesture begins on the canvas.</summary>
    public void WidgetTouched(UIBlockType blockType, bool touched)
    {
        if (touched)
            widgetsTouched.Add(blockType);
        else
            widgetsTouched.Remove(blockType);

        if (widgetsTouched.Count > 0 && InteractionLifespan.CurrentInteractionIsInterruptable)
            InteractionLifespan.SetInteraction(new BlockWidgetInteraction());
        else if (widgetsTouched.Count == 0 && InteractionLifespan.CurrentInteraction is BlockWidgetInteraction)
            InteractionLifespan.SetInteraction(null);
    }

    public float EvaluateSliderValue(float input) => Widgets.SliderCurve.At(input) * (input < 0 ? -1 : 1);

    private UIBlockWidgets MakeWidgets()
    {
        if (!isFollowingProjects)
            CanvasHandler.Instance.RegisterProjectOnLifespanChanged(OnProjectChanged);
        isFollowingProjects = true;

        var template = World.Resources.Load<Template>(MovingPanelWidgetsPrefabPath)
            ?? throw new InvalidOperationException($"There is no template \"{MovingPanelWidgetsPrefabPath}\": list it in {nameof(CodingBlueprints)}.");
        var widgets = MovingPanelWidgets = World.Instantiate(template, Transform).GetComponent<UIBlockWidgets>()!;
        Listen(widgets);
        foreach (var control in Controls)
            widgets.Show(control, visible: false);
        return widgets;
    }

    private void Listen(UIBlockWidgets widgets)
    {
        WidgetGrip.Of(widgets.ButtonKnobImage).HeldChanged += isHeld =>
        {
            ReportNewValue(UIBlockType.Button, [isHeld]);
            WidgetTouched(UIBlockType.Button, isHeld);
        };

        widgets.Slider.ValueChanged += value => ReportNewValue(UIBlockType.Slider, [EvaluateSliderValue(value)]);
        WidgetGrip.Of(widgets.Slider).HeldChanged += isHeld => WidgetTouched(UIBlockType.Slider, isHeld);

        widgets.Joystick.OnJoystickMovement += OnJoystickMovement;
        widgets.Joystick.OnPointerDown += () => WidgetTouched(UIBlockType.Joystick, touched: true);
        widgets.Joystick.OnPointerUp += () => WidgetTouched(UIBlockType.Joystick, touched: false);
    }

    private void OnJoystickMovement(Joystick joystick, Vector2 place) => ReportNewValue(UIBlockType.Joystick, [place.X * FullDeflection, place.Y * FullDeflection]);

    private void OnBottomAreaRests(BottomViewState state)
    {
        if (!hasAppeared)
            return;

        hasAppeared = state == BottomViewState.UIWidgets;
        OnUIPanelVisibilityChanged?.Invoke(hasAppeared);
    }

    private void OnProjectChanged(ProjectLifespan? oldProject, ProjectLifespan? newProject)
    {
        MovingPanelWidgets?.Joystick.ResetPosition();
        if (newProject is not null || MovingPanelWidgets is not { } widgets)
            return;

        HidePanel();
        MovingPanelWidgets = null;
        World.Destroy(widgets.Object);
    }

    public sealed class BlockWidgetInteraction : InteractionLifespan
    {
        public override void BeginLifespan()
        {
        }

        public override void EndLifespan()
        {
        }
    }
}
