/*
 * Passes each call unchanged to the given store, so that services can depend on ISettingsStorage
 * whichever store lies behind it. It has no cache or state of its own, so reads and writes go
 * straight to the store.
 */
namespace Kivo.Core;

/// <param name="store">The world's preferences or, for the session, its secrets.</param>
public sealed class PlayerPrefsAdapter(IPreferences store) : ISettingsStorage
{
    /// <summary>
    /// Nothing here limits this to the keys of one service.
    /// </summary>
    public void DeleteAll() => store.DeleteAll();

    public void DeleteKey(string key) => store.DeleteKey(key);

    public float GetFloat(string key, float fallback = 0) => store.GetFloat(key, fallback);

    public int GetInt(string key, int fallback = 0) => store.GetInt(key, fallback);

    public string GetString(string key, string fallback = "") => store.GetString(key, fallback);

    public bool HasKey(string key) => store.HasKey(key);

    public void Save() => store.Save();

    public void SetFloat(string key, float value) => store.SetFloat(key, value);

    public void SetInt(string key, int value) => store.SetInt(key, value);

    public void SetString(string key, string value) => store.SetString(key, value);
}
