using static Toybox.Toys.Sounds.SoundRecipe;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for the calls of birds, and for flapping wings.</summary>
static class BirdRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        new("wings flapping bats", Loudness: -32, FlockSounds.Wings),
        AnimalSound("bee bees bumblebee", loudness: -31, InsectSounds.Bee),
        AnimalSound("seagull gull *gull", loudness: -28, BirdSounds.Gull),
        AnimalSound("crow", loudness: -28, BirdSounds.Crow),
        AnimalSound("toucan *bird+*toucan", loudness: -28, TropicalBirdSounds.Toucan),
        AnimalSound("parrot squawk", loudness: -28, TropicalBirdSounds.Parrot),
        AnimalSound("ostrich", loudness: -27, TropicalBirdSounds.Ostrich),
        AnimalSound("flamingo", loudness: -28, TropicalBirdSounds.Flamingo),
        AnimalSound("pelican", loudness: -28, TropicalBirdSounds.Pelican),
        AnimalSound("pterosaur", loudness: -27, DinosaurSounds.Pterosaur),
        AnimalSound("chick", loudness: -31, ChickenSounds.Chick),
        AnimalSound("bird birds *bird birdsong chirp* songbird robin budgie", loudness: -30, BirdSounds.Song),
        AnimalSound("owl hoot dove", loudness: -28, BirdSounds.Owl),
        AnimalSound("penguin", loudness: -27, PolarAnimalSounds.Penguin),
    ];
}
