using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.BeeKeeping;

namespace Mobbi.BeeKeeping;

/// <summary>
/// Registers the play set about bees. The bees collect pollen, their honey is loaded onto a truck, and the player finds pairs of cards in
/// the hive.
/// </summary>
public static class BeeKeepingSet
{
    /// <summary>Scene name under which the menu opens the play set.</summary>
    public const string SceneName = "BeeKeeping";

    public static void Register()
    {
        BeeSounds.Book.Install();
        PlaySet.Register(SceneName, () => new BeeKeepingScene(),
            ("Meadow", () => new MeadowScene(), new(Text.BFLY_header, Goal.eq_care_nature)),
            ("HoneyTruck", () => new HoneyTruckScene(), new(Text.HNEY_header, Goal.iq_learn_counting)),
            ("Honeycomb", () => new HoneycombScene(), new(Text.PAIR_header, Goal.iq_match_sort)));
    }
}
