using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.RescueAdventure;

namespace Mobbi.RescueAdventure;

/// <summary>Registers the emergency services play set, with the fire brigade, the police and a cat rescue.</summary>
public static class RescueAdventureSet
{
    public static void Register()
    {
        RescueSounds.Book.Install();
        PlaySet.Register("RescueAdventure", () => new RescueAdventureScene(),
            ("FireTruck", () => new FireTruckScene(), new(Text.fire_truck_header, Goal.eq_care_others)),
            ("Fire", () => new FireScene(), new(Text.fire_truck_header, Goal.eq_care_others)),
            ("Crossing", () => new CrossingScene(), new(Text.stop_go_header, Goal.eq_learn_to_focus)),
            ("CatRescue", () => new CatRescueScene(), new(Text.cat_rescue_header, Goal.iq_problem_solving)),
            ("Robber", () => new RobberScene(), new(Text.catch_the_robber_header, Goal.iq_coordinate_hand_eye)));
    }
}
