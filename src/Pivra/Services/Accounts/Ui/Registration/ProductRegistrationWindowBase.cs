/*
 * Runs one registration from scan to report. Open resets the window, starts scan and camera and
 * locks the screen to portrait; the first decoded code goes to the subclass's Redeem, and the
 * Report routine waits for its answer, invokes one of the two callbacks and closes. The field
 * redeeming marks that a code has been taken and blocks further ones until the next Open. The
 * callbacks are read only when the result is reported, so they have to be set by then.
 */
using System.Collections;
using Kivo.Core.Localization;
using Kivo.Core.Promises;
using Kivo.ProximityService;

namespace Kivo.Core.UI;

/// <summary>Scans the code on a set's box, redeems it, and tells how that went. Closing it tells nothing.</summary>
public abstract class ProductRegistrationWindowBase<TProduct> : UiStackableElement
    where TProduct : class
{
    public const double SCAN_WAIT_TIME = 15;
    public const double CONFIRMATION_DISPLAY_TIME = 1.5;

    private const string TEXT_SCAN = "registration.scan";
    private const string TEXT_HINT = "registration.hint";
    private const string TEXT_COMPLETE = "registration.complete";

    private Action<TProduct>? onProductRegistered;
    private Action? onRegisterFailed;
    /// <summary>
    /// Holds the rotation settings found at opening until OnDisabled puts them back; null means
    /// there is nothing to restore.
    /// </summary>
    private ScreenSettings? savedScreen;

    /// <summary>Null while a code is still looked for.</summary>
    private Promise<TProduct?>? redeeming;

    [Authored]
    public SafeAreaElement? SafeAreaElement { get; set; }

    [Authored]
    public ProximityServiceManager ScanPage { get; set; } = null!;

    [Authored]
    public Canvas Canvas { get; set; } = null!;

    [Authored]
    public Canvas ConfirmationPopup { get; set; } = null!;

    [Authored]
    public Localize Instructions { get; set; } = null!;

    [Authored]
    public Button CloseButton { get; set; } = null!;

    public override void SetContext(UIManager uiManager)
    {
        base.SetContext(uiManager);
        SafeAreaElement?.Init(uiManager.CanvasSafeAreaHelper);
    }

    public void SetCallbacks(Action<TProduct>? onProductRegistered, Action? onRegisterFailed) =>
        (this.onProductRegistered, this.onRegisterFailed) = (onProductRegistered, onRegisterFailed);

    /// <summary>Gives it a place of its own among the app's canvases, whatever lies above it on the stack.</summary>
    public void SetSortingOrder(int sortingLayer, int sortingOrder)
    {
        Canvas.SortsItself = ConfirmationPopup.SortsItself = true;
        Canvas.SortingLayer = ConfirmationPopup.SortingLayer = sortingLayer;
        (Canvas.Order, ConfirmationPopup.Order) = (sortingOrder, sortingOrder + 1);
    }

    public override void Open()
    {
        base.Open();
        StopAllRoutines();
        ConfirmationPopup.Object.SetActive(false);
        redeeming = null;
        ScanPage.ScanCode(result => OnDecoded(result.Text));
        ScanPage.OpenCamera();
        StartRoutine(HintLater());
        Instructions.SetTerm(TEXT_SCAN);
        // The ??= keeps the first settings if Open runs twice without a disable in between. A
        // plain assignment would then save the portrait lock itself, and closing would leave the
        // screen locked.
        savedScreen ??= ScreenSettings.Of(World.Rotation);
        ScreenSettings.Portrait.ApplyTo(World.Rotation);
    }

    public void RegistrationFailed()
    {
        onRegisterFailed?.Invoke();
        Close();
    }

    /// <summary>Resolves with null unless the product was registered.</summary>
    protected abstract Promise<TProduct?> Redeem(string code);

    protected override void OnCreated() => CloseButton.Clicked += Close;

    protected override void OnDisabled()
    {
        ScanPage.CloseCamera();
        savedScreen?.ApplyTo(World.Rotation);
        savedScreen = null;
    }

    private IEnumerator HintLater()
    {
        // OnDecoded stops this routine, so a code read after 10 seconds never has its completion
        // text replaced by the hint 5 seconds later.
        yield return Pause.Seconds(SCAN_WAIT_TIME);
        Instructions.SetTerm(TEXT_HINT);
    }

    /// <summary>The scan page starts again by itself, and may read the same code while a slow service still answers.</summary>
    private void OnDecoded(string code)
    {
        if (redeeming is not null)
            return;

        // Has to come before Report is started, since it stops that routine as well.
        StopAllRoutines();
        Instructions.SetTerm(TEXT_COMPLETE);
        ScanPage.CloseCamera();
        redeeming = Redeem(code).Or(null);
        StartRoutine(Report(redeeming));
    }

    private IEnumerator Report(Promise<TProduct?> answer)
    {
        yield return answer;
        // Null covers a refused code, so this is the one place where failure is told from success.
        if (answer.GetResult() is not { } product)
        {
            RegistrationFailed();
            yield break;
        }

        ConfirmationPopup.Object.SetActive(true);
        yield return Pause.Seconds(CONFIRMATION_DISPLAY_TIME);
        // The callback runs after the popup has had its time and before Close. Closing the window
        // earlier, by the button, is not reported to either callback.
        onProductRegistered?.Invoke(product);
        Close();
    }
}
