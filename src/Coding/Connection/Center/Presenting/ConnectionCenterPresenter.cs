/*
 * Runs a screen through activation, showing, hiding and deactivation. Activate only sets the flag
 * and tells listeners; a derived class then calls Show, and the first use of View makes the view.
 * Show and Hide meet in Turn, which flips isShowing and waits for the view to finish. Deactivate
 * hides a visible view first, and DeactivateImmediately then destroys it and clears all that
 * belonged to the activation.
 */
using Kivo.Logger;
using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

/// <summary>Base of the centre's screens. Each activation has a view of its own, made when it is first needed.</summary>
public abstract class ConnectionCenterPresenter<TView, TModel>(IViewFactory<TView> viewFactory, TModel model) : IConnectionCenterPresenter
    where TView : class, IView
    where TModel : IModel
{
    private static readonly ILog Logger = LogManager.GetLogger<IConnectionCenterPresenter>();

    private IViewFactory<TView>? factory = viewFactory;
    private TView? view;
    private bool isShowing;
    private bool isActivated;
    /// <summary>
    /// Collects callbacks, so that two calls of Deactivate during one hiding are both answered when
    /// it ends.
    /// </summary>
    private Action? whenDeactivated;

    public event Action? OnActivated;

    public event Action? OnDeactivated;

    public event Action? OnShowing;

    public event Action? OnHiding;

    /// <summary>The old and the new state, only while it is active. A deactivation drops all listeners.</summary>
    protected event Action<State, State>? StateUpdated;

    protected TModel Model => model;

    /// <summary>
    /// Reading this can make a view, also after a deactivation; code that only wants to know
    /// whether there is one must use the field.
    /// </summary>
    protected TView View => view ??= factory?.Create() ?? throw new InvalidOperationException($"{GetType().Name} needs a factory of {typeof(TView).Name}: call SetViewFactory.");

    /// <summary>The last that it was told.</summary>
    protected State State { get; private set; }

    public bool IsShowing() => isShowing;

    public bool IsActivated() => isActivated;

    public virtual void Activate(Action? onActivated)
    {
        isActivated = true;
        OnActivated?.Invoke();
        onActivated?.Invoke();
    }

    public virtual void Deactivate(Action? onDeactivated)
    {
        // Off before the hiding starts, so during it Show throws and state changes aren't passed
        // on.
        isActivated = false;
        whenDeactivated += onDeactivated;
        if (isShowing)
            View.Hide(DeactivateImmediately);
        else
            DeactivateImmediately();
    }

    public void ConnectionCenterStateUpdated(State newState)
    {
        var old = State;
        // Stored even while inactive, so that the next change is told with the right old state.
        State = newState;
        if (isActivated)
            StateUpdated?.Invoke(old, newState);
    }

    /// <summary>A view that exists stays: the new factory makes that of the next activation.</summary>
    public virtual void SetViewFactory(IViewFactory<TView>? newFactory)
    {
        factory = newFactory;
        if (isShowing && isActivated)
            Hide(() => Show(null));
    }

    /// <summary>
    /// A factory that isn't one of TView becomes null here, and the next view that is needed
    /// throws.
    /// </summary>
    void IPresenter<IView, IModel>.SetViewFactory(IViewFactory<IView> newFactory) => SetViewFactory(newFactory as IViewFactory<TView>);

    public virtual void Dispose()
    {
        // Doesn't wait for a hiding: the view is destroyed at once, and callbacks of a pending
        // Deactivate are called now.
        DeactivateImmediately();
        model.Dispose();
    }

    protected void Show(Action? onShowing)
    {
        if (!isActivated)
            throw new NotSupportedException($"Cannot show inactive presenter {GetType().Name}");

        Turn(show: true, () =>
        {
            onShowing?.Invoke();
            OnShowing?.Invoke();
        });
    }

    protected void Hide(Action? onHiding) => Turn(show: false, () =>
    {
        onHiding?.Invoke();
        OnHiding?.Invoke();
    });

    protected void DeactivateImmediately()
    {
        Logger.Debug($"Connection Center Presenter deactivated: {GetType().Name}");
        // Uses the field, because the property would make a view just to destroy it.
        view?.Destroy();
        // Taken out before the fields are cleared, and called after it. A callback may thus
        // activate the screen again without its new state being wiped.
        var waiting = whenDeactivated;
        (isActivated, isShowing) = (false, false);
        (view, StateUpdated, whenDeactivated) = (null, null, null);
        OnDeactivated?.Invoke();
        waiting?.Invoke();
    }

    private void Turn(bool show, Action tell)
    {
        // Nothing to turn, but the caller is still answered, at once.
        if (isShowing == show)
        {
            tell();
            return;
        }

        // Changes when the turn starts, not when it ends, so a second Show during the animation
        // counts as done.
        isShowing = show;
        // Held on to, because tell may deactivate the screen, and reading View for the log would
        // then make a new view.
        var turned = View;
        Action<Action> turn = show ? turned.Show : turned.Hide;
        turn(() =>
        {
            tell();
            Logger.Debug($"Connection Center Presenter {(show ? "showing" : "hiding")} view: {turned.GetType().Name}");
        });
    }
}
