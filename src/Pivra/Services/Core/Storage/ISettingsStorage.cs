namespace Kivo.Core;

/// <summary>Where a service keeps small values. It asks no more than the engine's preferences offer.</summary>
public interface ISettingsStorage : IPreferences;
