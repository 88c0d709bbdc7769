using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises characters humming or whistling a tune.</summary>
static class SingingSounds
{
    public static Audio Hum(SoundRequest request)
    {
        double[] tune = request.Take switch
        {
            1 => [7, 5, 4, 5, 7, 4, 0],
            2 => [0, 2, 4, 7, 4, 2, 0],
            _ => [0, 4, 7, 4, 5, 2, 0],
        };
        int last = tune.Length - 1;
        return CharacterVoice.ForSinger(request).Say([.. tune.Select((pitch, i) =>
            new Syllable(i == 0 ? "mmu" : "mu", Seconds: i == last ? .5 : .24, StartPitch: pitch, EndPitch: pitch, Loudness: .9))]);
    }

    /// <summary>Generates a tune whistled by a waiting character.</summary>
    public static Audio Whistle(SoundRequest request)
    {
        int[] tune = [0, 2, 3, 2, 4, 3];
        return Audio.Sequence(tune.Length, interval: .2, i => Blow(Pitch.FromPentatonicStep(tune[i]))).Reverb(amount: .18);

        Audio Blow(double pitch)
        {
            var tone = Oscillator.Sine(.19, Exponential((0, pitch * .97), (.03, pitch)).WithVibrato(5.5, depth: .006));
            var breath = Noise.Pink(.19, request.Random).BandPass(pitch, resonance: 8) * .25;
            return (tone + breath) * FadeInOut(.03, .05);
        }
    }
}
