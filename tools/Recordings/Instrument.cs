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
    const int Drums = 128;

    // First bytes of MIDI events, without the channel.
    const int NoteOff = 0x80;
    const int NoteOn = 0x90;
    const int ControlChange = 0xB0;
    const int ProgramChange = 0xC0;

    const int DrumChannel = 9;

    // Controller that silences all notes at once.
    const int AllSoundOff = 120;

    const int TicksPerSecond = 1000;

    // Maximum time between the release of a note and the next note, in ticks.
    const int MaxRestTicks = 150;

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

    /// <summary>Creates a MIDI file that plays all notes of the instrument, with one track and a thousand ticks per second.</summary>
    byte[] CreateMidiFile()
    {
        bool isDrumKit = Bank == Drums;
        int channel = isDrumKit ? DrumChannel : 0;
        int ticks = (int)(TicksPerSecond * Seconds);
        int restTicks = Math.Min(MaxRestTicks, ticks / 5);
        int bank = isDrumKit ? 0 : Bank;
        List<byte> track = [0, (byte)(ControlChange + channel), 0, (byte)bank, 0, (byte)(ProgramChange + channel), (byte)Program];
        int wait = 0;
        foreach (int key in Keys)
        {
            AddEvent(wait, NoteOn, key, 88);
            // Releases each note, and silences it just before the next one begins.
            AddEvent(ticks - restTicks, NoteOff, key, 0);
            AddEvent(restTicks - 5, ControlChange, AllSoundOff, 0);
            wait = 5;
        }
        track.AddRange([0, 0xFF, 0x2F, 0]);
        int length = track.Count;
        return [.. "MThd"u8, 0, 0, 0, 6, 0, 0, 0, 1, 500 >> 8, 500 & 255, .. "MTrk"u8, (byte)(length >> 24), (byte)(length >> 16),
            (byte)(length >> 8), (byte)length, .. track];

        void AddEvent(int after, int status, int firstByte, int secondByte) =>
            track.AddRange([(byte)(0x80 | after >> 7), (byte)(after & 127), (byte)(status + channel), (byte)firstByte, (byte)secondByte]);
    }
}
