using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.OnTheRoad;

namespace Mobbi.OnTheRoad;

/// <summary>Registers the road trip play set: a drive, a bridge to build, maps to decorate, and a night at a camp.</summary>
public static class OnTheRoadSet
{
    /// <summary>Name of the play set's root scene, which the menu opens.</summary>
    public const string SceneName = "OnTheRoad";

    /// <summary>3D model of the car that represents the play set in the menu.</summary>
    public static Toy Car => RoadCars.WithPassengers;

    /// <summary>Registers the scenes and sounds of the road trip play set.</summary>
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
