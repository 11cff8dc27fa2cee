using StandIns.Hubs.Devices;
using StandIns.Hubs.Messages;

namespace StandIns.Hubs.Ports;

/// <summary>What a port reports by itself: one mode of its device, or chosen values of several modes together.</summary>
internal sealed class Reports(int port, IoDevice device, MessageWriter writer)
{
    private const int ManyUpdates = 0x80;

    private readonly Dictionary<int, uint> deltas = [];
    private readonly List<WatchedValue> watched = [];
    private int combination;
    private bool isLocked;
    private bool isCombined;
    private bool reportsChanges;

    private int AllWatched => (1 << watched.Count) - 1;

    /// <summary>While the port is locked, this only says how far a mode of the coming combination must change.</summary>
    public void SetUpMode(ref MessageReader data)
    {
        var setup = data.Rest;
        var mode = data.Byte();
        var delta = (uint)data.Int32();
        var isOn = data.Byte() != 0;
        if (isLocked)
        {
            deltas[mode] = delta;
            return;
        }

        WatchMode(mode, delta);
        reportsChanges = isOn;
        writer.Begin(MessageType.SingleFormat).Byte(port).Bytes(setup).Send();
        TellAll();
    }

    public void SetUpCombination(ref MessageReader data)
    {
        switch ((CombinedSetup)data.Byte())
        {
            case CombinedSetup.Lock:
                isLocked = true;
                deltas.Clear();
                watched.Clear();
                break;
            case CombinedSetup.ChooseValues:
                isLocked = true;
                watched.Clear();
                combination = data.Byte();
                foreach (var value in data.Rest)
                    Watch(mode: value >> 4, index: value & 0x0F);
                break;
            case CombinedSetup.UnlockForManyUpdates:
                Unlock(ManyUpdates);
                break;
            case CombinedSetup.Unlock:
                Unlock(0);
                break;
            case CombinedSetup.Reset:
                combination = 0;
                watched.Clear();
                Unlock(0);
                break;
            default:
                throw new BadMessageException();
        }
    }

    /// <summary>Tells the present values, changed or not.</summary>
    public void TellAll()
    {
        if (isCombined)
            TellCombined(AllWatched);
        else
            TellSingle();
    }

    /// <summary>A locked port is silent, since the app can't know yet what it would report.</summary>
    public void Advance()
    {
        if (isLocked || !reportsChanges)
            return;
        var changed = 0;
        for (var i = 0; i < watched.Count; i++)
            changed |= watched[i].HasChanged ? 1 << i : 0;

        if (changed == 0)
            return;
        if (isCombined)
            TellCombined(changed);
        else
            TellSingle();
    }

    private void WatchMode(int mode, uint delta)
    {
        if (mode >= device.Kind.Modes.Length)
            throw new BadMessageException();
        isCombined = false;
        watched.Clear();
        for (var i = 0; i < device.Kind.Modes[mode].Values.Length; i++)
            watched.Add(new WatchedValue(device, device.Kind.Modes[mode], i, delta));
    }

    private void Watch(int mode, int index)
    {
        if ((device.Kind.Combinations.ElementAtOrDefault(combination) & 1 << mode) == 0 || index >= device.Kind.Modes[mode].Values.Length)
            throw new BadMessageException();
        watched.Add(new WatchedValue(device, device.Kind.Modes[mode], index, deltas.GetValueOrDefault(mode)));
    }

    /// <summary>Confirms the whole set-up with one message; where no values were chosen, it says so with a pointer of 0.</summary>
    private void Unlock(int updates)
    {
        isLocked = false;
        isCombined = watched.Count > 0;
        reportsChanges = isCombined;
        writer.Begin(MessageType.CombinedFormat).Byte(port).Byte(combination | updates).UInt16(AllWatched).Send();
        if (isCombined)
            TellCombined(AllWatched);
    }

    private void TellSingle()
    {
        if (watched.Count == 0)
            WatchMode(mode: 0, delta: 1);
        writer.Begin(MessageType.SingleValue).Byte(port);
        foreach (var value in watched)
            value.Tell(writer);
        writer.Send();
    }

    /// <summary>Unlike everything else, the mask of the values that follow goes high byte first.</summary>
    private void TellCombined(int mask)
    {
        writer.Begin(MessageType.CombinedValue).Byte(port).Byte(mask >> 8).Byte(mask);
        for (var i = 0; i < watched.Count; i++)
        {
            if ((mask & 1 << i) != 0)
                watched[i].Tell(writer);
        }

        writer.Send();
    }
}
