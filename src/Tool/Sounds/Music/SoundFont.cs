/*
 * Turns keystrokes into a mono wave by way of a MIDI file. Render has Events lay out the strokes,
 * lets OutsideProgram run the synthesizer on them, then adds up the two channels and cuts off the
 * silent end. The font and the program must both be installed, or an ArgumentException says what
 * to install.
 */
using System.Runtime.InteropServices;
using NAudio.Midi;
using Tool.Sounds.Synthesis;

namespace Tool.Sounds.Music;

/// <summary>Has <c>fluidsynth</c> play one instrument, dry and in one channel.</summary>
internal static class SoundFont
{
    private const string Font = "/usr/share/sounds/sf2/FluidR3_GM.sf2";
    private const int DrumChannel = 10;
    private const double LongestRelease = 2;

    // At MIDI's own tempo of two beats a second, a tick is a millisecond.
    private const int TicksPerBeat = 500;

    /// <summary>
    /// A null program means drums. There must be at least one stroke, because Events takes the
    /// maximum of their times.
    /// </summary>
    public static Wave Render(int? program, Keystroke[] strokes)
    {
        if (!File.Exists(Font))
            throw new ArgumentException("The instruments are missing. Install fluid-soundfont-gm.");

        // -R0 and -C0 turn off reverb and chorus. Raw output has no header, so the bytes can be
        // read as floats at once, left and right in turn.
        var bytes = OutsideProgram.Convert("fluidsynth", path => MidiFile.Export(path, Events(program, strokes)), (midi, sound) =>
            ["-niq", "-R0", "-C0", "-r", $"{Wave.Rate}", "-o", "synth.dynamic-sample-loading=1", "-T", "raw", "-O", "float", "-F", sound, Font, midi]);
        var stereo = MemoryMarshal.Cast<byte, float>(bytes).ToArray();
        var wave = Wave.Of(stereo.Length / 2, i => stereo[2 * i] + stereo[2 * i + 1]).Full();
        // The last sample above 0.0005 marks the end. The cast keeps the fraction of a second that
        // whole division would drop.
        return wave.Lasting(Array.FindLastIndex(wave.Samples, sample => Math.Abs(sample) > 0.0005) / (double)Wave.Rate).Fade(0, 0.05);
    }

    private static MidiEventCollection Events(int? program, Keystroke[] strokes)
    {
        // General MIDI keeps channel 10 for drums, where the key chooses the drum.
        var channel = program is null ? DrumChannel : 1;
        var events = new MidiEventCollection(0, TicksPerBeat);
        events.AddEvent(new PatchChangeEvent(0, channel, program ?? 0), 0);
        foreach (var stroke in strokes)
        {
            // A key that came up after it went down again would end the new note.
            var up = strokes.Where(next => next.Key == stroke.Key && next.Down > stroke.Down).Select(next => next.Down - 0.002).Append(stroke.Up).Min();
            // A key down at 1.0 and up at 1.5 that goes down again at 1.2 is released at 1.198, on
            // tick 1198.
            events.AddEvent(new NoteEvent(Tick(stroke.Down), channel, MidiCommandCode.NoteOn, stroke.Key, stroke.Touch), 0);
            events.AddEvent(new NoteEvent(Tick(up), channel, MidiCommandCode.NoteOff, stroke.Key, 0), 0);
        }

        // An event two seconds after the last key comes up keeps the song going while the notes
        // die away.
        events.AddEvent(new ControlChangeEvent(Tick(strokes.Max(stroke => stroke.Up) + LongestRelease), channel, MidiController.AllNotesOff, 0), 0);
        // The events were added stroke by stroke, so they must be sorted by time and given an end
        // of track before the export.
        events.PrepareForExport();
        return events;
    }

    /// <summary>
    /// 1.25 s become 1.25 × 2 × 500 = 1250 ticks.
    /// </summary>
    private static long Tick(double seconds) => (long)Math.Round(seconds * 2 * TicksPerBeat);
}
