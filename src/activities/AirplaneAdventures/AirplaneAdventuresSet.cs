using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.AirplaneAdventures;

namespace Mobbi.AirplaneAdventures;

/// <summary>Registers the AirplaneAdventures play set and its four sub-scenes: airport, luggage, flying and world trip.</summary>
public static class AirplaneAdventuresSet
{
    /// <summary>Name of the play set's root scene, which the menu opens.</summary>
    public const string SceneName = "AirplaneAdventures";

    public static void Register()
    {
        AirplaneSounds.Book.Install();
        PlaySet.Register(SceneName, static () => new AirplaneAdventuresScene(),
            ("Airport", static () => new AirportScene(), new(Text.at_the_airport_header, Goal.iq_play_out_memories)),
            ("Luggage", static () => new LuggageScene(), new(Text.loads_of_luggage_header, Goal.iq_match_sort)),
            ("Flying", static () => new FlyingScene(), new(Text.flying_high_header, Goal.iq_coordinate_hand_eye)),
            ("WorldTrip", static () => new WorldTripScene(), new(Text.where_in_the_world_header, Goal.iq_foster_curiosity)));
    }
}
