/*
 * Takes the app's requests for permissions and features and answers them by messages to a named
 * receiver. Each request puts a function in a queue with the number of the current frame. Answer
 * runs in the input phase and sends what earlier frames asked; only then does the function change
 * or read the phone. With a real adapter, its power is first copied to the phone, so the answers
 * after it already count that in.
 */
using Bluetooth;
using Engine.Objects;

namespace StandIns.Permissions;

/// <summary>
/// The phone's permissions plugin. It answers every request in the next frame with one message, which says how things
/// stand then; a request that isn't only for the status asks the owner first.
/// </summary>
public sealed class PermissionsPlugin
{
    public const string ClassName = "com.pivra.permissions.PermissionsPlugin";

    private const string Receiver = "NativeCallbackReceiver";
    private const string ReceiverMethod = "OnNativeMessageReceived";

    private readonly World world;
    private readonly Phone phone;
    private readonly Queue<(long Frame, Func<string> Answer)> asked = new();
    private readonly IBluetoothSwitch? adapter;
    private bool isInitialized;

    /// <param name="adapter">A real one, whose power then is the phone's Bluetooth. Each change of it is reported unasked.</param>
    public PermissionsPlugin(World world, Phone phone, IBluetoothSwitch? adapter = null)
    {
        this.adapter = adapter;
        this.world = world;
        this.phone = phone;
        world.Platform.NativeClasses.Register(ClassName, this);
        world.Phases.Input += Answer;
    }

    /// <summary>
    /// Null until Initialize has run. The request methods themselves don't check for that.
    /// </summary>
    public PermissionsPlugin? Instance => isInitialized ? this : null;

    public void Initialize() => isInitialized = true;

    public void RequestPermissionStatus(int permission) => Ask(() => StateOf((PhonePermission)permission));

    /// <summary>
    /// The owner's mind counts when the answer is made, not when the app asks. A no leaves an
    /// earlier grant in place.
    /// </summary>
    public void RequestPermission(int permission) => Ask(() =>
    {
        if (phone.OwnerAgrees)
            phone.Granted.Add((PhonePermission)permission);
        return StateOf((PhonePermission)permission);
    });

    public void RequestFeatureStatus(int feature) => Ask(() => StateOf((PhoneFeature)feature));

    public void RequestFeature(int feature)
    {
        // A real adapter is told at once, and only FollowAdapter may then mark Bluetooth as on.
        // The answer thus gives the power last read, whatever the owner says.
        var isReal = adapter != null && (PhoneFeature)feature == PhoneFeature.Bluetooth;
        if (isReal)
            adapter!.TrySwitchOn();

        Ask(() =>
        {
            if (phone.OwnerAgrees && !isReal)
                phone.SwitchedOn.Add((PhoneFeature)feature);
            return StateOf((PhoneFeature)feature);
        });
    }

    /// <summary>
    /// For permission 10 that is granted, this gives "OnPermissionChanged|Location|True".
    /// </summary>
    private string StateOf(PhonePermission permission) => $"OnPermissionChanged|{permission}|{phone.Granted.Contains(permission)}";

    private string StateOf(PhoneFeature feature) => $"OnFeatureChanged|{feature}|{phone.SwitchedOn.Contains(feature)}";

    private void Ask(Func<string> answer) => asked.Enqueue((world.Clock.Frame, answer));

    private void FollowAdapter(bool isOn)
    {
        // Add and Remove say whether the set changed, so steady power sends no message. Before
        // Initialize the phone is still updated, but silently.
        var hasChanged = isOn ? phone.SwitchedOn.Add(PhoneFeature.Bluetooth) : phone.SwitchedOn.Remove(PhoneFeature.Bluetooth);
        if (hasChanged && isInitialized)
            world.Messages.Send(Receiver, ReceiverMethod, StateOf(PhoneFeature.Bluetooth));
    }

    private void Answer()
    {
        if (adapter != null)
        {
            // While the adapter can't tell its power, all requests wait in the queue.
            if (adapter.IsOn is not { } isOn)
                return;
            FollowAdapter(isOn);
        }

        // Requests lie in order of their frames, so the first that is too young ends the loop.
        while (asked.TryPeek(out var next) && next.Frame < world.Clock.Frame)
            world.Messages.Send(Receiver, ReceiverMethod, asked.Dequeue().Answer());
    }
}
