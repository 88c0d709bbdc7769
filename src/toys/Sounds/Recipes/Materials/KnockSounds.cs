using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of knocks on wood and stone.</summary>
static class KnockSounds
{
    /// <summary>Generates three knocks of wood on wood, with a rising or falling pitch.</summary>
    public static Audio Knocks(SoundRequest request)
    {
        bool isFalling = request.HasAny("right", "down");
        return Audio.Sequence(3, interval: .09, i =>
        {
            int noteIndex = isFalling ? 2 - i : i;
            int step = noteIndex - 3 + request.Take;
            return Material.Wood.Hit(Pitch.FromPentatonicStep(step), hardness: .4, decayFactor: .8) * (1 - .2 * i);
        });
    }

    /// <summary>Generates the sound of rolling stones.</summary>
    public static Audio Rocks(SoundRequest request)
    {
        double seconds = .5 * request.Size;
        var stones = Noise.Grains(seconds, density: 16, request.Random, progress =>
            Material.Wood.Hit(request.Random.Range(220, 620), hardness: .4, decayFactor: .5) * (1 - .7 * progress));
        var rumble = Noise.Pink(seconds, request.Random).LowPass(420) * FadeInOut(.05, .3) * .5;
        return stones + rumble;
    }

    /// <summary>Generates the sound of a short knock on stone, followed by a trickle of crumbs.</summary>
    public static Audio Stone(SoundRequest request)
    {
        var stone = Material.Wood.Hit(1500 * request.Random.Range(.92, 1.08), hardness: 1, decayFactor: .07);
        var dust = Noise.Pink(.02, request.Random) * Decay(.02, attackSeconds: .0005);
        var crumbs = Audio.Mix([(.09, Crumb()), (.13, Crumb()), (.15, Crumb())]);
        return stone + dust + crumbs;

        Audio Crumb() => Material.Wood.Hit(request.Random.Range(2200, 3000), hardness: 1, decayFactor: .05) * .25;
    }

    /// <summary>Generates three knocks on a door.</summary>
    public static Audio Door(SoundRequest request)
    {
        return Audio.Sequence(3, interval: .17, _ => Knock());

        Audio Knock()
        {
            var door = Material.Wood.Hit(290, hardness: .55, decayFactor: .6);
            var knuckles = Material.Skin.Hit(420, hardness: .4, decayFactor: .3) * .4;
            var click = Noise.Pink(.02, request.Random) * Decay(.02) * .5;
            return door + knuckles + click;
        }
    }
}
