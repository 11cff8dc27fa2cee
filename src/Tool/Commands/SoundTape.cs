using System.Runtime.InteropServices;
using Engine.Objects;
using Engine.Sound;
using Pivra.Audio;

namespace Tool.Commands;

/// <summary>Keeps what would be heard in a world, and writes it as a WAV file at its end.</summary>
internal sealed class SoundTape : IDisposable
{
    private readonly List<float> samples = [];
    private readonly string file;

    public SoundTape(World world, string file)
    {
        this.file = Path.GetFullPath(file);
        world.Sound.Heard += heard => samples.AddRange(heard);
    }

    public void Dispose()
    {
        var clip = AudioClip.Create("Tape", samples.Count / SoundSystem.Channels, SoundSystem.Channels, SoundSystem.SampleRate);
        clip.SetData(CollectionsMarshal.AsSpan(samples));
        AudioSaveUtility.Save(Path.GetFileName(file), Path.GetDirectoryName(file)!, clip);
    }
}
