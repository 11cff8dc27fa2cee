/*
 * Lets simulated devices be heard and connected to, on the clock of the simulated world.
 * AdvancePeripherals passes them the time since its last call, KeepListening switches listening on
 * or off, and TellHeard reports those that call out a sought service. Connect takes only ids that
 * TellHeard has reported before.
 */
using Bluetooth;
using Engine.Clocks;

namespace StandIns.Ble;

/// <summary>The air between the phone and the simulated devices.</summary>
internal sealed class SimulatedRadio(Phone phone, Clock clock, List<IPeripheral> peripherals, EventLines events) : IRadio
{
    private const double TimeToTurnOn = 0.2;
    private const double TimeBetweenCalls = 0.2;

    /// <summary>
    /// Entries stay after a device falls silent, so it can still be connected to.
    /// </summary>
    private readonly Dictionary<string, IPeripheral> heard = [];
    private GattFilter? soughtServices;
    /// <summary>
    /// Null while listening isn't wanted; IsListening is then false, as a comparison with null is.
    /// </summary>
    private double? listensFrom;
    private double nextCalls;
    private double lastStep = clock.RealTime;

    public RadioState State => !phone.HasBluetooth ? RadioState.Missing : phone.CanUseBluetooth ? RadioState.On : RadioState.Off;

    public bool IsListening => clock.RealTime >= listensFrom;

    public double ListeningTime => clock.RealTime;

    public void AdvancePeripherals()
    {
        var now = clock.RealTime;
        foreach (var peripheral in peripherals)
            peripheral.Advance(now - lastStep);
        lastStep = now;
    }

    public void KeepListening(bool isWanted, GattFilter filter)
    {
        soughtServices = filter;
        // Repeated wishes keep the first start time: wanted at 5.0 and again at 5.1, listening
        // begins at 5.2. A call without the wish clears it, and the wait starts over.
        listensFrom = isWanted ? listensFrom ?? clock.RealTime + TimeToTurnOn : null;
    }

    /// <summary>
    /// False means that it was too early to ask; true says only that the round took place, even if
    /// nothing was heard. KeepListening has to come first, as it supplies the filter used here.
    /// </summary>
    public bool TellHeard(Action<string, Advertisement> hear)
    {
        if (clock.RealTime < nextCalls)
            return false;

        nextCalls = clock.RealTime + TimeBetweenCalls;
        foreach (var peripheral in peripherals)
        {
            if (!phone.ShowsDevices || peripheral.Radio.IsOutOfReach || peripheral.Advertise() is not { } call || !soughtServices!.LooksFor(call.Service))
                continue;
            heard[peripheral.Id] = peripheral;
            hear(peripheral.Id, call);
        }

        return true;
    }

    /// <summary>
    /// An id that was never heard throws here, since the lookup has no fallback.
    /// </summary>
    public IConnection Connect(string id, string service, bool wantsHardAck, GattFilter filter) => new Connection(heard[id], service, events, clock, filter.ListensTo);
}
