namespace Toybox.Toys.Sounds;

/// <summary>
/// Finds the recipe for a sound by the words in its name. The first match wins, so recipes for actions (splash, open, laugh) come before
/// recipes for objects and characters (a duck, a door, a child).
/// </summary>
public static class RecipeBook
{
    // Fallback for voices without a known action: babbled speech.
    static readonly SoundRecipe babbling =
        SoundRecipe.Voice("vo fvo mvo character customer kid", loudness: -25, SpeechSounds.Babble) with { PrefersAnimalVoice = true };

    // Fallback for names without any known word: a few notes.
    static readonly SoundRecipe lastResort = new("*", Loudness: -28, MagicSounds.Appear) { PrefersAnimalVoice = true };

    // Shared sound recipes in order of priority: the first one that matches a name is used.
    static readonly SoundRecipe[] recipes =
    [
        .. MusicRecipes.All, .. AmbienceRecipes.All, .. VoiceRecipes.All, .. FoodRecipes.All, .. InstrumentRecipes.All,
        .. ImpactRecipes.All, .. RewardRecipes.All, .. WaterRecipes.All, .. MovementRecipes.All, .. VehicleRecipes.All,
        .. MachineRecipes.All, .. MaterialRecipes.All, babbling, lastResort,
    ];

    /// <summary>
    /// Recipes for animal calls. If a sound's name contains an animal, its call replaces any recipe with
    /// <see cref="SoundRecipe.PrefersAnimalVoice"/>.
    /// </summary>
    static readonly SoundRecipe[] animalRecipes =
    [
        .. FarmAnimalRecipes.All, .. BirdRecipes.All, .. ForestAnimalRecipes.All, .. WildAnimalRecipes.All, .. SeaAnimalRecipes.All,
        .. SmallAnimalRecipes.All, .. FantasyCreatureRecipes.All,
    ];

    /// <summary>All sound recipes, each with the sound book to which it belongs, or null for shared recipes.</summary>
    internal static IEnumerable<(SoundBook? Book, SoundRecipe Recipe)> All
    {
        get
        {
            foreach (var recipe in recipes) yield return (null, recipe);
            foreach (var recipe in animalRecipes) yield return (null, recipe);
            foreach (var book in InstalledBooks.All)
                foreach (var recipe in book.Recipes) yield return (book, recipe);
        }
    }

    /// <summary>Returns the recipe for a sound. Recipes of an activity take precedence over shared ones.</summary>
    public static SoundRecipe Find(SoundName name) => InstalledBooks.FindRecipe(name) ?? FindShared(name);

    internal static SoundRecipe FindShared(SoundName name)
    {
        var found = Array.Find(recipes, recipe => recipe.Matches(name)) ?? lastResort;
        var animalRecipe = found.PrefersAnimalVoice ? Array.Find(animalRecipes, recipe => recipe.Matches(name)) : null;
        return animalRecipe ?? found;
    }

    internal static bool IsAnimalCall(SoundRecipe recipe) => animalRecipes.Contains(recipe);
}
