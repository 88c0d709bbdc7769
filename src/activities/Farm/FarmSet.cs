using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.Farm;

namespace Mobbi.Farm;

/// <summary>
/// Registers the farm play set. Its five sub-scenes are set at different times of day and form a loop, so that dawn follows night.
/// </summary>
public static class FarmSet
{
    public static void Register()
    {
        FarmSounds.Book.Install();
        PlaySet.Register("Farm", () => new FarmScene(),
            ("Barnyard", () => new BarnyardScene(), new(Text.GM_header, Goal.eq_care_nature)),
            ("Strawberries", () => new StrawberriesScene(), new(Text.SS_header, Goal.eq_learn_patience)),
            ("Bath", () => new BathScene(), new(Text.BT_header, Goal.eq_care_others)),
            ("Pairs", () => new PairsScene(), new(Text.AMG_header, Goal.eq_learn_to_focus)),
            ("Bedtime", () => new BedtimeScene(), new(Text.TfB_header, Goal.iq_play_out_routines)));
    }
}
