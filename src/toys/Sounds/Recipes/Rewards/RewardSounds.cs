using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Synthesises the sounds of correct answers and collected prizes. Their notes are from a pentatonic scale, so they harmonise with any
/// music.
/// </summary>
static class RewardSounds
{
    /// <summary>Generates the sound for a correct answer: a short rising melody that differs in each take.</summary>
    public static Audio Success(SoundRequest request)
    {
        int[] steps = request.Take switch { 1 => [0, 3, 2, 5], 2 => [2, 3, 4, 5], _ => [0, 2, 3, 5] };
        int[] highSteps = [.. steps.Select(step => step + 5)];
        var melody = Melody.Play(Material.Marimba, interval: .085, ring: .9, steps);
        var glints = Melody.Play(Material.Metal, interval: .085, ring: .5, highSteps) * .16;
        return (melody + glints).Reverb(amount: .15);
    }

    /// <summary>Generates the fanfare for winning a whole game.</summary>
    public static Audio Triumph(SoundRequest request)
    {
        var melody = Melody.Play(Material.Marimba, interval: .1, ring: 1, steps: [0, 2, 3, 5, 3, 5]);
        var chord = Melody.Play(Material.Marimba, interval: 0, ring: 1.4, steps: [0, 2, 3, 5]);
        var glints = Melody.Play(Material.Metal, interval: .05, ring: .7, steps: [5, 7, 8, 10]) * .2;
        return (melody + (chord + glints).Delayed(.62)).Reverb(amount: .18, seconds: .4);
    }

    /// <summary>Generates the sound of collecting a star. The pitch rises with each star.</summary>
    public static Audio Star(SoundRequest request)
    {
        int step = 5 + (request.Name.LastNumber + request.Take) % 5;
        return (Twinkle(step - 2) * .45 + Twinkle(step).Delayed(.055)).Reverb(amount: .18);

        static Audio Twinkle(int step)
        {
            var glint = Material.Metal.Hit(Pitch.FromPentatonicStep(step), hardness: .3, decayFactor: .6) * .7;
            var body = Material.Marimba.Hit(Pitch.FromPentatonicStep(step - 5), hardness: .3, decayFactor: .6) * .5;
            return glint + body;
        }
    }

    /// <summary>Generates the sound of winning a heart. The number in the sound's name sets the pitch.</summary>
    public static Audio Heart(SoundRequest request)
    {
        int step = request.Name.LastNumber;
        var melody = Melody.Play(Material.Marimba, interval: .11, ring: .9, steps: [step - 1, step + 1]);
        var glint = Material.Metal.Hit(Pitch.FromPentatonicStep(step + 6), hardness: .2, decayFactor: .5) * .15;
        return melody + glint.Delayed(.11);
    }

    /// <summary>Generates the sound of losing a heart. The number in the sound's name sets the pitch.</summary>
    public static Audio LostHeart(SoundRequest request)
    {
        int step = request.Name.LastNumber;
        return Melody.Play(Material.Marimba, interval: .14, ring: .8, steps: [step + 1, step - 1]);
    }
}
