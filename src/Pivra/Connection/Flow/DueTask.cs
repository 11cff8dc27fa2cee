using KivoDeviceSDK;

namespace Halix;

/// <summary>What is due, for which hub, and which motor or sensor that lacks.</summary>
public readonly record struct DueTask(ConnectionTask Task, string? HubId = null, IOType? Plug = null);
