using System.Runtime.CompilerServices;
using Engine.Objects;

namespace Engine.Input.Events;

/// <typeparam name="THandler">The interface of the components that handle it.</typeparam>
/// <typeparam name="TData">What it tells. Sending other data is an error.</typeparam>
public sealed class EventKind<THandler, TData>(Action<THandler, TData> handle, [CallerMemberName] string name = "") : EventKind(name)
    where THandler : class
    where TData : EventData
{
    protected override bool Handles(Component component) => component is THandler;

    protected override void Handle(Component component, EventData data) => handle((THandler)(object)component, (TData)data);
}
