namespace Engine.Animation;

/// <summary>A movement: curves that write into components, and calls to them at set times.</summary>
/// <param name="length">In seconds.</param>
public sealed class Clip(float length, bool isLooping = false)
{
    private readonly List<ClipTrack> tracks = [];
    private readonly List<ClipCall> calls = [];

    public float Length => length;

    public bool IsLooping => isLooping;

    internal List<ClipTrack> Tracks => tracks;

    internal List<ClipCall> Calls => calls;

    /// <summary>Has a curve write a value of the first <typeparamref name="T"/> on an object.</summary>
    /// <param name="value">A name for the value: a cross-fade passes from one clip's to the other's of the same name.</param>
    /// <param name="path">From the animator's object down, as in "Lid/Handle"; none means the animator's own.</param>
    public Clip Move<T>(string value, Curve curve, Action<T, float> write, string path = "") where T : class
    {
        tracks.Add(new ClipTrack(path, value, typeof(T), curve, (component, now) => write((T)component, now)));
        return this;
    }

    /// <summary>Calls the first <typeparamref name="T"/> on an object at a time of the clip.</summary>
    public Clip Call<T>(float time, Action<T> operation, string path = "") where T : class
    {
        calls.Add(new ClipCall(path, typeof(T), time, component => operation((T)component)));
        calls.Sort(static (one, other) => one.Time.CompareTo(other.Time));
        return this;
    }
}
