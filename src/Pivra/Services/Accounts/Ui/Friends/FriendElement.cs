/*
 * Shows a friend whose panel slides aside to uncover a remove button. Pointer events only record
 * the state and the travel, and OnUpdate moves the panel, by Follow during a swipe and by Settle
 * after release. The remove button opens the popup, whose outcome raises OnDelete, enables the
 * button again or covers it. Offsets run from 0, covered, down to minus the button's width.
 */
using System.Numerics;
using Kivo.Social;

namespace Kivo.Core.UI;

/// <summary>The row of a friend. Swiping its panel to the left uncovers the button that removes them.</summary>
public sealed class FriendElement : UserRow, IPointerDownHandler, IPointerUpHandler, IDragHandler
{
    /// <summary>In units a frame.</summary>
    public const float MAX_SPEED = 30;

    /// <summary>The pixels that a pointer travels before the panel follows.</summary>
    public const float TRESHOLD = 100;

    /// <summary>
    /// The share of the remaining way that Settle covers in a frame.
    /// </summary>
    private const float ReturnShare = 0.3f;
    private const float NearEnough = 0.01f;
    private const double LayoutSeconds = 0.2;

    private FriendModel friend = null!;
    private RemoveFriendPopupBase removePopup = null!;
    private MOVE_TYPE state = MOVE_TYPE.END;
    private float panelAtPress;
    private float travel;
    private bool isSwipe;

    /// <summary>When the friendship has ended.</summary>
    public event Action<FriendModel>? OnDelete;

    /// <summary>
    /// OnUpdate moves the panel only in START and RETURN. PREPARE_START means pressed but not yet
    /// past TRESHOLD, and END means at rest.
    /// </summary>
    private enum MOVE_TYPE
    {
        PREPARE_START = 1,
        START,
        RETURN,
        END,
    }

    [Authored]
    public Button RemoveButton { get; set; } = null!;

    [Authored]
    public RectTransform Panel { get; set; } = null!;

    private static ScreenService Screens => KivoRoot.Instance!.screenService;

    /// <summary>0 while it covers the button.</summary>
    private float PanelX
    {
        get => Panel.AnchoredPosition.X;
        set => Panel.AnchoredPosition = new Vector2(value, 0);
    }

    /// <summary>
    /// Negative, because the panel moves left: a button 120 wide gives -120.
    /// </summary>
    private float Uncovered => -RemoveButton.RectTransform.Width;

    public void InitWithModel(FriendModel model, RemoveFriendPopupBase removeFriendPopup)
    {
        friend = model;
        Popup = removePopup = removeFriendPopup;
        Show(model.UserId, model.DisplayName);
        Cover();
    }

    public void OnPointerDown(PointerEventData eventData) => (state, panelAtPress, travel, isSwipe) = (MOVE_TYPE.PREPARE_START, PanelX, 0, false);

    public void OnDrag(PointerEventData eventData)
    {
        var way = eventData.Position - eventData.PressPosition;
        // Once a drag has been more sideways than upright it stays a swipe until the next press,
        // even if the pointer then strays up or down.
        isSwipe |= MathF.Abs(way.X) > MathF.Abs(way.Y);
        if (!isSwipe)
        {
            HandToList(eventData);
            return;
        }

        travel = way.X;
        // A travel of exactly 100 pixels still waits, while 101 to either side starts the panel
        // moving.
        if (state == MOVE_TYPE.PREPARE_START && MathF.Abs(travel) > TRESHOLD)
            state = MOVE_TYPE.START;
    }

    public void OnPointerUp(PointerEventData eventData) => state = MOVE_TYPE.RETURN;

    protected override void OnCreated() => RemoveButton.Clicked += AskToRemove;

    protected override void OnEnabled()
    {
        Cover();
        // Paired with OnDisabled, so that a row that is switched off doesn't react to the screen
        // turning.
        Screens.OnOrientationChangedEvent += OnOrientationChanged;
    }

    protected override void OnDisabled() => Screens.OnOrientationChangedEvent -= OnOrientationChanged;

    protected override void OnUpdate()
    {
        if (state == MOVE_TYPE.START)
            Follow();
        else if (state == MOVE_TYPE.RETURN)
            Settle(at: travel < 0 ? Uncovered : 0);
    }

    /// <summary>A drag up or down scrolls the list, as if it had begun there.</summary>
    private void HandToList(PointerEventData eventData)
    {
        var list = Object.GetComponentInParent<ScrollView>();
        eventData.Dragged = list?.Object;
        list?.OnBeginDrag(eventData);
    }

    private void Follow()
    {
        // Travel is in screen pixels and the panel in canvas units, hence the division. From 0, a
        // travel of -120 at scale 2 wants -60. The first frame stops at -30 because of MAX_SPEED,
        // the second gets there.
        var wanted = panelAtPress + travel / Object.GetComponentInParent<Canvas>()!.ScaleFactor;
        PanelX = Math.Clamp(Math.Clamp(wanted, PanelX - MAX_SPEED, PanelX + MAX_SPEED), Uncovered, 0);
    }

    private void Settle(float at)
    {
        // Each step covers 30% of what is left: towards -100 the panel goes from 0 to -30, -51 and
        // -65.7. It would only creep closer, so within NearEnough it is put on the spot and the
        // state ends.
        PanelX = float.Lerp(PanelX, at, ReturnShare);
        if (MathF.Abs(PanelX - at) < NearEnough)
            (PanelX, state) = (at, MOVE_TYPE.END);
    }

    private void OnOrientationChanged() => this.CallAfter(LayoutSeconds, Cover);

    private void Cover() => (PanelX, state, RemoveButton.Interactable) = (0, MOVE_TYPE.END, true);

    private void AskToRemove()
    {
        // Stays off while the popup is open. A failure switches it on again, and cancelling does
        // so through Cover, which also slides the panel back.
        RemoveButton.Interactable = false;
        // The row can be given another friend before the popup answers, so the callbacks are
        // wrapped in WhileSameUser.
        removePopup.Show(friend, AvatarImage.Sprite, WhileSameUser(() => OnDelete?.Invoke(friend)), WhileSameUser(() => RemoveButton.Interactable = true), WhileSameUser(Cover));
    }
}
