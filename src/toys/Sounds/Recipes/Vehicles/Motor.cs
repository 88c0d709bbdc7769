using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Synthesises engine sounds. Most of their energy is in the mid frequencies, so that they are audible on small speakers.
/// </summary>
static class Motor
{
    /// <summary>Returns the rotation speed of the engine for the vehicle in a sound's name, in hertz.</summary>
    public static double GetRotationSpeed(SoundRequest request)
    {
        if (request.HasAny("truck", "*truck", "lorry", "digger", "fire*", "bus", "*bus")) return 68;
        if (request.HasAny("tractor", "vintage")) return 58;
        if (request.HasAny("race", "rcrs", "police*", "bike", "motorcycle")) return 112;
        if (request.HasAny("plane", "propeller*", "helicopter", "shuttle*", "rocket")) return 92;
        return request.HasAny("cart", "rover", "electric") ? 130 : 84;
    }

    /// <summary>
    /// Returns the throb frequency for the vehicle in a sound's name, in hertz. This is how often the engine's volume pulsates.
    /// </summary>
    public static double GetThrobFrequency(SoundRequest request)
    {
        if (request.HasAny("tractor", "vintage")) return 7;
        return request.HasAny("plane", "propeller*") ? 17 : 11;
    }

    /// <summary>Generates the sound of an engine.</summary>
    /// <param name="rotationSpeed">Rotation speed over time, in hertz.</param>
    /// <param name="throb">Frequency at which the volume pulsates, in hertz.</param>
    public static Audio Create(double seconds, Curve rotationSpeed, double throb, SeededRandom random)
    {
        var firing = Oscillator.Saw(seconds, rotationSpeed * 2) * .5 + Oscillator.Square(seconds, rotationSpeed) * .55;
        var rumble = firing.LowPass(rotationSpeed * 8, resonance: 1.1).Saturate(1.4);
        // The resonance of the vehicle's body makes low notes audible on small speakers.
        var body = rumble.HighPass(200) * .7 + rumble.BandPass(560, resonance: .8) * 1.5;
        var exhaust = Noise.Pink(seconds, random).BandPass(rotationSpeed * 9, resonance: 1);
        var bodyVolume = Curve.Constant(.8).WithVibrato(throb, depth: .4);
        var exhaustVolume = Curve.Constant(.16).WithVibrato(throb, depth: .8);
        return body * bodyVolume + exhaust * exhaustVolume;
    }
}
