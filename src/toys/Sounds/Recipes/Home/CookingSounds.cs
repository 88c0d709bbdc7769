using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of cooking.</summary>
static class CookingSounds
{
    /// <summary>Generates the sound of an egg being knocked twice against the edge of a bowl.</summary>
    public static Audio KnockEgg(SoundRequest request)
    {
        var shell = Material.Glass.Hit(900, hardness: .35, decayFactor: .12);
        return shell * .5 + Knock(1250) + Knock(980).Delayed(.09) * .9;

        static Audio Knock(double pitch) => Material.Plastic.Hit(pitch, hardness: .5, decayFactor: .6);
    }

    /// <summary>Generates the sound of an egg being cracked into a bowl: two knocks and a splat.</summary>
    public static Audio CrackEgg(SoundRequest request) => KnockEgg(request) + SplashSounds.Splat(new("splat")).Delayed(.2) * .6;

    /// <summary>Generates the sound of a tube being squeezed until its contents splat out.</summary>
    public static Audio Squeeze(SoundRequest request)
    {
        var gurgle = Glide(500, 1200).WithVibrato(rate: 16, depth: .3);
        var tube = Noise.Pink(.4, request.Random).BandPass(gurgle, resonance: 1.6) * FadeInOut(.08, .12) * .8;
        return tube.FollowedBy(SplashSounds.Splat(request) * .5, gap: -.08);
    }

    /// <summary>Generates the sound of an ingredient dropping into a bowl or onto a pizza.</summary>
    public static Audio Plop(SoundRequest request)
    {
        var drop = TapSounds.Pop(seconds: .09, startPitch: 420, endPitch: 240);
        var dough = Material.Skin.Hit(260, hardness: .4, decayFactor: .5) * .7;
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep(request.Name.LastNumber % 5), hardness: .3, decayFactor: .5) * .4;
        return drop + dough + note.Delayed(.05);
    }
}
