using System.Numerics;
using Modules.SnapSystem;
using Pivra;

namespace Programming;

/// <summary>Copies strips of blocks.</summary>
internal static class StripDuplicator
{
    private static readonly ClassWide<DuplicationEvent?> CurrentEvent = new();
    private static readonly ClassWide<Action<string[]>?> Listeners = new();

    /// <summary>Told the names of the new instructions, without those in their lanes.</summary>
    public static event Action<string[]>? BlocksDuplicatedCallback
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    /// <summary>Whether a copy was made that has no place yet.</summary>
    public static bool HasEvent => CurrentEvent.Value is not null;

    /// <summary>Lays a copy on top of the block and what hangs from it, if there is anything that may be copied.</summary>
    public static void DuplicateStrip(PointerEventData eventData, IBlock block)
    {
        CurrentEvent.Value = new DuplicationEvent(eventData);
        if (CurrentEvent.Value.CreateDuplicate(block) is not { } copy)
        {
            ClearCurrentEvent();
            return;
        }

        SnapSystemConfiguration.SnapSoundRepo?.PlaySound("Duplicate");
        Listeners.Value?.Invoke([.. NamesFrom(copy.SnapBlockView!.SnapBlock as IInstructionBlock)]);
    }

    /// <inheritdoc cref="DuplicationEvent.PlaceActiveDuplicate"/>
    public static void PlaceActiveDuplicate()
    {
        CurrentEvent.Value?.PlaceActiveDuplicate();
        ClearCurrentEvent();
        UndoRedoListener.Instance.CloseActiveEvent();
    }

    /// <inheritdoc cref="DuplicationEvent.InitializeEventsOnDuplicate"/>
    public static void InitializeEventsOnDuplicate()
    {
        CurrentEvent.Value?.InitializeEventsOnDuplicate();

        // A pointer that has already left the canvas takes nothing along.
        if (HasEvent && !SnapSystemFacade.Instance.AnyBlockCurrentlyBeingDragged)
            PlaceActiveDuplicate();
    }

    public static void ClearCurrentEvent()
    {
        CameraManager.Instance.EnsureWorldBoundsUpdated(Vector3.Zero);
        CurrentEvent.Value = null;
    }

    private static IEnumerable<string> NamesFrom(IInstructionBlock? first)
    {
        for (var block = first; block is not null; block = block.NextInstruction)
            yield return block.Name();
    }
}
