using static Toybox.Toys.Sounds.SoundRecipe;

namespace Toybox.Toys.Sounds;

/// <summary>Sound recipes for ambient loops, such as those of a farm or a beach.</summary>
static class AmbienceRecipes
{
    /// <summary>
    /// Sound recipes in order of priority: the first match for a sound's name is used. For the syntax of the keywords, see
    /// <see cref="WordQuery"/>.
    /// </summary>
    public static readonly SoundRecipe[] All =
    [
        Ambience("ambience+*sea* underwater+loop", loudness: -38, WaterAmbiences.Sea),
        Ambience("ambience+beach atmos+beach island+ambient antarctica+ambient", loudness: -38, WaterAmbiences.Beach),
        Ambience("ambience+planet* ambience+space* ambience+dream* ambience+predream", loudness: -38, SpaceAmbience.Space),
        Ambience("ambience+night night+forest ambience+evening", loudness: -40, LandAmbiences.Night),
        Ambience("ambience+grandprix ambience+fair", loudness: -36, TownAmbiences.Crowd),
        Ambience("ambience+rooftop ambience+city* tsg+ambience+03 china+ambient", loudness: -38, TownAmbiences.City),
        Ambience("ambience+*interior ambience+house kitchen+atmos bedroom+atmos", loudness: -42, TownAmbiences.Indoors),
        Ambience("ambience+river", loudness: -39, WaterAmbiences.River),
        Ambience("ambience+jungle", loudness: -39, LandAmbiences.Jungle),
        Ambience("ambience+forest", loudness: -40, LandAmbiences.Forest),
        Ambience("ambience ambient atmos desert", loudness: -40, LandAmbiences.Country),
    ];
}
