using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of eating and drinking.</summary>
static class EatingSounds
{
    /// <summary>
    /// Generates the sound of munching: three crisp bites, each quieter than the last. For names such as "munch_long", there are six bites.
    /// </summary>
    public static Audio Munch(SoundRequest request)
    {
        bool isDog = request.HasAny("pug", "dog") && !request.Has("bite");
        if (isDog) return Chew(biteCount: 3, new SoundRequest("bite").Random) + DogSounds.Dog(new("pug_snuffle")) * .5;
        return Chew(biteCount: request.Has("long") ? 6 : 3, request.Random);
    }

    static Audio Chew(int biteCount, SeededRandom random)
    {
        const double Interval = .19;
        const double MaxDelay = .03;
        const double LoudnessLossPerBite = .1;
        return Audio.Mix(Enumerable.Range(0, biteCount).Select(i =>
            (i * Interval + random.Range(0, MaxDelay), Bite(random) * (1 - LoudnessLossPerBite * i))));
    }

    static Audio Bite(SeededRandom random)
    {
        var crumbs = Noise.Grains(seconds: .09, density: 110, random, progress => Crumb(random) * (1 - .6 * progress));
        var jaw = Oscillator.Sine(.07, Glide(260, 170)) * Decay(.08);
        return crumbs + jaw * .35;
    }

    static Audio Crumb(SeededRandom random) =>
        Noise.Pink(.018, random).BandPass(random.Range(700, 2300), resonance: 1.4) * Decay(.025);

    /// <summary>Generates the sound of drinking: three swallows.</summary>
    public static Audio Gulp(SoundRequest request) => Audio.Sequence(3, interval: .23, _ => Swallow(request.Random));

    public static Audio Swallow(SeededRandom random)
    {
        const double ThroatSeconds = .11;
        var throat = Oscillator.Sine(ThroatSeconds, Exponential((0, 400), (.04, 310), (ThroatSeconds, 680))) * FadeInOut(.015, .05);
        var liquid = Noise.Pink(.05, random).BandPass(700, resonance: 1.2) * Decay(.05);
        return throat + liquid * .3;
    }

    /// <summary>Generates the sound of sipping through a straw, followed by a swallow.</summary>
    public static Audio Sip(SoundRequest request)
    {
        var gurgle = Glide(900, 1900).WithVibrato(rate: 24, depth: .2);
        var straw = Noise.Pink(.4, request.Random).BandPass(gurgle, resonance: 2.2) * FadeInOut(.08, .06) * .7;
        return straw.FollowedBy(Swallow(request.Random), gap: .02);
    }
}
