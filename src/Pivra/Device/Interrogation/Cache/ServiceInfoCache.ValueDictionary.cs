/*
 * Keeps values of three types under text keys, and hands a value out only as the type it was
 * stored as. Asking for a missing key or for another type gives null instead of an exception.
 */
namespace KivoDeviceSDK;

public sealed partial class ServiceInfoCache
{
    /// <summary>Texts, whole numbers and floats, in the order in which they were first stored.</summary>
    private sealed class ValueDictionary
    {
        private readonly OrderedDictionary<string, object> values = [];

        public int Count => values.Count;

        public IEnumerable<KeyValuePair<string, object>> Entries => values;

        /// <summary>
        /// Storing a key again replaces its value but keeps its place, so the order of the file's
        /// lines stays the same.
        /// </summary>
        public void Store(string key, string value) => values[key] = value;

        public void Store(string key, int value) => values[key] = value;

        public void Store(string key, float value) => values[key] = value;

        public void StoreRange(string name, float min, float max)
        {
            Store($"MIN_{name}", min);
            Store($"MAX_{name}", max);
        }

        public string? Text(string key) => values.GetValueOrDefault(key) as string;

        public uint? Number(string key) => values.GetValueOrDefault(key) is int value ? (uint)value : null;

        /// <summary>
        /// Both bounds must be there as floats; half a range counts as none.
        /// </summary>
        public (float Min, float Max)? Range(string name) =>
            values.GetValueOrDefault($"MIN_{name}") is float min && values.GetValueOrDefault($"MAX_{name}") is float max
                ? (min, max)
                : null;

        public void Clear() => values.Clear();
    }
}
