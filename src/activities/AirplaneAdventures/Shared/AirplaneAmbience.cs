using Toybox.Synth;
using Toybox.Toys.Sounds;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Synthesises the ambient loops of the AirplaneAdventures play set: wind, and an airport terminal with an announcement chime.
/// </summary>
static class AirplaneAmbience
{
    const double Seconds = 9;

    public static Audio CreateWind(SoundRequest request, double frequency, int gusts) =>
        CreateWindNoise(request, frequency, gusts).MakeLoop(fadeSeconds: 1);

    public static Audio CreatePolarWind(SoundRequest request)
    {
        var storm = CreateWindNoise(request, frequency: 420, gusts: 3);
        var whistle = CreateWindNoise(request, frequency: 900, gusts: 2) * .4;
        return (storm + whistle).MakeLoop(fadeSeconds: 1);
    }

    /// <summary>Generates the ambient loop of an airport terminal, with a three-tone announcement chime.</summary>
    public static Audio CreateTerminal(SoundRequest request)
    {
        var hall = CreateWindNoise(request, frequency: 360, gusts: 2);
        return (hall + CreateChime(784, delay: 3) + CreateChime(659, delay: 3.4) + CreateChime(523, delay: 3.8)).MakeLoop(fadeSeconds: 1);
    }

    static Audio CreateWindNoise(SoundRequest request, double frequency, int gusts)
    {
        double gustsPerSecond = gusts / Seconds;
        Curve steadyPitch = frequency;
        Curve steadyVolume = .25;
        var pitch = steadyPitch.WithVibrato(gustsPerSecond, depth: .25);
        var volume = steadyVolume.WithVibrato(gustsPerSecond, depth: .35);
        return Noise.Pink(Seconds + 1, request.Random).BandPass(pitch, resonance: .7) * volume;
    }

    static Audio CreateChime(double frequency, double delay)
    {
        var note = Oscillator.Sine(.9, frequency) * Curve.FadeInOut(.02, .7) * .02;
        return note.Delayed(delay);
    }
}
