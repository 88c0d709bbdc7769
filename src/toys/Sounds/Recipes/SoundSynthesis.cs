using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Generates sounds from their names: finds the matching recipe, synthesises the sound and masters it.</summary>
public static class SoundSynthesis
{
    /// <summary>Generates a sound from its name. Takes differ slightly, so that repeated sounds are less monotonous.</summary>
    public static Audio Generate(string text, int take = 0)
    {
        var name = new SoundName(text);
        var recipe = RecipeBook.Find(name);
        var sound = recipe.Generate(new(name, take));
        if (name.IsLoop && !sound.Loops) sound = CreateLoop(recipe, name, take);
        // The takes of an animal's call have different pitches.
        bool needsOtherPitch = !name.IsLoop && take > 0 && RecipeBook.IsAnimalCall(recipe);
        if (needsOtherPitch) sound = sound.SpeedUp(take == 1 ? 1.05 : .95);
        return Master(sound, recipe.Loudness);
    }

    /// <summary>Generates a loop from three takes of a sound, with pauses between them.</summary>
    static Audio CreateLoop(SoundRecipe recipe, SoundName name, int firstTake)
    {
        const double Pause = .35;
        var first = GenerateTake(firstTake);
        var second = GenerateTake(firstTake + 1);
        var third = GenerateTake(firstTake + 2);
        return (first.FollowedBy(second, Pause).FollowedBy(third, Pause) + Audio.Silence(.1)).MakeLoop(fadeSeconds: .05);

        Audio GenerateTake(int take) => recipe.Generate(new(name, take));
    }

    /// <summary>
    /// Masters a generated sound: filters out very low and very high frequencies, trims silence unless the sound loops, and normalises the
    /// loudness.
    /// </summary>
    static Audio Master(Audio sound, double loudness)
    {
        if (!sound.Loops)
        {
            var trimmed = RemoveExtremes(sound).Trim() * Curve.FadeInOut(.0005, 0);
            return new(Loudness.Normalize(trimmed, loudness).Samples);
        }
        // Loops are filtered twice in a row, and only the second pass is kept, because the filters need time to settle.
        var filtered = RemoveExtremes(sound.FollowedBy(sound));
        var secondPass = new Audio(filtered.Samples[sound.Samples.Length..]);
        return new(Loudness.Normalize(secondPass, loudness).Samples) { Loops = true };
    }

    static Audio RemoveExtremes(Audio audio) => audio.HighPass(150).LowPass(8000).LowPass(10000);
}
