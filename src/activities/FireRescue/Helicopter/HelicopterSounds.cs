using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.FireRescue;

/// <summary>Sounds of the helicopter flight: a summer ambience with wind, crickets and a lark.</summary>
static class HelicopterSounds
{
    const double AmbienceSeconds = 12;

    public static readonly SoundBook Book = new("helicopter")
    {
        Recipes = [new("summer", -40, Summer) { Kind = SoundKind.Ambience }],
    };

    static Audio Summer(SoundName name)
    {
        var air = Noise.Pink(AmbienceSeconds + 1, name.Random).BandPass(((Curve)520).WithVibrato(2 / AmbienceSeconds, .3), resonance: .7)
            * ((Curve).22).WithVibrato(3 / AmbienceSeconds, .35);
        for (int i = 0; i < 9; i++) air += Cricket(4200 + 180 * (i % 3), .6 + i * 1.31);
        for (int i = 0; i < 7; i++) air += Lark(2300 + 240 * (i * 5 % 4), 3.2 + i * .19);
        for (int i = 0; i < 5; i++) air += Lark(2500 + 200 * (i * 3 % 4), 9.1 + i * .23);
        return air.MakeLoop(fade: 1);
    }

    static Audio Cricket(double pitch, double delay)
    {
        var song = Chirp(pitch, .03, .0045, delay);
        for (int i = 1; i < 4; i++) song += Chirp(pitch, .03, .0045, delay + i * .055);
        return song;
    }

    static Audio Lark(double pitch, double delay) => Chirp(pitch, .09, .007, delay) + Chirp(pitch * 1.19, .07, .006, delay + .1);

    static Audio Chirp(double pitch, double seconds, double volume, double delay) =>
        (Oscillator.Sine(seconds * 2, pitch) * Curve.FadeInOut(seconds * .3, seconds) * volume).Delayed(delay);
}
