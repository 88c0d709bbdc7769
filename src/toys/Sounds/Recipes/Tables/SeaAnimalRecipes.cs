using static Toybox.Toys.Sounds.SoundRecipe;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for the calls of sea animals.</summary>
static class SeaAnimalRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        AnimalSound("walrus", loudness: -26, PolarAnimalSounds.Walrus),
        AnimalSound("dolphin", loudness: -28, WhaleSounds.Dolphin),
        AnimalSound("whale orca narwhal", loudness: -27, WhaleSounds.Whale),
        AnimalSound("shark", loudness: -28, SeaAnimalSounds.Shark),
        AnimalSound("octopus", loudness: -28, SeaAnimalSounds.Octopus),
        AnimalSound("seahorse", loudness: -28, SeaAnimalSounds.Seahorse),
        AnimalSound("turtle", loudness: -29, SeaAnimalSounds.Turtle),
        AnimalSound("crab", loudness: -28, CrawlingAnimalSounds.Crab),
        AnimalSound("*fish", loudness: -28, SeaAnimalSounds.Fish),
    ];
}
