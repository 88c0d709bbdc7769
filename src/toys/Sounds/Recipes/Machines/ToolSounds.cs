using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of hand tools.</summary>
static class ToolSounds
{
    public static Audio Hammer(SoundRequest request)
    {
        var stroke = Material.Wood.Hit(310, hardness: .55, decayFactor: .8) + Material.Tin.Hit(900, hardness: .3, decayFactor: .2) * .3;
        return Audio.Sequence(3, interval: .2, _ => stroke);
    }

    /// <summary>Generates the sound of a handsaw, with loud forward strokes and soft backward strokes.</summary>
    public static Audio Saw(SoundRequest request)
    {
        return Audio.Sequence(3, interval: .44, _ => Stroke(seconds: .25, 620) + (Stroke(seconds: .17, 930) * .45).Delayed(.24));

        Audio Stroke(double seconds, double pitch)
        {
            var teethPerSecond = Exponential((0, 90), (seconds / 2, 260), (seconds, 120));
            var teeth = Oscillator.Saw(seconds, teethPerSecond).BandPass(pitch, resonance: 2);
            var sawdust = Noise.Pink(seconds, request.Random).BandPass(pitch * 1.8, resonance: 1.3) * .65;
            return (teeth + sawdust) * FadeInOut(seconds * .35, seconds * .3);
        }
    }

    /// <summary>Generates the sound of a wheelbarrow with a squeaking wheel and a rattling shovel.</summary>
    public static Audio Wheelbarrow(SoundRequest request)
    {
        const double SqueakSeconds = .16;
        var wheelPitch = Exponential((0, 900), (.08, 1250), (SqueakSeconds, 1000));
        var wheel = Oscillator.Square(SqueakSeconds, wheelPitch).LowPass(3400) * FadeInOut(.04, .06) * .4;
        return Audio.Sequence(3, interval: .34, _ =>
        {
            var shovel = Material.Tin.Hit(request.Random.Range(620, 900), hardness: .6, decayFactor: .3) * .6;
            return wheel + shovel.Delayed(.2);
        });
    }

    /// <summary>Generates the rattle of loose objects in a box that is being shaken.</summary>
    public static Audio Rattle(SoundRequest request)
    {
        return Audio.Sequence(4, interval: .14, i => Shake(i % 2 == 0 ? Material.Wood : Material.Plastic));

        Audio Shake(Material material) => Noise.Grains(seconds: .07, density: 60, request.Random, _ =>
            material.Hit(request.Random.Range(520, 1250), hardness: .6, decayFactor: .5) * request.Random.Range(.3, 1));
    }
}
