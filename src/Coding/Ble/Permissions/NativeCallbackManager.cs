using Modules.Common.Manager;

namespace Pivra.Ble.Permissions;

/// <summary>The coding component's receiver of native answers, open to every plugin that answers by id.</summary>
public sealed class NativeCallbackManager : Component, IManager, INativeCallbackReceiver
{
    private static readonly ClassWide<NativeCallbackManager> Current = new();

    private INativeCallbackReceiver receiver = null!;

    public static NativeCallbackManager Instance => Current.Value;

    public IReadOnlyList<Type> DependencyTypes => [];

    public void Initialize(IManagerBundle bundle)
    {
        receiver = new NativeCallbackReceiver();
        Object.Name = NativeCallbackReceiver.ObjectName;
        Current.Value = this;
    }

    public void TearDown()
    {
    }

    public bool TryAddCallbackMethod(string method, Action<string> callback) => receiver.TryAddCallbackMethod(method, callback);

    public void OnNativeMessageReceived(string nativeMessage) => receiver.OnNativeMessageReceived(nativeMessage);
}
