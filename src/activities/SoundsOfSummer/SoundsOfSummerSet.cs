using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.SoundsOfSummer;

namespace Mobbi.SoundsOfSummer;

/// <summary>Registers the SoundsOfSummer play set, in which the player makes music.</summary>
public static class SoundsOfSummerSet
{
    public static void Register()
    {
        SummerSounds.Book.Install();
        PlaySet.Register("SoundsOfSummer", static () => new SoundsOfSummerScene(),
            ("Beach", static () => new BeachScene(), new(Text.SUMM_header, Goal.eq_expressing_yourself)),
            ("Reef", static () => new ReefScene(), new(Text.UNDE_header, Goal.iq_learn_to_recreate)),
            ("Pool", static () => new PoolScene(), new(Text.SUNS_header, Goal.eq_play_together)));
    }
}
