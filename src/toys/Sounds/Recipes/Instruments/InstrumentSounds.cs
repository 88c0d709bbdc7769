using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the notes of musical instruments that the player can play. Each tap plays one note or chord.</summary>
static class InstrumentSounds
{
    /// <summary>MIDI note numbers of the playable instruments' keys: a C major scale.</summary>
    static readonly int[] scale = [72, 74, 76, 77, 79, 81, 83, 84];

    static readonly int[][] ukuleleChords = [[67, 60, 64, 72], [67, 62, 65, 69], [69, 60, 65, 69], [67, 62, 67, 71]];

    /// <summary>
    /// Generates a note of a xylophone, a steel drum or a set of pipes. In names such as "xylophone_05_G_02", the first number selects the
    /// key, and the last one selects the variant.
    /// </summary>
    public static Audio Key(SoundRequest request)
    {
        const int Octave = 12;
        int step = request.Name.Numbers.FirstOrDefault() - 1;
        int midiKey = scale[Math.Clamp(step, 0, scale.Length - 1)];
        if (request.Has("pipes")) return Pipe(Pitch.FromMidiKey(midiKey - Octave));
        var note = request.Has("steeldrum")
            ? RecordedNotes.ForInstrument("steeldrum").CreateNote(midiKey - Octave, maxSeconds: 1)
            : RecordedNotes.ForInstrument("xylophone").CreateNote(midiKey, maxSeconds: 1);
        // The variants of a note differ in brightness.
        return note.LowPass(3500 + 1500 * (request.Name.LastNumber % 5));
    }

    /// <summary>Generates the sound of a plastic pipe being slapped at one end.</summary>
    static Audio Pipe(double pitch)
    {
        var tube =
            Oscillator.WarmSine(seconds: .45, Exponential((0, pitch * 1.05), (.03, pitch)), overtones: .5) * Decay(.5, attackSeconds: .006);
        var slap = Noise.Pink(.05, new(7)).LowPass(700) * Decay(.05, attackSeconds: .004) * .9;
        return tube + slap;
    }

    /// <summary>Generates a strummed ukulele chord. The last number in the sound's name selects the chord.</summary>
    public static Audio Strum(SoundRequest request)
    {
        int[] keys = ukuleleChords[request.Name.LastNumber % 4];
        var ukulele = RecordedNotes.ForInstrument("ukulele");
        return Audio.Sequence(keys.Length, interval: .022, i => ukulele.CreateNote(keys[i], maxSeconds: 1.1) * .7);
    }

    /// <summary>Generates a single drum beat, played on a bass drum and a tom.</summary>
    public static Audio Drum(SoundRequest request) => DrumKit.Hit("k") + DrumKit.Hit("t") * .6;

    public static Audio Trumpet(SoundRequest request)
    {
        return Audio.Mix([(0, Blow(67, seconds: .14)), (.17, Blow(67, seconds: .14)), (.34, Blow(72, seconds: .4))]);

        static Audio Blow(int key, double seconds)
        {
            var brightness = Exponential((0, 700), (.05, 2200), (seconds, 1300));
            return Oscillator.Saw(seconds, Pitch.FromMidiKey(key)).LowPass(brightness, resonance: .9) * FadeInOut(.025, .08);
        }
    }
}
