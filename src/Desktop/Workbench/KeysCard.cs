/*
 * Shows a counter that keys change, a button that locks interaction for two seconds and one that
 * writes a warning to the log. The count is a local captured by the key jobs and the log button,
 * so it outlives Build. Only the local Count changes it, and updates the label with it.
 */
using Cardboard;
using Engine.Input;
using Engine.Objects;
using Engine.Ui.Building;
using Kivo.Logger;
using Modules.Common.Input;

namespace Desktop.Workbench;

/// <summary>Keys that act, a lock that makes them deaf for a while, and the way to the log.</summary>
internal sealed class KeysCard
{
    private const float LockSeconds = 2;

    private static readonly ILog Logger = LogManager.GetLogger<KeysCard>();

    public void Build(Transform parent)
    {
        var card = parent.Card("Keys and log");
        card.Note("Plus and minus, or the arrows, count:");
        var count = 0;
        var number = card.Text("Count", "0", Letters.Title);
        void Count(int step) => number.Text = $"{count += step}";

        var keyboard = KeyboardInputManager.Instance;
        keyboard.AddKeyDownJob(number, () => Count(1), KeyCodeUtils.GetKeyCodesForIncrease());
        keyboard.AddKeyDownJob(number, () => Count(-1), KeyCodeUtils.GetKeyCodesForDecrease());
        // Adds the negative of the count: 5 + -5 gives 0.
        keyboard.AddKeyDownJob(number, () => Count(-count), KeyCode.Escape);

        var locks = card.Action($"Lock the keys for {LockSeconds} s", Paints.Red);
        locks.Clicked += () => InteractionLocker.Instance.LockInteraction(this, LockSeconds);
        // The button follows the locker's state, so it can't be pressed again during a lock.
        InteractionLocker.Instance.InteractionStatusChanged += isEnabled => locks.Interactable = isEnabled;

        card.Note("Left Ctrl and L show the log, which begins with the managers in their order.");
        card.Action("Log a warning", Paints.Orange).Clicked += () => Logger.Warn("The count stands at " + count);
    }
}
