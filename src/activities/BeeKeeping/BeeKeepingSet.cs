using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.BeeKeeping;

namespace Mobbi.BeeKeeping;

/// <summary>The play set of the bees: they gather, their honey is loaded, and at home they play pairs.</summary>
public static class BeeKeepingSet
{
    /// <summary>The menu opens it by this name.</summary>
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
