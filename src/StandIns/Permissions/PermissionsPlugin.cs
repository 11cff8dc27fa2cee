using Engine.Objects;

namespace StandIns.Permissions;

/// <summary>
/// The phone's permissions plugin. It answers every request in the next frame with one message, which says how things
/// stand then; a request that isn't only for the status asks the owner first.
/// </summary>
public sealed class PermissionsPlugin
{
    private const string ClassName = "com.pivra.permissions.PermissionsPlugin";
    private const string Receiver = "NativeCallbackReceiver";
    private const string ReceiverMethod = "OnNativeMessageReceived";

    private readonly World world;
    private readonly Phone phone;
    private readonly Queue<(long Frame, Func<string> Answer)> asked = new();
    private bool isInitialized;

    public PermissionsPlugin(World world, Phone phone)
    {
        this.world = world;
        this.phone = phone;
        world.Platform.NativeClasses.Register(ClassName, this);
        world.Phases.Input += Answer;
    }

    public PermissionsPlugin? Instance => isInitialized ? this : null;

    public void Initialize() => isInitialized = true;

    public void RequestPermissionStatus(int permission) => Ask(() => StateOf((PhonePermission)permission));

    public void RequestPermission(int permission) => Ask(() =>
    {
        if (phone.OwnerAgrees)
            phone.Granted.Add((PhonePermission)permission);
        return StateOf((PhonePermission)permission);
    });

    public void RequestFeatureStatus(int feature) => Ask(() => StateOf((PhoneFeature)feature));

    public void RequestFeature(int feature) => Ask(() =>
    {
        if (phone.OwnerAgrees)
            phone.SwitchedOn.Add((PhoneFeature)feature);
        return StateOf((PhoneFeature)feature);
    });

    private string StateOf(PhonePermission permission) => $"OnPermissionChanged|{permission}|{phone.Granted.Contains(permission)}";

    private string StateOf(PhoneFeature feature) => $"OnFeatureChanged|{feature}|{phone.SwitchedOn.Contains(feature)}";

    private void Ask(Func<string> answer) => asked.Enqueue((world.Clock.Frame, answer));

    private void Answer()
    {
        while (asked.TryPeek(out var next) && next.Frame < world.Clock.Frame)
            world.Messages.Send(Receiver, ReceiverMethod, asked.Dequeue().Answer());
    }
}
