using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of crowds and applause.</summary>
static class CrowdSounds
{
    /// <summary>Generates the sound of a cheering crowd with applause.</summary>
    public static Audio Crowd(SoundRequest request)
    {
        var cheer = CreateChorus(request, count: 7, spread: .16, Shout);
        int applauseStart = Audio.ToSampleCount(.4);
        float[] applause = Applause(request).Samples[applauseStart..(applauseStart + cheer.Samples.Length)];
        var hands = new Audio(applause) * FadeInOut(.1, .4);
        return Loudness.Normalize(cheer, -20) + Loudness.Normalize(hands, -27);

        static Audio Shout(SpeechVoice voice, int i) =>
            voice.Call(i % 3 == 0 ? "wuuu" : "yAei", seconds: .9 + .1 * (i % 3), pitches: [1, 8, 10, 8, 3]);
    }

    public static Audio CrowdOh(SoundRequest request)
    {
        string sounds = request.Has("ahh*") ? "aaa" : "ooo";
        return CreateChorus(request, count: 5, spread: .08, (voice, _) => voice.Call(sounds, seconds: .8, pitches: [3, 5, 2, -3]));
    }

    /// <summary>Generates a crowd of random voices that speak almost in unison.</summary>
    /// <param name="spread">Maximum delay of a voice, in seconds.</param>
    /// <param name="speak">Generates the line of a single voice. The second argument is the voice's index.</param>
    static Audio CreateChorus(SoundRequest request, int count, double spread, Func<SpeechVoice, int, Audio> speak)
    {
        var voices = new List<(double Start, Audio Sound)>();
        for (int i = 0; i < count; i++)
        {
            var voice = new SpeechVoice { Pitch = request.Random.Range(240, 370), Age = request.Random.Range(1.7, 2.4), Breathiness = .12 };
            double start = request.Random.Range(0, spread);
            voices.Add((start, speak(voice, i) * request.Random.Range(.5, 1)));
        }
        return Audio.Mix(voices).Reverb(amount: .25, seconds: .4);
    }

    /// <summary>Returns the recorded applause of a large audience.</summary>
    public static Audio Applause(SoundRequest request) => RecordedSound.CreateAudio(request, "applause");

    /// <summary>Generates the sound of a few children clapping.</summary>
    public static Audio Clap(SoundRequest request) => Audio.Sequence(6, interval: .17, _ =>
    {
        var clap = Noise.Pink(.06, request.Random).BandPass(request.Random.Range(900, 1500), resonance: 1.4)
            * Decay(.07, attackSeconds: .001);
        return clap.Delayed(request.Random.Range(0, .02));
    });
}
