using static Toybox.Toys.Sounds.SoundRecipe;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for the movements of small, silent animals, such as snails.</summary>
static class SmallAnimalRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        AnimalSound("butterfly", loudness: -31, InsectSounds.Butterfly),
        AnimalSound("snail", loudness: -30, CrawlingAnimalSounds.Snail),
        AnimalSound("spider", loudness: -30, CrawlingAnimalSounds.Spider),
        AnimalSound("ladybug ladybird", loudness: -30, InsectSounds.Ladybird),
        AnimalSound("dragonfly", loudness: -31, InsectSounds.Dragonfly),
        AnimalSound("ant", loudness: -31, InsectSounds.Ant),
        AnimalSound("worm caterpillar", loudness: -29, CrawlingAnimalSounds.Worm),
        AnimalSound("tortoise", loudness: -29, CrawlingAnimalSounds.Tortoise),
        new("firefly", Loudness: -31, MagicSounds.Sparkle) { SharedSound = "sparkle" },
    ];
}
