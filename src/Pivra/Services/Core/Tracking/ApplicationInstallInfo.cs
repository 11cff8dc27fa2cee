using Newtonsoft.Json;

namespace Kivo.Core.Tracking;

/// <param name="SamplingRnd">From 1 to 1000, drawn once: this installation tracks only while it lies below the configured rate.</param>
[JsonObject(ItemRequired = Required.Always)]
public sealed record ApplicationInstallInfo(DateTimeOffset InstallTime, int SamplingRnd);
