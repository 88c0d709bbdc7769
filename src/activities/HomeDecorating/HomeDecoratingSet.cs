using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.HomeDecorating;

namespace Mobbi.HomeDecorating;

/// <summary>The play set of a home that children make their own.</summary>
public static class HomeDecoratingSet
{
    public static void Register()
    {
        DecorSounds.Book.Install();
        PlaySet.Register("HomeDecorating", static () => new HomeDecoratingScene(),
            ("Kitchen", static () => new KitchenScene(), new(Text.KC_header, Goal.iq_play_out_routines)),
            ("Bedroom", static () => new BedroomScene(), new(Text.BD_header, Goal.iq_creative_solutions)),
            ("Photos", static () => new PhotosScene(), new(Text.PW_header, Goal.eq_expressing_yourself)));
    }
}
