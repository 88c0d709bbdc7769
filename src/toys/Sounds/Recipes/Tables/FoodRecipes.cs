namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for food and drink.</summary>
static class FoodRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        new("munch* chomp eat* treats dinner chew crunch bite nibble lick", Loudness: -27, EatingSounds.Munch),
        new("egg+crack", Loudness: -26, CookingSounds.CrackEgg),
        new("egg+ontap", Loudness: -26, CookingSounds.KnockEgg),
        new("squeeze", Loudness: -27, CookingSounds.Squeeze),
        new("topping* ingredient deposit item+bin seed banana broccoli tomato pear plop", Loudness: -26, CookingSounds.Plop),
    ];
}
