using static Toybox.Toys.Sounds.SoundRecipe;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for the calls of forest animals.</summary>
static class ForestAnimalRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        AnimalSound("frog toad", loudness: -27, ReptileSounds.Frog),
        AnimalSound("mouse bat", loudness: -31, RodentSounds.Mouse),
        AnimalSound("squirrel", loudness: -29, RodentSounds.Squirrel),
        AnimalSound("rabbit bunny", loudness: -28, RodentSounds.Rabbit),
        AnimalSound("hamster", loudness: -30, RodentSounds.Hamster),
        AnimalSound("hedgehog", loudness: -29, BurrowingAnimalSounds.Hedgehog),
        AnimalSound("beaver", loudness: -28, RodentSounds.Beaver),
        AnimalSound("mole", loudness: -29, BurrowingAnimalSounds.Mole),
        AnimalSound("badger", loudness: -28, BurrowingAnimalSounds.Badger),
        AnimalSound("skunk", loudness: -29, BurrowingAnimalSounds.Skunk),
        AnimalSound("raccoon", loudness: -28, ForestAnimalSounds.Raccoon),
        AnimalSound("fox", loudness: -27, ForestAnimalSounds.Fox),
        AnimalSound("deer *deer fawn", loudness: -28, ForestAnimalSounds.Deer),
        AnimalSound("moose stag", loudness: -26, ForestAnimalSounds.Moose),
    ];
}
