/*
 * Keeps a view open that asks for missing permissions until they are granted or the user closes
 * it. Prime connects the access handler with the view's buttons, and Finish reports the outcome
 * and takes both apart again. A deactivation from elsewhere removes the handlers too, but gives no
 * command.
 */
using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

public sealed class PermissionPrimingPresenter(IViewFactory<IPermissionPrimingView> factory, IPermissionPrimingModel model)
    : ConnectionCenterPresenter<IPermissionPrimingView, IPermissionPrimingModel>(factory, model), IPermissionPrimingPresenter
{
    public void Prime(IAccessHandler accessHandler, Action<Command>? exitCommand)
    {
        if (accessHandler.HasAccessToAll())
        {
            exitCommand?.Invoke(Command.PermissionGranted);
            return;
        }

        // Every refusal is reported, and primes again: one tap must not ask once for each of them.
        if (IsActivated() && exitCommand is null)
            return;

        Activate(null);
        // Held in a local, so that StopListening takes its handlers off the same view that got
        // them.
        var view = View;
        accessHandler.AccessUpdated += OnAccessUpdated;
        view.CloseButtonClicked += OnClose;
        view.NextButtonClicked += accessHandler.RequestAccess;
        OnDeactivated += StopListening;

        void OnAccessUpdated(IAccessState access)
        {
            if (accessHandler.HasAccessToAll())
                Finish(Command.PermissionGranted);
        }

        // Closing counts as granted when nothing is missing by then.
        void OnClose() => Finish(accessHandler.HasAccessToAll() ? Command.PermissionGranted : Command.PermissionDenied);

        void Finish(Command command)
        {
            exitCommand?.Invoke(command);
            StopListening();
            Deactivate(null);
        }

        void StopListening()
        {
            accessHandler.AccessUpdated -= OnAccessUpdated;
            view.CloseButtonClicked -= OnClose;
            view.NextButtonClicked -= accessHandler.RequestAccess;
            OnDeactivated -= StopListening;
        }
    }

    public override void Activate(Action? onActivated)
    {
        if (!IsActivated())
        {
            base.Activate(null);
            Show(null);
            // Added only when a view has just been made, so that repeated activations don't stack
            // handlers on it.
            View.LearnMoreButtonClicked += View.ShowMoreInfo;
            View.ShowDefault();
        }
        else if (!IsShowing())
        {
            Show(null);
        }

        onActivated?.Invoke();
    }
}
