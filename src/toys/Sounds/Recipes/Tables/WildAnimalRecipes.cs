using static Toybox.Toys.Sounds.SoundRecipe;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for the calls of exotic animals.</summary>
static class WildAnimalRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        AnimalSound("dragon", loudness: -27, FantasyCreatureSounds.Dragon),
        AnimalSound("lion lioness roar", loudness: -26, SavannahAnimalSounds.Lion),
        AnimalSound("tiger jaguar", loudness: -26, JungleAnimalSounds.Tiger),
        AnimalSound("meerkat", loudness: -28, DesertAnimalSounds.Meerkat),
        AnimalSound("monkey ape", loudness: -26, JungleAnimalSounds.Monkey),
        AnimalSound("gorilla", loudness: -26, JungleAnimalSounds.Gorilla),
        AnimalSound("elephant mammoth", loudness: -26, SavannahAnimalSounds.Elephant),
        AnimalSound("giraffe*", loudness: -27, SavannahAnimalSounds.Giraffe),
        AnimalSound("hippo rhino", loudness: -26, SavannahAnimalSounds.Hippo),
        AnimalSound("camel", loudness: -26, DesertAnimalSounds.Camel),
        AnimalSound("llama", loudness: -26, FarmAnimalSounds.Llama),
        AnimalSound("crocodile", loudness: -26, ReptileSounds.Crocodile),
        AnimalSound("snake", loudness: -30, ReptileSounds.Snake),
        AnimalSound("chameleon", loudness: -29, ReptileSounds.Chameleon),
        AnimalSound("sloth", loudness: -27, JungleAnimalSounds.Sloth),
        AnimalSound("koala", loudness: -28, BearSounds.Koala),
        AnimalSound("kangaroo", loudness: -27, DesertAnimalSounds.Kangaroo),
        AnimalSound("panda *panda", loudness: -27, BearSounds.Panda),
        AnimalSound("bear growl", loudness: -26, BearSounds.Bear),
        AnimalSound("teddy", loudness: -27, BearSounds.Teddy),
    ];
}
