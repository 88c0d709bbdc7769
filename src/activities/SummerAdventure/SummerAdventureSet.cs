using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.SummerAdventure;

namespace Mobbi.SummerAdventure;

/// <summary>Registers the summer adventure play set.</summary>
public static class SummerAdventureSet
{
    public static void Register()
    {
        AdventureSounds.Book.Install();
        PlaySet.Register("SummerAdventure", static () => new SummerAdventureScene(),
            ("Stickers", static () => new StickersScene(), new(Text.AS_header, Goal.iq_play_out_stories)),
            ("Conga", static () => new CongaScene(), new(Text.CV_header, Goal.iq_learn_to_recreate)),
            ("River", static () => new RiverScene(), new(Text.RH_header, Goal.eq_care_nature)),
            ("HideAndSeek", static () => new HideAndSeekScene(), new(Text.WW_header, Goal.iq_observe_imitate)));
    }
}
