using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.UnderTheSea;

namespace Mobbi.UnderTheSea;

/// <summary>
/// Underwater play set with four sub-scenes: a flower shop with a pattern game, a garden for building a sea creature, a photo session with
/// whales, and a treasure hunt.
/// </summary>
public static class UnderTheSeaSet
{
    /// <summary>Registers the play set with its sounds and its four sub-scenes.</summary>
    public static void Register()
    {
        SeaSounds.Book.Install();
        PlaySet.Register("UnderTheSea", static () => new UnderTheSeaScene(),
            ("FlowerShop", static () => new FlowerShopScene(), new(Text.bossy_fish_header, Goal.iq_learn_to_recreate)),
            ("Creature", static () => new CreatureScene(), new(Text.build_a_sea_creature_header, Goal.iq_creative_solutions)),
            ("Photos", static () => new PhotosScene(), new(Text.snap_happy_sea_header, Goal.iq_observe_imitate)),
            ("Treasure", static () => new TreasureScene(), new(Text.treasure_hunt_header, Goal.iq_exploration)));
    }
}
