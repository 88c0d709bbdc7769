using static Toybox.Toys.Sounds.SoundRecipe;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for the calls of pets and farm animals.</summary>
static class FarmAnimalRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        AnimalSound("cow moo calf", loudness: -25, FarmAnimalSounds.Cow),
        AnimalSound("sheep *baa lamb baa", loudness: -26, FarmAnimalSounds.Sheep),
        AnimalSound("goat", loudness: -26, FarmAnimalSounds.Goat),
        AnimalSound("horse+snort", loudness: -28, HorseSounds.HorseSnort),
        AnimalSound("pig piglet snort oink", loudness: -26, FarmAnimalSounds.Pig),
        AnimalSound("seal", loudness: -27, PolarAnimalSounds.Seal),
        AnimalSound("dog+panting", loudness: -25, DogSounds.Pant),
        AnimalSound("dog pug bark* *bark puppy dalmatian *pug wolf", loudness: -25, DogSounds.Dog),
        AnimalSound("cat kitten tabby meow* purring *cat", loudness: -26, CatSounds.Cat),
        AnimalSound("goose", loudness: -26, PoultrySounds.Goose),
        AnimalSound("duck *duck quack ducky* duckling", loudness: -26, PoultrySounds.Duck),
        AnimalSound("rooster", loudness: -26, ChickenSounds.Rooster),
        AnimalSound("turkey", loudness: -26, PoultrySounds.Turkey),
        AnimalSound("chicken hen cluck* clucks", loudness: -26, ChickenSounds.Chicken),
        AnimalSound("horse pony whinny foal", loudness: -26, HorseSounds.Horse),
        AnimalSound("donkey", loudness: -26, HorseSounds.Donkey),
        AnimalSound("zebra", loudness: -26, HorseSounds.Zebra),
        AnimalSound("unicorn", loudness: -26, HorseSounds.Unicorn),
    ];
}
