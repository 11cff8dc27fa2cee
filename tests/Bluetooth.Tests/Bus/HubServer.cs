/*
 * Keeps a tree of bus objects in a dictionary and answers for it, while a simulated hub runs
 * behind it. Incoming calls end in HandleMethodAsync, which serves the listing and reading of
 * objects itself and hands the rest to the subclass's Answer. Time moves only through Step, which
 * advances the hub and then lets the subclass do its due work in Serve. Add, Remove and Change
 * alter the dictionary and send the matching signal, so clients can follow the tree. In the other
 * direction Deliver passes written bytes to the hub, and the hub speaks through Notify.
 */
using Bluetooth.BlueZ;
using StandIns.Ble;
using Tmds.DBus.Protocol;
using Values = System.Collections.Generic.Dictionary<string, Tmds.DBus.Protocol.VariantValue>;

namespace Bluetooth.Tests.Bus;

/// <summary>Puts a simulated hub on a bus, as a tree of objects. Calls come on the bus's thread: whoever touches the hub holds <see cref="Gate"/>.</summary>
internal abstract class HubServer : IPathMethodHandler, ILink, IDisposable
{
    protected const ushort Company = 0xFFFF;
    protected const double TimeBetweenCalls = 0.2;

    protected HubServer(string address, IPeripheral hub)
    {
        Hub = hub;
        Bus = new DBusConnection(address);
        Bus.ConnectAsync().AsTask().Wait();
        Bus.AddMethodHandler(this);
    }

    public Lock Gate { get; } = new();

    public string Path => "/";

    /// <summary>
    /// Together with the root path this brings the calls for all objects to this one handler, which
    /// looks the path up itself.
    /// </summary>
    public bool HandlesChildPaths => true;

    public int LargestWrite => 20;

    protected IPeripheral Hub { get; }

    protected DBusConnection Bus { get; }

    /// <summary>
    /// By object path. Each object has a single interface, its Face, with the property values that
    /// GetAll returns.
    /// </summary>
    protected Dictionary<string, (string Face, Values Values)> Objects { get; } = [];

    /// <summary>In seconds.</summary>
    protected double Now { get; private set; }

    public void Step(double seconds)
    {
        lock (Gate)
        {
            // The clock and the hub go first, so that Serve sees both as they are at the end of
            // the step.
            Now += seconds;
            Hub.Advance(seconds);
            Serve();
        }
    }

    public void Notify(string service, string characteristic, ReadOnlySpan<byte> data)
    {
        // Searches by the characteristic's UUID alone and throws if no object has it.
        var path = Objects.First(known => known.Value.Face == BusObject.Characteristic && UuidOf(known.Key) == characteristic).Key;
        Change(path, new() { ["Value"] = VariantValue.Array(data.ToArray()) });
    }

    public abstract void Close();

    public ValueTask HandleMethodAsync(MethodContext call)
    {
        lock (Gate)
        {
            var path = call.Request.PathAsString!;
            // Comes before the lookup because the root of a listing needn't be an object itself,
            // as with "/" or "/gatt".
            if (call.Request.MemberAsString == "GetManagedObjects")
                ListObjects(call, path);
            else if (!Objects.TryGetValue(path, out var known))
                call.ReplyError("org.freedesktop.DBus.Error.UnknownObject", path);
            else if (call.Request.MemberAsString == "GetAll")
                Reply(call, known.Values);
            else
                Answer(call, path, call.Request.MemberAsString!);
        }

        return default;
    }

    public virtual void Dispose() => Bus.Dispose();

    protected static void Reply(MethodContext call, params object[] results)
    {
        // A caller that wants no reply gets none, but its call has had its effect.
        if (call.NoReplyExpected)
            return;
        var writer = call.CreateReplyWriter(BusMessages.SignatureOf(results));
        call.Reply(BusMessages.Finish(ref writer, results));
    }

    protected static VariantValue ByCompany(byte[] data) => new Dict<ushort, VariantValue> { [Company] = VariantValue.Array(data) }.AsVariantValue();

