/*
 * Pairs each question with its answer through stored actions. CheckForCameraPermission and
 * IosShowDialog only remember what to run; OnCameraPermissionChecked and OnDialogViewClosed pick
 * one of the two by the text they receive. The remaining Ios methods do nothing.
 */
using Pivra;

namespace Kivo.Core.Native;

/// <summary>Takes the messages of the iOS plugin. This build has no such plugin, so nothing is ever asked of it.</summary>
public sealed class NativeBridgeIOS : Component
{
    private static readonly ClassWide<NativeBridgeIOS> Registered = new();

    /// <summary>
    /// One slot for each kind of question: a new question replaces the actions of the one before,
    /// even if that was never answered.
    /// </summary>
    private (Action? Granted, Action? Denied) camera;
    private (Action? Yes, Action? No) dialog;

    /// <summary>
    /// Null until a bridge has been created, where NativeBridgeAndroid would throw.
    /// </summary>
    public static NativeBridgeIOS? Instance => Registered.Value;

    public void CheckForCameraPermission(Action? OnSuccess, Action? OnFailed) => camera = (OnSuccess, OnFailed);

    /// <summary>
    /// The match is exact: only "true" runs Granted, and any other text runs Denied.
    /// </summary>
    public void OnCameraPermissionChecked(string isGranted) => (isGranted == "true" ? camera.Granted : camera.Denied)?.Invoke();

    public void IosShowDialog(string title, string message, string yes, string no, Action? OnYes, Action? onNo) => dialog = (OnYes, onNo);

    public void OnDialogViewClosed(string buttonIndex) => (buttonIndex == "0" ? dialog.Yes : dialog.No)?.Invoke();

    public void IosShowRateUsPopUP(string title, string message, string rate, string remind, string declined)
    {
    }

    public void IosShowMessage(string title, string message, string ok)
    {
    }

    public void IosRedirectToAppStoreRatingPage(string appId)
    {
    }

    public void IosRedirectToWebPage(string url)
    {
    }

    public void IosDismissCurrentAlert()
    {
    }

    protected override void OnCreated()
    {
        if (!Registered.Value.IsAlive())
            Registered.Value = this;
    }
}
