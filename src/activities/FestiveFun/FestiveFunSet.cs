using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.FestiveFun;

namespace Mobbi.FestiveFun;

/// <summary>
/// Registers the winter holiday play set, with sub-scenes for building with presents, decorating cookies and singing a carol.
/// </summary>
public static class FestiveFunSet
{
    public static void Register()
    {
        FestiveSounds.Book.Install();
        PlaySet.Register("FestiveFun", static () => new FestiveFunScene(),
            ("Room", static () => new RoomScene(), new(Text.DH_header, Goal.iq_creative_solutions)),
            ("Cookies", static () => new CookiesScene(), new(Text.CC_header, Goal.eq_expressing_yourself)),
            ("Carol", static () => new CarolScene(), new(Text.SS_header, Goal.eq_play_together)));
    }
}
