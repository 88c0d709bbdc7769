using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.BeeKeeping;

namespace Mobbi.BeeKeeping;

/// <summary>
/// Registers the beekeeping play set, in which bees collect pollen, a truck picks up honey jars, and the player plays a pairs game in the
/// hive.
/// </summary>
public static class BeeKeepingSet
{
    /// <summary>Name of the play set's main scene, which the main menu loads.</summary>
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
