using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises notes for instruments without recordings, and for singing voices. Pitches are MIDI note numbers.</summary>
static class SynthesisedNotes
{
    public static Audio Theremin(int key, double seconds)
    {
        const double MinVibratoSeconds = .35;
        double frequency = Pitch.FromMidiKey(key);
        Curve pitch = seconds < MinVibratoSeconds ? frequency : AddLateVibrato(frequency);
        // Each note starts slightly flat and slides up to its pitch.
        var slide = Exponential((0, .95), (.07, 1));
        return Oscillator.Sine(seconds, pitch * slide) * FadeInOut(.06, .12);
    }

    public static Audio Pad(int key, double seconds)
    {
        // Two slightly detuned tones sound fuller than one.
        double pitch = Pitch.FromMidiKey(key);
        var highTone = Oscillator.WarmSine(seconds, pitch * 1.002, overtones: .9);
        var lowTone = Oscillator.WarmSine(seconds, pitch * .998, overtones: .5);
        return (highTone + lowTone) * FadeInOut(.3, .45);
    }

    /// <summary>Generates a sung note on the syllable "la". Longer notes have a longer vowel and a stronger vibrato.</summary>
    public static Audio Sing(SpeechVoice voice, int key, double seconds)
    {
        var singer = voice with { Pitch = Pitch.FromMidiKey(key), Vibrato = seconds > .4 ? .22 : .1, Breathiness = .09 };
        string sounds = seconds > .35 ? "laa" : "la";
        return singer.Say(new Syllable(sounds, Seconds: Math.Max(.14, seconds + .04), StartPitch: -.4, EndPitch: 0)) * FadeInOut(.01, .05);
    }

    // Creates the pitch curve of a sung note. The vibrato starts after a quarter of a second, and reaches its full depth after another
    // quarter.
    static Curve AddLateVibrato(double frequency) => new(length =>
    {
        const double Delay = .25;
        const double Depth = .006;
        const double Rate = 5.1;
        var values = new float[length];
        for (int i = 0; i < length; i++)
        {
            double t = (double)i / Audio.SampleRate;
            double depth = Depth * Math.Clamp((t - Delay) / Delay, 0, 1);
            values[i] = (float)(frequency * (1 + depth * Math.Sin(Math.Tau * Rate * t)));
        }
        return values;
    });
}
