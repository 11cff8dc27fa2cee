/*
 * Mirrors the daemon's objects in a dictionary and sends calls to their owner. Open subscribes to
 * the signals and then asks for the whole list; the Read methods decode each message on the bus's
 * thread and leave the change itself to the worker. There Add and Update apply the values and
 * raise Changed. When the owner changes or the connection fails, Dispose ends this instance for
 * good.
 */
using Tmds.DBus.Protocol;

namespace Bluetooth.BlueZ;

/// <summary>One life of the Bluetooth daemon, as seen over the bus: a copy of its objects that is kept up to date, and calls to them.</summary>
internal sealed class Daemon(string busAddress, Worker worker) : IDisposable
{
    public const string BusName = "org.bluez";

    private const string Bus = "org.freedesktop.DBus";

    private readonly DBusConnection bus = new(busAddress);
    /// <summary>
    /// By path. The actions that change it run on the worker, which is why there is no lock.
    /// </summary>
    private readonly Dictionary<string, BusObject> objects = [];

    /// <summary>The name of this life: nobody else's signals count, and no call reaches a later one.</summary>
    private string owner = "";

    /// <summary>An object has come, or some of its properties have new values. Not raised for what was there before.</summary>
    public event Action<BusObject, Dictionary<string, VariantValue>>? Changed;

    public bool IsGone { get; private set; }

    /// <summary>
    /// Evaluated lazily over the live dictionary: an object added during the enumeration makes it
    /// throw, so a caller that awaits in between needs a copy.
    /// </summary>
    public IEnumerable<BusObject> All(string kind) => objects.Values.Where(known => known.Kind == kind);

    /// <summary>Watches first and lists then, so that no change falls in between.</summary>
    public async Task Open()
    {
        await bus.ConnectAsync();
        // Comes before GetNameOwner, so that a change of owner right after the answer is noticed
        // too.
        await Watch(Bus, Bus, "NameOwnerChanged", ReadNewOwner, firstArgument: BusName);
        owner = await bus.CallMethodAsync(
            BusMessages.Call(bus, Bus, "/org/freedesktop/DBus", Bus, "GetNameOwner", BusName), static (reply, _) => reply.GetBodyReader().ReadString());
        await Watch(owner, BusMessages.ObjectManager, "InterfacesAdded", ReadAdded);
        await Watch(owner, BusMessages.ObjectManager, "InterfacesRemoved", ReadRemoved);
        await Watch(owner, BusMessages.Properties, "PropertiesChanged", ReadChanged);
        await bus.CallMethodAsync(BusMessages.Call(bus, owner, "/", BusMessages.ObjectManager, "GetManagedObjects"), ReadAll);
    }

    public Task Call(BusObject target, string member, params object[] arguments) => Call(target.Path, target.Kind, member, arguments);

    public Task Set(BusObject target, string property, VariantValue value) => Call(target.Path, BusMessages.Properties, "Set", target.Kind, property, value);

    /// <summary>When it is answered, all that the daemon has said before has arrived.</summary>
    public Task Ping() => Call("/", "org.freedesktop.DBus.Peer", "Ping");

    public void Dispose()
    {
        // Holders of an object get no event from this. They notice because Is turns false, as
        // GattConnection does in its next Step.
        IsGone = true;
        foreach (var known in objects.Values)
            known.IsGone = true;
        objects.Clear();
        bus.Dispose();
    }

    private async Task Call(string path, string face, string member, params object[] arguments)
    {
        // As the method is async, the exception lands in the returned task, where callers meet it
        // like any failed call.
        if (IsGone)
            throw new DBusConnectionClosedException("The daemon has gone.");
        await bus.CallMethodAsync(BusMessages.Call(bus, owner, path, face, member, arguments));
    }

    /// <param name="read">Runs on the bus's thread, and gives what the worker is to do.</param>
    private async Task Watch(string sender, string face, string member, Func<Message, Action> read, string? firstArgument = null) => await bus.AddMatchAsync(
        new MatchRule { Type = MessageType.Signal, Sender = sender, Interface = face, Member = member, Arg0 = firstArgument },
        (signal, _) => read(signal),
        (Notification<Action> news) => worker.Post(news.HasValue ? news.Value : Dispose),
        emitOnCapturedContext: false,
        ObserverFlags.EmitOnConnectionFailed | ObserverFlags.EmitOnReaderFailed);

    /// <summary>
    /// The watch admits only signals about BusName, so whatever this one says, the name has changed
    /// hands and this life is over.
    /// </summary>
    private Action ReadNewOwner(Message signal) => Dispose;

    private bool ReadAll(Message reply, object? state)
    {
        var reader = reply.GetBodyReader();
        for (var end = reader.ReadDictionaryStart(); reader.HasNext(end);)
        {
            var (path, faces) = (reader.ReadObjectPathAsString(), BusMessages.ReadInterfaces(ref reader));
            // Queued before the reply completes the call, so what Open's caller continues on the
            // worker finds these objects in place.
            worker.Post(() => Add(path, faces, isNews: false));
        }

        return true;
    }

    private Action ReadAdded(Message signal)
    {
        // All is read here, since the reader is a ref struct and can't be carried into the action.
        var reader = signal.GetBodyReader();
        var (path, faces) = (reader.ReadObjectPathAsString(), BusMessages.ReadInterfaces(ref reader));
        return () => Add(path, faces, isNews: true);
    }

    private Action ReadRemoved(Message signal)
    {
        var reader = signal.GetBodyReader();
        var (path, faces) = (reader.ReadObjectPathAsString(), reader.ReadArrayOfString());
        return () =>
        {
            // An object that loses only other interfaces stays. If a removed path comes back, Add
            // makes a new BusObject, and old references remain gone.
            if (faces.Any(BusObject.IsKind) && objects.Remove(path, out var known))
                known.IsGone = true;
        };
    }

    private Action ReadChanged(Message signal)
    {
        var reader = signal.GetBodyReader();
        var (path, face, values, lost) = (signal.PathAsString!, reader.ReadString(), reader.ReadDictionaryOfStringToVariantValue(), reader.ReadArrayOfString());
        return () =>
        {
            // One path can carry several interfaces, but only the properties of the one that gave
            // the object its kind are kept.
            if (!objects.TryGetValue(path, out var known) || known.Kind != face)
                return;
            foreach (var name in lost)
                known.Properties.Remove(name);
            Update(known, values, isNews: true);
        };
    }

    private void Add(string path, Dictionary<string, Dictionary<string, VariantValue>> faces, bool isNews)
    {
        // Additions may still be queued when Dispose runs, and mustn't fill the emptied copy
        // again.
        if (IsGone || faces.Keys.FirstOrDefault(BusObject.IsKind) is not { } kind)
            return;
        // An object told by a signal and again by the list keeps its instance, because others
        // compare and store it by reference.
        if (!objects.TryGetValue(path, out var known))
            objects[path] = known = new BusObject(path, kind);
        Update(known, faces[kind], isNews);
    }

    private void Update(BusObject known, Dictionary<string, VariantValue> values, bool isNews)
    {
        foreach (var (name, value) in values)
            known.Properties[name] = value;
        // Raised after the values are stored, so a handler can read the full state from the object
        // and the news from the second argument.
        if (isNews)
            Changed?.Invoke(known, values);
    }
}
