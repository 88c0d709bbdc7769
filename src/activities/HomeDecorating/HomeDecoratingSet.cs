using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.HomeDecorating;

namespace Mobbi.HomeDecorating;

/// <summary>Registers the home decorating play set, in which the player builds in the kitchen, paints a wall and hangs up photos.</summary>
public static class HomeDecoratingSet
{
    /// <summary>Prefab of a small painted wall, for the play set's menu picture.</summary>
    public static IPrefab PaintedWall => ColourWall.Preview;

    public static void Register()
    {
        DecorSounds.Book.Install();
        PlaySet.Register("HomeDecorating", static () => new HomeDecoratingScene(),
            ("Kitchen", static () => new KitchenScene(), new(Text.KC_header, Goal.iq_play_out_routines)),
            ("Bedroom", static () => new BedroomScene(), new(Text.BD_header, Goal.iq_creative_solutions)),
            ("Photos", static () => new PhotosScene(), new(Text.PW_header, Goal.eq_expressing_yourself)));
    }
}