    /// <summary>Whatever is to be done as time passes.</summary>
    protected abstract void Serve();

    protected abstract void Answer(MethodContext call, string path, string member);

    protected string UuidOf(string path) => Objects[path].Values["UUID"].GetString();

    /// <summary>
    /// The service is the parent of the characteristic: for /x/service1/char1 its UUID is read from
    /// /x/service1.
    /// </summary>
    protected bool Deliver(string path, byte[] data) => Hub.Receive(UuidOf(path[..path.LastIndexOf('/')]), UuidOf(path), data);

    /// <summary>The hub and its boot loader each have one, numbered one higher than itself.</summary>
    protected void AddService(string path, string uuid, Values ofCharacteristic)
    {
        Add(path, BusObject.Service, new() { ["UUID"] = uuid, ["Primary"] = true });
        Add(path + "/char1", BusObject.Characteristic, new(ofCharacteristic)
        {
            ["UUID"] = uuid[..7] + (char)(uuid[7] + 1) + uuid[8..],
            ["Service"] = VariantValue.ObjectPath(path),
        });
    }

    protected void Add(string path, string face, Values values)
    {
        Objects[path] = (face, values);
        var writer = Bus.GetMessageWriter();
        writer.WriteSignalHeader(null, "/", BusMessages.ObjectManager, "InterfacesAdded", "oa{sa{sv}}");
        WriteObject(ref writer, path);
        // The body is already written by WriteObject, so there are no arguments left to append.
        Bus.TrySendMessage(BusMessages.Finish(ref writer, []));
    }

    /// <summary>With all that lies below it.</summary>
    protected void Remove(string path)
    {
        // The slash on both sides lets a path match itself and its children, but not a sibling:
        // /a/dev_1 leaves /a/dev_10 alone. The copy is needed because the loop removes from the
        // dictionary it reads.
        foreach (var (gone, (face, _)) in Objects.Where(known => (known.Key + "/").StartsWith(path + "/", StringComparison.Ordinal)).ToArray())
        {
            Objects.Remove(gone);
            Signal("/", BusMessages.ObjectManager, "InterfacesRemoved", new ObjectPath(gone), new[] { face });
        }
    }

    protected void Change(string path, Values news, params string[] lost)
    {
        // The object must exist, or this throws. New values are merged into the old ones, while
        // the signal carries just the news and the names of what is lost.
        var (face, values) = Objects[path];
        foreach (var (name, value) in news)
            values[name] = value;
        Array.ForEach(lost, name => values.Remove(name));
        Signal(path, BusMessages.Properties, "PropertiesChanged", face, news, lost);
    }

    private void Signal(string path, string face, string member, params object[] arguments)
    {
        var writer = Bus.GetMessageWriter();
        writer.WriteSignalHeader(null, path, face, member, BusMessages.SignatureOf(arguments));
        Bus.TrySendMessage(BusMessages.Finish(ref writer, arguments));
    }

    private void ListObjects(MethodContext call, string root)
    {
        var writer = call.CreateReplyWriter("a{oa{sa{sv}}}");
        var all = writer.WriteDictionaryStart();
        foreach (var path in Objects.Keys.Where(path => path.StartsWith(root, StringComparison.Ordinal)))
        {
            writer.WriteDictionaryEntryStart();
            WriteObject(ref writer, path);
        }

        writer.WriteDictionaryEnd(all);
        call.Reply(BusMessages.Finish(ref writer, []));
    }

    /// <summary>
    /// Writes a path and its one interface with all values, the form that both the listing and
    /// InterfacesAdded need.
    /// </summary>
    private void WriteObject(ref MessageWriter writer, string path)
    {
        writer.WriteObjectPath(path);
        var faces = writer.WriteDictionaryStart();
        writer.WriteDictionaryEntryStart();
        writer.WriteString(Objects[path].Face);
        writer.WriteDictionary(Objects[path].Values);
        writer.WriteDictionaryEnd(faces);
    }
}
