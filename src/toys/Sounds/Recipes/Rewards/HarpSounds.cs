using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises harp glissandos.</summary>
static class HarpSounds
{
    public static Audio Harp(SoundRequest request) =>
        Audio.Sequence(11, interval: .045, i => PluckHarp(i - 4, seconds: .9) * (.5 + .04 * i)).Reverb(amount: .18, seconds: .4);

    /// <summary>Generates a harp glissando with small bells. The number in the sound's name sets the first note.</summary>
    public static Audio Rainbow(SoundRequest request)
    {
        int firstStep = request.Name.LastNumber % 5;
        var notes = Audio.Sequence(9, interval: .06, i =>
        {
            var bell = Material.Metal.Hit(Pitch.FromPentatonicStep(i + 2 + firstStep), hardness: .2, decayFactor: .4) * .16;
            return PluckHarp(i - 3 + firstStep, seconds: .8) * .6 + bell;
        });
        var air = Noise.Pink(.8, request.Random).BandPass(Glide(600, 2200), resonance: 1.5) * FadeInOut(.4, .3) * .12;
        return (notes + air).Reverb(amount: .22, seconds: .4);
    }

    public static Audio Dream(SoundRequest request)
    {
        bool isEnding = request.HasAny("out", "off");
        int[] steps = [-3, -2, -1, 1, 2, 3, -1, 0, 1, 3, 4, 5];
        if (isEnding) Array.Reverse(steps);
        var harp = Audio.Sequence(steps.Length, interval: .07, i => PluckHarp(steps[i], seconds: 1) * .5);
        var breathPitch = isEnding ? Glide(520, 260) : Glide(260, 520);
        var breath = Oscillator.Sine(1.2, breathPitch.WithVibrato(6, depth: .03)) * FadeInOut(.4, .5);
        return (harp + breath * .2).Reverb(amount: .35, seconds: .7);
    }

    static Audio PluckHarp(int step, double seconds) => PluckedString.Harp.Pluck(Pitch.FromPentatonicStep(step), seconds);
}
