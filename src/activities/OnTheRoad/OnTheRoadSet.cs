using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.OnTheRoad;

namespace Mobbi.OnTheRoad;

/// <summary>The play set of a long journey: by car through the land, over a bridge that is still to be built, and a night under the
/// stars.</summary>
public static class OnTheRoadSet
{
    /// <summary>The menu opens it by this name.</summary>
    public const string SceneName = "OnTheRoad";

    /// <summary>Its picture in the menu.</summary>
    public static Toy Car => RoadCars.WithPassengers;

    public static void Register()
    {
        RoadSounds.Book.Install();
        PlaySet.Register(SceneName, () => new OnTheRoadScene(),
            ("Trip", () => new TripScene(), new(Text.RT_header, Goal.iq_play_out_memories)),
            ("Bridge", () => new BridgeScene(), new(Text.BB_header, Goal.iq_problem_solving)),
            ("Map", () => new MapScene(), new(Text.MM_header, Goal.iq_spatial_awareness)),
            ("Camp", () => new CampScene(), new(Text.STN_header, Goal.iq_play_out_routines)));
    }
}
