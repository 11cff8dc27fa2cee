namespace Halix;

/// <summary>Starts the update that was offered.</summary>
public delegate void ConfirmFlashFirmware();

/// <param name="progress">In whole percent.</param>
public delegate void FirmwareProgressUpdated(int progress);

public delegate void FirmwareProgressCompleted(bool successful);
