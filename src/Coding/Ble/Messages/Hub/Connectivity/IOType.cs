namespace Pivra.Ble.Messages.Hub.Connectivity;

/// <summary>
/// The kinds of IO device that the protocol names. Hubs report others too: their numbers are those of
/// <see cref="KivoDeviceSDK.IOType"/>.
/// </summary>
public enum IOType
{
    IO_TYPE_GENERIC = 0,
    IO_TYPE_MOTOR = 1,
    IO_TYPE_TRAIN_MOTOR = 2,
    IO_TYPE_VOLTAGE = 20,
    IO_TYPE_CURRENT = 21,
    IO_TYPE_PIEZO_TONE_PLAYER = 22,
    IO_TYPE_RGB_LIGHT = 23,
    IO_TYPE_TILT_SENSOR = 34,
    IO_TYPE_MOTION_SENSOR = 35,
    IO_TYPE_VISION_SENSOR = 37,
    IO_TYPE_MOTOR_WITH_TACHO = 38,
    IO_TYPE_INTERNAL_MOTOR_WITH_TACHO = 39,
    IO_TYPE_INTERNAL_TILT_SENSOR_THREE_AXIS = 40,
    IO_TYPE_DT_MOTOR = 41,
    IO_TYPE_SOUND_PLAYER = 42,
    IO_TYPE_COLOR_SENSOR = 43,
    IO_TYPE_MOVE_SENSOR = 44,
    IO_TYPE_VEXA_GAME_ENGINE = 70,
}
