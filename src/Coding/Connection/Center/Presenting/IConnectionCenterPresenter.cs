using Modules.Common.Mvp;

namespace Modules.ConnectionCenter;

internal interface IConnectionCenterPresenter : IPresenter<IView, IModel>, IDisposable
{
    /// <summary>At every activation, also of one that is active.</summary>
    event Action? OnActivated;

    event Action? OnDeactivated;

    /// <summary>A show has come to its end.</summary>
    event Action? OnShowing;

    /// <summary>A hide has come to its end. The hide of a deactivation isn't told.</summary>
    event Action? OnHiding;

    /// <summary>Lets the view hide, which may take its time, and destroys it.</summary>
    void Deactivate(Action? onDeactivated);

    bool IsShowing();

    void ConnectionCenterStateUpdated(State newState);
}
