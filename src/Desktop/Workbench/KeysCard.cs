using Engine.Input;
using Engine.Objects;
using Kivo.Logger;
using Modules.Common.Input;

namespace Desktop.Workbench;

/// <summary>Keys that act, a lock that makes them deaf for a while, and the way to the log.</summary>
internal sealed class KeysCard(Kit kit)
{
    private const float LockSeconds = 2;

    private static readonly ILog Logger = LogManager.GetLogger<KeysCard>();

    public void Build(Transform parent)
    {
        var card = kit.Card(parent, "Keys and log");
        kit.Text(card, "Plus and minus, or the arrows, count:");
        var count = 0;
        var number = kit.Text(card, "0", 40);
        void Count(int step) => number.Text = $"{count += step}";

        var keyboard = KeyboardInputManager.Instance;
        keyboard.AddKeyDownJob(number, () => Count(1), KeyCodeUtils.GetKeyCodesForIncrease());
        keyboard.AddKeyDownJob(number, () => Count(-1), KeyCodeUtils.GetKeyCodesForDecrease());
        keyboard.AddKeyDownJob(number, () => Count(-count), KeyCode.Escape);

        var locks = kit.Button(kit.Row(card), $"Lock the keys for {LockSeconds} s", Kit.Red);
        locks.Clicked += () => InteractionLocker.Instance.LockInteraction(this, LockSeconds);
        InteractionLocker.Instance.InteractionStatusChanged += isEnabled => locks.Interactable = isEnabled;

        kit.Text(card, "Left Ctrl and L show the log, which begins with the managers in their order.");
        kit.Button(kit.Row(card), "Log a warning", Kit.Orange).Clicked += () => Logger.Warn("The count stands at " + count);
    }
}
