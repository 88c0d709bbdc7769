using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.WorldAnimals;

namespace Mobbi.WorldAnimals;

/// <summary>Registers the world animals play set, with animals from six parts of the world.</summary>
public static class WorldAnimalsSet
{
    /// <summary>Adds the sounds and the sub-scenes of the world animals play set to the app.</summary>
    public static void Register()
    {
        WildSounds.Book.Install();
        PlaySet.Register("WorldAnimals", static () => new WorldAnimalsScene(),
            ("Pagoda", static () => new PagodaScene(), new(Text.matching_pairs_header, Goal.iq_match_sort)),
            ("Fishing", static () => new FishingScene(), new(Text.gone_fishing_header, Goal.eq_learn_patience)),
            ("Woodland", static () => new WoodlandScene(), new(Text.wonderful_woodland_header, Goal.eq_care_nature)),
            ("Penguins", static () => new PenguinsScene(), new(Text.penguin_skittles_header, Goal.iq_coordinate_hand_eye)),
            ("Sandcastle", static () => new SandcastleScene(), new(Text.super_sandcastle_header, Goal.iq_creative_solutions)),
            ("Safari", static () => new SafariScene(), new(Text.snap_happy_safari_header, Goal.iq_observe_imitate)));
    }
}
