/*
 * Plays moves of one value on each update. Move turns a dictionary of options into a TweenItem and
 * puts it in the list; OnUpdate asks each item whose start has come for its value, passes that to
 * Write, and drops the item once its end is reached. Subclasses decide through Read and Write what
 * the value is. Moves may overlap: they are written in the order in which they were added, so the
 * latest one wins within an update.
 */
using System.Globalization;
using System.Numerics;
using Kivo.Logger;

namespace Kivo.Core.Tweens;

/// <summary>Runs any number of moves of one value of its object.</summary>
public abstract class AbstractTween : Component
{
    private static readonly ILog Logger = LogManager.GetLogger<AbstractTween>();

    private readonly List<TweenItem> running = [];

    /// <summary>What isn't given of start and end is the present value. A move without duration is done at once.</summary>
    public void Move(Dictionary<MoveKey, object> moveParams)
    {
        // Looked up ahead of the other keys, because the present value, which stands in for a
        // missing start or end, must be read in the right frame.
        var isLocal = moveParams.GetValueOrDefault(MoveKey.IS_LOCAL_POS) is true;
        var item = new TweenItem(Read(isLocal), World.Clock.RealTime);
        foreach (var (key, value) in moveParams)
            Set(item, key, value);

        running.Add(item);
        // This updates the other moves as well. With a delay the new one isn't due yet, and stays
        // in the list.
        if (item.duration == 0)
            OnUpdate();
    }

    /// <summary>Their end actions don't run.</summary>
    protected void DropAll() => running.Clear();

    protected abstract Vector3 Read(bool isLocal);

    protected abstract void Write(Vector3 value, bool isLocal);

    /// <summary>End actions come last, since they may start and stop moves.</summary>
    protected override void OnUpdate()
    {
        var now = World.Clock.RealTime;
        Action? endActions = null;
        for (var i = 0; i < running.Count; i++)
        {
            var item = running[i];
            if (now < item.startTime)
                continue;

            Write(item.ValueAt(now), item.isLocalPos);
            if (now < item.endTime)
                continue;

            endActions += item.endAction;
            // Stepping back keeps the item that slides into this slot from being skipped.
            running.RemoveAt(i--);
        }

        endActions?.Invoke();
    }

    private static void Set(TweenItem item, MoveKey key, object value)
    {
        switch (key)
        {
            case MoveKey.INITIAL_POS:
                item.initialValue = VectorOf(value);
                break;
            case MoveKey.FINAL_POS:
                item.finalValue = VectorOf(value);
                break;
            case MoveKey.DURATION:
                item.SetDuration(Convert.ToSingle(value, CultureInfo.InvariantCulture));
                break;
            case MoveKey.DELAY:
                item.SetDelay(Convert.ToSingle(value, CultureInfo.InvariantCulture));
                break;
            case MoveKey.START_ACTION:
                item.startAction = (Action)value;
                break;
            case MoveKey.END_ACTION:
                item.endAction = (Action)value;
                break;
            case MoveKey.IS_LOCAL_POS:
                item.isLocalPos = (bool)value;
                break;
            default:
                Logger.Warn("Key not implemented");
                break;
        }
    }

    /// <summary>
    /// A boxed Vector2 can't be unboxed as a Vector3, so it is widened with z 0; other types fail
    /// the cast.
    /// </summary>
    private static Vector3 VectorOf(object value) => value is Vector2 flat ? new Vector3(flat, 0) : (Vector3)value;
}
