namespace KivoDeviceSDK;

public static class FirmwareUpdateReadiness
{
    /// <summary>Whether a hub may be updated now, or why not.</summary>
    public enum Status
    {
        OK = 0,

        /// <summary>There is no hub, or too little is known of it yet.</summary>
        InternalError = 1,
        Hub128_FW_too_old_and_any_UARTs_connected = 2,
        Hub65_UART_device_in_port_A = 3,
    }
}
