using Modules.Common.Input;
using Pivra;
using Programming;
using Tutorial;

namespace Halix;

/// <summary>Has the editor of a block's value opened, and one of its items pressed. The others are locked meanwhile.</summary>
public sealed class AdornerEditStep : TutorialSingleBlockStep
{
    /// <summary>The first item of a number pad is the switch above it.</summary>
    private const int SwitchItem = 0;

    private readonly Dictionary<int, Action?> _adornerActions = [];
    private string? _blockId;
    private bool _valueChanged;

    /// <summary>The editor that is open, as it last reported itself.</summary>
    private IAdornerInfo? _adornerInfo;

    private AdornerContainerViewWithHeader? board;
    private BaseAdorner? pointedAt;

    private int ItemIndex => ((TutorialAdornerAction)Action).IndexValue;

    public override void TearDown()
    {
        CanvasEvents.onAdornerOpened -= OnAdornerOpened;
        CanvasEvents.onAdornerClosed -= OnAdornerClosed;
    }

    protected override void Setup()
    {
        base.Setup();
        CanvasEvents.onAdornerOpened += OnAdornerOpened;
        CanvasEvents.onAdornerClosed += OnAdornerClosed;
        _blockId = RequireBlock();
        ShowHandPress();
    }

    protected override bool CheckStepCompleted()
    {
        if (!_valueChanged && _adornerInfo is not null && board.IsAlive() && board.ActiveAdorner != pointedAt)
            PointIntoEditor();
        return CompleteIf(_valueChanged);
    }

    /// <summary>Of several values it takes the middle one, or the left of two. Those that the big library chooses have no items.</summary>
    private void ShowHandPress()
    {
        _adornerInfo = null;
        if (_blockId is null)
            return;

        var values = TutorialUtility.FindBlockRectTransformOnCanvas(_blockId)?.Object.GetComponentsInChildren<LiteralInput>(withInactive: true) ?? [];

        // A block that is still growing shows copies of them, which hold no value.
        values.RemoveAll(value => value.ValueProvider is null || value.CurrentValueFlavour.Category == ValueFlavourCategory.BigLib);
        if (values.Count == 0)
            Skip($"'{BlockType}' has no value with an editor.");
        else
            Hand.ShowHandPressOnCanvasBlock(_blockId, values.OrderBy(value => value.Parameter.Position).ElementAt((values.Count - 1) / 2).RectTransform);
    }

    private void OnAdornerOpened(IAdornerInfo info)
    {
        if (info.BlockId != _blockId || _valueChanged)
            return;

        board = App.World.FindComponents<AdornerContainerViewWithHeader>().FindLast(open => !open.Object.IsCondemned);
        var lacksSwitch = ItemIndex == SwitchItem && board is { ActiveAdorner: NumberPadAdorner, Adorners.Count: 1 };
        if (lacksSwitch || ItemIndex < 0 || ItemIndex >= info.AdornerItemScreenRects.Count)
        {
            Skip($"the editor has no item {ItemIndex}.");
            return;
        }

        _adornerInfo = info;
        PointIntoEditor();
    }

    /// <summary>A slider or a dial comes first where a value has one. The items are on the number pad behind it.</summary>
    private void PointIntoEditor()
    {
        pointedAt = board?.ActiveAdorner;
        _adornerActions.Clear();
        _adornerActions[ItemIndex] = OnSuccessfulAdornerClicked;
        if (pointedAt is null or NumberPadAdorner or SmallLibAdorner)
        {
            Hand.ShowHandPressInScreenSpace(_adornerInfo!.AdornerItemScreenRects[ItemIndex].Center, flip: true, TutorialHand.HandRotationFromLeft);
        }
        else
        {
            _adornerActions.TryAdd(SwitchItem, null);
            Hand.ShowHandPressOn(board!.HeaderView.ChangeAdornerScreenSpaceReporter, TutorialHand.HandRotationFromLeft);
        }

        Lock();

        // The lock doesn't hold keys, and a typed digit would stand in front of the one that is asked for.
        if (pointedAt is not null)
            KeyboardInputManager.Instance.StopListening(pointedAt);
    }

    private void OnSuccessfulAdornerClicked()
    {
        Hand.HideTutorialHand();
        _adornerActions.Clear();
        Lock();
        _valueChanged = true;
    }

    private void OnAdornerClosed(IAdornerInfo info)
    {
        if (!_valueChanged && ReferenceEquals(info, _adornerInfo))
            ShowHandPress();
    }

    private void Lock()
    {
        if (!ZIBHub.Instance.TryLockAdorner(_adornerInfo!, _adornerActions))
            App.World.Log.Warning(GetType().FullName + " failed to lock adorner");
    }
}
