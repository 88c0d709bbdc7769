using Toybox.Toys.Sounds;

namespace Mobbi.AirplaneAdventures;

/// <summary>Sound definitions for the AirplaneAdventures play set: music, ambient loops and voice clips.</summary>
static class AirplaneSounds
{
    public static readonly SoundBook Book = new("airplane")
    {
        Recipes =
        [
            new("terminal", Loudness: -40, AirplaneAmbience.CreateTerminal) { Kind = SoundKind.Ambience },
            new("hangar", Loudness: -41,
                static request => AirplaneAmbience.CreateWind(request, frequency: 280, gusts: 1)) { Kind = SoundKind.Ambience },
            new("slipstream", Loudness: -40,
                static request => AirplaneAmbience.CreateWind(request, frequency: 620, gusts: 2)) { Kind = SoundKind.Ambience },
            new("antarctica", Loudness: -40, AirplaneAmbience.CreatePolarWind) { Kind = SoundKind.Ambience },
            SoundRecipe.Alias("china+ambient", "ambience_forest_loop"),
            SoundRecipe.Alias("animal+ot", "bear_growl"),
        ],
        Tunes =
        {
            ["takeoff"] = AirplaneTunes.Takeoff,
            ["cargo"] = AirplaneTunes.Cargo,
            ["bamboo"] = AirplaneTunes.Bamboo,
            ["lagoon"] = AirplaneTunes.Lagoon,
            ["floes"] = AirplaneTunes.Floes,
        },
    };

    /// <summary>Returns the prefix of a character's voice clip ids: "MVO" (male), "FVO" (female) or "KidVO" (kid).</summary>
    public static string GetVoicePrefix(Appearance appearance)
    {
        if (appearance.Age.IsChild) return "KidVO";
        return Voice.ForAppearance(appearance).Speaker == "mum" ? "FVO" : "MVO";
    }

    /// <summary>Returns the voice clip ids of the given lines in all three voices: male, female and kid.</summary>
    public static IEnumerable<string> GetIdsInAllVoices(params string[] lines) =>
        from voice in (string[])["MVO", "FVO", "KidVO"] from line in lines select $"{voice}_{line}";
}
