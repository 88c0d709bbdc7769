namespace Toybox.Recordings;

/// <summary>
/// Instrument of the sound font. Its notes are recorded one after another into a single file, which also contains the list of the notes.
/// </summary>
/// <param name="Program">Program number in the sound font.</param>
/// <param name="Seconds">Duration of each note, in seconds.</param>
/// <param name="Keys">MIDI keys to record. For the keys in between, the app transposes the nearest recorded key.</param>
sealed record Instrument(string Name, int Bank, int Program, double Seconds, int[] Keys)
{
    const string SoundFontPath = "/usr/share/sounds/sf2/FluidR3_GM.sf2";
    const int Rate = 32000;

    // Bank number of the drum kits in the sound font.
    const int Drums = 128;

    public static readonly Instrument[] All =
    [
        new("marimba", Bank: 0, Program: 12, Seconds: 1.2, [52, 60, 67, 74, 81]),
        new("xylophone", Bank: 0, Program: 13, Seconds: .8, [60, 67, 74, 81, 88]),
        new("glockenspiel", Bank: 0, Program: 9, Seconds: 1.2, [60, 67, 74, 81, 88]),
        new("musicbox", Bank: 0, Program: 10, Seconds: 1.3, [64, 71, 78, 85, 92]),
        new("vibes", Bank: 0, Program: 11, Seconds: 2, [52, 60, 67, 74, 81]),
        new("piano", Bank: 0, Program: 0, Seconds: 2, [48, 55, 62, 69, 76, 83]),
        new("steeldrum", Bank: 0, Program: 114, Seconds: 1.2, [55, 62, 69, 76, 83]),
        new("ukulele", Bank: 8, Program: 24, Seconds: 1.1, [55, 62, 69, 76, 83]),
        new("guitar", Bank: 0, Program: 24, Seconds: 1.8, [48, 55, 62, 69, 76]),
        new("banjo", Bank: 0, Program: 105, Seconds: .9, [52, 59, 66, 73, 80]),
        new("harp", Bank: 0, Program: 46, Seconds: 2, [45, 53, 60, 67, 74, 81]),
        new("kalimba", Bank: 0, Program: 108, Seconds: 1.2, [55, 62, 69, 76, 83]),
        new("bells", Bank: 0, Program: 14, Seconds: 2, [60, 67, 74]),
        new("bass", Bank: 0, Program: 32, Seconds: 1.6, [33, 40, 47, 54]),
        new("flute", Bank: 0, Program: 73, Seconds: 3, [65, 72, 79, 86]),
        new("whistle", Bank: 0, Program: 78, Seconds: 2.5, [67, 74, 81, 88]),
        new("clarinet", Bank: 0, Program: 71, Seconds: 3, [52, 60, 67, 74, 81]),
        new("accordion", Bank: 0, Program: 21, Seconds: 3, [53, 60, 67, 74]),
        new("strings", Bank: 0, Program: 48, Seconds: 4, [48, 56, 64, 72]),
        new("horn", Bank: 0, Program: 60, Seconds: 3, [48, 56, 64, 72]),
        new("bassoon", Bank: 0, Program: 70, Seconds: 2, [45, 53, 60, 67]),
        // Drum sounds, in the order of the letters in a drum line: soft drum, rim, shaker, brush, block, jingle bells, tom.
        new("drums", Bank: Drums, Program: 40, Seconds: .5, [36, 37, 82, 40, 76, 83, 45]),
    ];

    public void Record(string folder)
    {
        string midiFile = Path.GetTempFileName();
        string waveFile = midiFile + ".wav";
        string cutFile = midiFile + ".cut.wav";
        try
        {
            File.WriteAllBytes(midiFile, CreateMidiFile());
            Shell.Run("fluidsynth", $"-ni -R 0 -C 0 -g 1 -r 44100 -T wav -O s16 -F {waveFile} {SoundFontPath} {midiFile}");
            // Uses only one channel, because mixing both would thin out the sound of instruments that were recorded with two microphones.
            Shell.Run("sox", $"{waveFile} -r {Rate} -c 1 {cutFile} remix 1 trim 0 {Seconds * Keys.Length} norm -3");
            Shell.Run("oggenc", $"-Q -q 1 -c \"KEYS={string.Join(' ', Keys)}\" -o {folder}/{Name}.ogg {cutFile}");
        }
        finally
        {
            foreach (string file in (string[])[midiFile, waveFile, cutFile]) File.Delete(file);
        }
    }

    /// <summary>Creates a MIDI file that plays all recorded notes one after another.</summary>
    byte[] CreateMidiFile()
    {
        // Silence between two notes, in ticks.
        const int Silence = 5;
        const int MaxReleaseTicks = 150;
        int noteTicks = (int)(MidiTrack.TicksPerSecond * Seconds);
        int releaseTicks = Math.Min(MaxReleaseTicks, noteTicks / 5);
        bool isDrumKit = Bank == Drums;
        var track = new MidiTrack(isDrumKit ? MidiTrack.DrumChannel : 0);
        track.SelectInstrument(isDrumKit ? 0 : Bank, Program);
        foreach (var (i, key) in Keys.Index())
        {
            track.StartNote(key, delay: i == 0 ? 0 : Silence);
            track.ReleaseNote(key, delay: noteTicks - releaseTicks);
            track.StopSounds(delay: releaseTicks - Silence);
        }
        return track.ToFile();
    }
}
