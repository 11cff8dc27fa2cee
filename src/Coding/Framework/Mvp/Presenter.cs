namespace Modules.Common.Mvp;

/// <summary>
/// Owns a model and the view that its factory makes. The view starts hidden, and another factory replaces it at any time.
/// </summary>
internal class Presenter<TView, TModel> : IPresenter<TView, TModel>, IDisposable
    where TView : class, IView
    where TModel : class, IModel
{
    /// <remarks>Calls the overridable <see cref="SetViewFactory"/>: in an override only the model is there yet.</remarks>
    public Presenter(IViewFactory<TView> factory, TModel model)
    {
        Model = model;
        SetViewFactory(factory);
    }

    protected IViewFactory<TView> Factory { get; private set; } = null!;

    protected TModel Model { get; }

    protected TView View { get; private set; } = null!;

    public virtual void SetViewFactory(IViewFactory<TView> factory)
    {
        View?.Destroy();
        Factory = factory;
        View = factory.Create();
        View.HideImmediate();
    }

    public virtual void Dispose()
    {
        View?.Destroy();
        Model?.Dispose();
    }
}
