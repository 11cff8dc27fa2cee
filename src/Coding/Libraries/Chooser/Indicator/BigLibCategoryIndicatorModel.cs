/*
 * Passes the big library's category events on to this model's own listeners. The constructor
 * subscribes to the library, so Dispose has to run, or the library would go on holding and calling
 * this model. Dispose also drops the listeners.
 */
namespace Programming;

internal sealed class BigLibCategoryIndicatorModel : IBigLibCategoryIndicatorModel
{
    private readonly IBigLibrary bigLibrary;

    public BigLibCategoryIndicatorModel(IBigLibrary bigLibrary)
    {
        this.bigLibrary = bigLibrary;
        bigLibrary.OnCategoryEnter += RaiseEnter;
        bigLibrary.OnCategoryExit += RaiseExit;
    }

    public event Action<Sprite?>? OnBigLibCategoryEnter;

    public event Action? OnBigLibCategoryExit;

    public void Dispose()
    {
        bigLibrary.OnCategoryEnter -= RaiseEnter;
        bigLibrary.OnCategoryExit -= RaiseExit;
        (OnBigLibCategoryEnter, OnBigLibCategoryExit) = (null, null);
    }

    private void RaiseEnter(Sprite? icon) => OnBigLibCategoryEnter?.Invoke(icon);

    private void RaiseExit() => OnBigLibCategoryExit?.Invoke();
}
