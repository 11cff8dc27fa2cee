/*
 * Writes a clip's curve values into components, then makes the calls that fell due. Begin starts a
 * fade from the values written last; each Play moves that fade on before it writes. Components
 * found by path are remembered from one clip to the next.
 */
using Engine.Objects;

namespace Engine.Animation;

/// <summary>Brings an animator's clips to the components that they move and call.</summary>
internal sealed class ClipPlayer(Animator animator)
{
    private readonly Dictionary<(string Path, Type Component), object?> targets = [];
    private readonly Dictionary<(string Path, string Value), float> written = [];
    private readonly Dictionary<(string Path, string Value), float> before = [];
    private float fade;
    private float fadeTime;
    private bool isSettled;

    /// <param name="seconds">In which what was written last passes over into what comes now.</param>
    public void Begin(float seconds)
    {
        (fade, fadeTime, isSettled) = (seconds, 0, false);
        // A copy, because Write replaces the entries of written while the fade still needs the old
        // values.
        before.Clear();
        foreach (var (value, last) in written)
            before[value] = last;
    }

    public void Play(Clip clip, float from, float to, float step)
    {
        fadeTime += step;
        Write(clip, to);
        if (to > from)
            Call(clip, from, to);
    }

    /// <summary>Once a clip has come to its end, others may move what it has moved.</summary>
    private void Write(Clip clip, float time)
    {
        var isAtEnd = time >= clip.Length && fadeTime >= fade && !clip.IsLooping;
        // The first write at the end still goes through, so that the final values land; only
        // repeats are skipped.
        if (isAtEnd && isSettled)
            return;

        isSettled = isAtEnd;
        var share = fadeTime < fade ? fadeTime / fade : 1;
        foreach (var track in clip.Tracks)
        {
            var value = track.Curve.At(clip.IsLooping ? time % clip.Length : time);
            // A value that was not written before has nothing to fade from and takes the curve's
            // at once.
            if (share < 1 && before.TryGetValue((track.Path, track.Value), out var old))
                value = float.Lerp(old, value, share);
            written[(track.Path, track.Value)] = value;
            if (Find(track.Path, track.Component) is { } target)
                track.Write(target, value);
        }
    }

    private void Call(Clip clip, float from, float to)
    {
        // Start of the round that from lies in: with length 2 and from 5 it is 4, so a call at 1.5
        // is due at 5.5.
        var round = clip.IsLooping ? MathF.Floor(from / clip.Length) * clip.Length : 0;
        do
        {
            foreach (var call in clip.Calls)
            {
                var due = round + call.Time;
                // A call due exactly at to is left for a stretch that starts there. IsRunning is
                // asked before each call, as an operation may change it.
                if (due >= from && due < to && animator.IsRunning && Find(call.Path, call.Component) is { } target)
                    call.Operation(target);
            }

            round += clip.Length;
        }
        while (clip.IsLooping && round < to);
    }

    private object? Find(string path, Type component)
    {
        // A remembered null is returned too, without another search or warning; a component that
        // is gone is looked for again.
        if (targets.TryGetValue((path, component), out var known) && known is not Destroyable { Stage: LifeStage.Gone })
            return known;

        var place = path.Length == 0 ? animator.Transform : animator.Transform.Find(path);
        var found = place?.Object.GetComponent(component);
        if (found == null)
            animator.World.Log.Warning($"The animator on '{animator.Object.Name}' finds no {component.Name} at \"{path}\" to move.");
        return targets[(path, component)] = found;
    }
}
