using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.FoodFun;

namespace Mobbi.FoodFun;

/// <summary>Registers the food play set, with five sub-scenes about making, delivering and eating food.</summary>
public static class FoodFunSet
{
    public static void Register()
    {
        FoodSounds.Book.Install();
        PlaySet.Register("FoodFun", static () => new FoodFunScene(),
            ("Park", static () => new ParkScene(), new(Text.pizza_in_the_park_header, Goal.eq_play_together)),
            ("Delivery", static () => new DeliveryScene(), new(Text.cake_away_header, Goal.eq_learn_to_focus)),
            ("Toppings", static () => new ToppingsScene(), new(Text.pizza_puzzles_header, Goal.iq_spatial_awareness)),
            ("Cafe", static () => new CafeScene(), new(Text.courtyard_cafe_header, Goal.eq_practice_teamwork)),
            ("Baking", static () => new BakingScene(), new(Text.time_to_bake_header, Goal.iq_play_out_routines)));
    }
}
