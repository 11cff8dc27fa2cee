using System.Collections;
using Engine.Objects;
using Engine.Routines;

namespace Engine.Sound;

/// <summary>A tree of groups below one called "Master". Code that uses it knows its groups, values and snapshots by name.</summary>
public sealed class AudioMixer
{
    private readonly World world;
    private readonly List<AudioMixerGroup> groups = [];
    private readonly Dictionary<string, (AudioMixerGroup Group, MixerParameter Parameter)> exposed = [];
    private readonly List<AudioMixerSnapshot> snapshots = [];
    private Routine? transition;

    public AudioMixer(World world)
    {
        this.world = world;
        groups.Add(new AudioMixerGroup(this, "Master", null));
    }

    public AudioMixerGroup Master => groups[0];

    /// <summary>The group of another mixer that this one feeds; none lets it be heard.</summary>
    /// <exception cref="ArgumentException">Its sound would come back to it.</exception>
    public AudioMixerGroup? OutputGroup
    {
        get;
        set
        {
            for (var later = value; later is not null; later = later.Output)
            {
                if (later.Mixer == this)
                    throw new ArgumentException($"A mixer can't feed \"{value}\", whose sound comes back to it. Give it a group of another mixer.");
            }

            field = value;
        }
    }

    /// <param name="parent">The master when there is none.</param>
    public AudioMixerGroup AddGroup(string name, AudioMixerGroup? parent = null)
    {
        groups.Add(new AudioMixerGroup(this, name, parent ?? Master));
        return groups[^1];
    }

    /// <summary>The groups whose name holds the text, in the order in which they were added.</summary>
    public List<AudioMixerGroup> FindMatchingGroups(string partOfName) => groups.FindAll(group => group.Name.Contains(partOfName, StringComparison.Ordinal));

    public void Expose(string name, AudioMixerGroup group, MixerParameter parameter) => exposed[name] = (group, parameter);

    /// <returns>Whether there is a value of that name.</returns>
    public bool SetFloat(string name, float value)
    {
        if (!exposed.TryGetValue(name, out var found))
            return false;
        found.Group[found.Parameter] = value;
        return true;
    }

    /// <summary>None when there is no value of that name.</summary>
    public float? GetFloat(string name) => exposed.TryGetValue(name, out var found) ? found.Group[found.Parameter] : null;

    public void AddSnapshot(AudioMixerSnapshot snapshot) => snapshots.Add(snapshot);

    public AudioMixerSnapshot? FindSnapshot(string name) => snapshots.Find(snapshot => snapshot.Name == name);

    /// <summary>Moves evenly from where the values are, in place of a transition under way.</summary>
    public void TransitionTo(AudioMixerSnapshot snapshot, float seconds)
    {
        world.Runner.StopRoutine(transition);
        transition = world.Runner.StartRoutine(Transition(snapshot, seconds));
    }

    private IEnumerator Transition(AudioMixerSnapshot snapshot, float seconds)
    {
        var moves = snapshot.Values.Select(to => (Name: to.Key, From: GetFloat(to.Key) ?? 0, To: to.Value)).ToArray();
        for (var time = 0f; time < seconds; time += world.Clock.UnscaledDelta)
        {
            foreach (var (name, from, to) in moves)
                SetFloat(name, float.Lerp(from, to, time / seconds));
            yield return null;
        }

        foreach (var (name, _, to) in moves)
            SetFloat(name, to);
    }
}
