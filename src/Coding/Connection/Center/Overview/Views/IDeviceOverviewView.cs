using Modules.Common.Lists;
using Modules.ConnectionCenter.Internal;

namespace Modules.ConnectionCenter;

internal interface IDeviceOverviewView : IConnectionCenterView
{
    event Action? CloseButtonClicked;

    /// <summary>Two seconds after the list was pulled down.</summary>
    event Action? RefreshRequested;

    /// <summary>All rows in their new order.</summary>
    event Action<IReadOnlyList<IDraggableView>>? ElementWasDragged;

    event Action? DraggingBegan;

    event Action? DraggingEnded;

    /// <summary>A row that isn't in the list yet.</summary>
    IDeviceView CreateInstance();

    /// <param name="index">Beyond the last place means last.</param>
    void AddElement(IDraggableView row, int index);

    void SetSiblingIndex(IDraggableView row, int siblingIndex);

    void SetMaxDraggableIndex(int index);

    bool ContainsElement(IDraggableView row);
}
