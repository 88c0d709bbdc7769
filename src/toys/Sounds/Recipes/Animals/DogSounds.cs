using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of dogs.</summary>
static class DogSounds
{
    public static Audio Dog(SoundRequest request)
    {
        if (request.HasAny("snuffle", "sniff*", "grunt*")) return Snuffle(request);
        double pitch = request.HasAny("pug*", "*pug") ? 330 : 250;
        var dog = new SpeechVoice { Pitch = pitch, Age = 1.2, Breathiness = .2, Roughness = .25, CutoffFrequency = 2200, Vibrato = 0 };
        if (AnimalMood.IsSad(request)) return dog.Call("mu", seconds: .6, pitches: [6, 10, 7, 3]);
        if (request.Has("growl")) return (dog with { Pitch = 120, Tremolo = (26, .5) }).Call("rRR", seconds: .7, pitches: [0, 1, -1]);
        return Woof(0) + (Woof(1) * .85).Delayed(.24);

        Audio Woof(double step) => dog.Call("bAou", seconds: .15, pitches: [step, step + 6, step + 2, step - 7]);
    }

    public static Audio Snuffle(SoundRequest request)
    {
        var nostrils = FadeInOut(.02, .05).WithVibrato(42, depth: .4);
        return Audio.Sequence(4, interval: .12,
            i => Noise.Pink(.09, request.Random).BandPass(i % 2 == 0 ? 900 : 650, resonance: 1.8) * nostrils);
    }

    public static Audio Pant(SoundRequest request)
    {
        return Audio.Sequence(6, interval: .17, i => i % 2 == 0 ? Breathe(1100) : Breathe(750) * .7);

        Audio Breathe(double pitch) => Noise.Pink(.13, request.Random).BandPass(pitch, resonance: 1.3) * FadeInOut(.04, .06);
    }

    /// <summary>Generates the sound of a wet dog shaking itself dry, with water drops and flapping ears that slow down.</summary>
    public static Audio Shake(SoundRequest request)
    {
        const int FlapCount = 14;
        var flaps = Audio.Mix(Enumerable.Range(0, FlapCount).Select(i => (i * (.07 + .0015 * i), Flap(i))));
        var drops = Audio.Sequence(3, interval: .3, take => SplashSounds.Splat(new("splat", take)) * .25);
        return flaps + drops.Delayed(.35);

        Audio Flap(int i)
        {
            var air = Noise.Pink(.07, request.Random).BandPass(i % 2 == 0 ? 1100 : 700, resonance: 1.2) * Decay(.09, attackSeconds: .008);
            var ear = Material.Skin.Hit(420, hardness: .3, decayFactor: .25) * .3;
            double loudness = Math.Sin(Math.PI * (i + 1.5) / (FlapCount + 2));
            return (air + ear) * loudness;
        }
    }
}
