/*
 * Looks up the dialog's texts by key, each through one LocalizedString that is made on first use
 * and then kept. The properties hand out plain strings, so a caller keeps the text as it was when
 * it asked, and must ask again after a change of language.
 */
using Pivra;
using Tovmark.Localization;

namespace Halix;

/// <summary>The texts of the connection dialog.</summary>
public static class ConnectionLocalization
{
    /// <summary>
    /// Filled by Read, by key. Two properties with the same key would share an entry.
    /// </summary>
    private static readonly ClassWide<Dictionary<string, LocalizedString>> Entries = new(() => []);

    public static string TurnOnBoth => Read("Connection/Hardware/turnOnBothMotorAndSensor");

    public static string TurnOnSensor => Read("Connection/Hardware/turnOnSensor");

    public static string TurnOnMotor => Read("Connection/Hardware/turnOnMotor");

    public static string PleaseWait => Read("Connection/Hardware/pleaseWait");

    /// <summary>
    /// Its key lies with the battery texts, not with the other hardware ones.
    /// </summary>
    public static string TurnOnHub => Read("Connection/InsertBatteries/headline");

    public static string BtnOK => Read("Connection/InsertBatteries/buttonOk");

    public static string BtnContinue => Read("Connection/Hint/buttonContinue");

    public static string HintBatteries => Read("Connection/Hint/checkBatteries");

    public static string HintBluetooth => Read("Connection/Hint/checkBluetooth");

    public static string HintWeb => Read("Connection/Hint/goToOnlineHelp");

    public static string SomethingWrong => Read("Connection/Feedback/somethingWrong");

    public static string BluetoothError => Read("Connection/Feedback/bluetoothError");

    public static string ConnectionFailed => Read("Connection/Feedback/connectionFailed");

    public static string SensorMissing => Read("Connection/Feedback/sensorMissing");

    public static string MotorMissing => Read("Connection/Feedback/motorMissing");

    public static string OverHeating => Read("Connection/Feedback/overHeating");

    public static string FirmwareFailed => Read("Connection/Feedback/firmwareFailed");

    /// <summary>
    /// Taken from the settings menu, so a change to that text shows here too.
    /// </summary>
    public static string HubOffline => Read("SettingsMenu/AdvancedSettings/offlineModeHeadline");

    public static string ConnectionHeadline => Read("Connection/headline");

    public static string NewFirmware => Read("Connection/Firmware/headline");

    public static string UpdatingFirmware => Read("Connection/Firmware/updatingFirmware");

    /// <summary>
    /// In the order in which the hint pages are shown. Each read makes a new array.
    /// </summary>
    public static string[] HintsContent => [HintBatteries, HintBluetooth, HintWeb];

    private static string Read(string key)
    {
        if (!Entries.Value.TryGetValue(key, out var entry))
        {
            // The listener is added only when the entry is made. Outside this branch, each read of
            // a text would add one more.
            Entries.Value[key] = entry = new LocalizedString(key);
            Localization.AddUpdateListener(entry.OnLanguageUpdated);
        }

        // Value looks the text up again on each read, so the answer doesn't depend on whether the
        // listener has run yet.
        return entry.Value;
    }
}
