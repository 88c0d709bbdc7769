namespace Mobbi.AtTheVet;

/// <summary>Names of the eleven species that visit the vet, as used in sound names.</summary>
static class Pets
{
    /// <summary>Returns the name of a species as used in sound names. Both kinds of pug share their sounds.</summary>
    public static string GetSoundName(string species) => species switch
    {
        "black cat" => "black_cat",
        "kitten" => "brown_kitten",
        "rabbit" => "brown_rabbit",
        "panda" => "panda_bear",
        "pug" or "white pug" => "pug",
        "budgie" => "yellow_bird",
        _ => species,
    };
}
