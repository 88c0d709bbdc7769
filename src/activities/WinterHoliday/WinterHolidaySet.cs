using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.WinterHoliday;

namespace Mobbi.WinterHoliday;

/// <summary>Registers the winter play set and its three sub-scenes: Santa's grotto, the frozen lake and the snowman.</summary>
public static class WinterHolidaySet
{
    public static void Register()
    {
        WinterSounds.Book.Install();
        PlaySet.Register("WinterHoliday", static () => new WinterHolidayScene(),
            ("Grotto", static () => new GrottoScene(), new(Text.santas_grotto_header, Goal.eq_learn_turns)),
            ("Ice", static () => new IceScene(), new(Text.ice_skating_header, Goal.eq_practice)),
            ("Snowman", static () => new SnowmanScene(), new(Text.build_a_snowman_header, Goal.iq_creative_solutions)));
    }
}
