using static Toybox.Toys.Sounds.SoundRecipe;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for the voices of aliens, ghosts and dinosaurs.</summary>
static class FantasyCreatureRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        AnimalSound("alien", loudness: -26, FantasyCreatureSounds.Alien),
        AnimalSound("ghost", loudness: -26, FantasyCreatureSounds.Ghost),
        AnimalSound("yeti", loudness: -26, FantasyCreatureSounds.Yeti),
        AnimalSound("rex dinosaur", loudness: -26, DinosaurSounds.Dinosaur),
        AnimalSound("triceratops *saurus longneck", loudness: -26, DinosaurSounds.Longneck),
    ];
}
