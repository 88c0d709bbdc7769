namespace Mobbi.AtTheVet;

/// <summary>The eleven pets that come to the vet, by the names that the toy shop has for them.</summary>
static class Pets
{
    /// <summary>The word for a pet in the names of sounds; both pugs say the same.</summary>
    public static string VoiceOf(string species) => species switch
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
