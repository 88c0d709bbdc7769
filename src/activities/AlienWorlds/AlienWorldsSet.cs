using Mobbi.SpaceShuttle;
using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.AlienWorlds;

namespace Mobbi.AlienWorlds;

/// <summary>Registers the alien worlds play set, with a rocket, four kinds of gravity, aliens in craters, and constellations.</summary>
public static class AlienWorldsSet
{
    /// <summary>Registers the scenes and sounds of the alien worlds play set.</summary>
    public static void Register()
    {
        AlienSounds.Book.Install();
        PlaySet.Register("AlienWorlds", static () => new AlienWorldsScene(),
            ("Rocket", static () => new RocketScene(), new(Text.RCKT_header, Goal.iq_creative_solutions)),
            ("Gravity", static () => new GravityScene(), new(Text.ZGRV_header, Goal.iq_foster_curiosity)),
            ("Aliens", static () => new AliensScene(), new(Text.WHAC_header, Goal.iq_coordinate_hand_eye)),
            ("Stars", static () => new StarsScene(), new(Text.CNST_header, Goal.iq_learn_to_recreate)));
    }
}
