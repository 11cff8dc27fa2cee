using Tool.Sounds.Synthesis;

namespace Tool.Sounds.Music;

/// <param name="Program">Its number in General MIDI, counted from 0; null for the drums, whose keys are the instruments.</param>
/// <param name="Ring">For how many seconds a note sounds on after its steps.</param>
/// <param name="Strum">Seconds from one note of a chord to the next.</param>
/// <param name="Touch">How hard it is played, up to 127. This sets its colour; its loudness is set later.</param>
internal sealed record Instrument(int? Program, double Ring = 0, double Strum = 0, int Touch = 80)
{
    public static readonly Instrument Celesta = new(8, Ring: 0.6);
    public static readonly Instrument Glockenspiel = new(9, Ring: 0.6, Touch: 60);
    public static readonly Instrument Vibraphone = new(11, Ring: 0.15);
    public static readonly Instrument Marimba = new(12, Ring: 0.4);
    public static readonly Instrument NylonGuitar = new(24, Ring: 0.3, Strum: 0.014, Touch: 70);
    public static readonly Instrument SteelGuitar = new(25, Strum: 0.018, Touch: 95);
    public static readonly Instrument LeadGuitar = new(29, Touch: 100);
    public static readonly Instrument RockGuitar = new(30, Strum: 0.008, Touch: 100);
    public static readonly Instrument Bass = new(32);
    public static readonly Instrument Pizzicato = new(45, Ring: 0.2, Strum: 0.006, Touch: 65);
    public static readonly Instrument Harp = new(46, Strum: 0.03, Touch: 70);
    public static readonly Instrument Strings = new(49, Touch: 55);
    public static readonly Instrument Trumpet = new(56, Ring: -0.02, Touch: 95);
    public static readonly Instrument Clarinet = new(71, Ring: -0.02, Touch: 65);
    public static readonly Instrument Flute = new(73, Ring: -0.02, Touch: 65);
    public static readonly Instrument Kalimba = new(108, Ring: 0.4);
    public static readonly Instrument Drums = new(null, Ring: 1, Touch: 100);

    /// <param name="step">The seconds that each word of the <see cref="Notes"/> takes.</param>
    public Wave Play(string notes, double step = 0.1) => Play(notes, steps => steps * step, _ => 0);

    /// <param name="timeOf">When a step begins.</param>
    /// <param name="accentOf">How much harder than usual a step is played.</param>
    public Wave Play(string notes, Func<int, double> timeOf, Func<int, int> accentOf) => SoundFont.Render(Program,
    [
        .. from note in Notes.Read(notes)
           from place in Enumerable.Range(0, note.Keys.Length)
           select new Keystroke(note.Keys[place], timeOf(note.Step) + place * Strum, timeOf(note.Step + note.Steps) + Ring, Touch + accentOf(note.Step)),
    ]);
}
