using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.SpaceExplorers;

namespace Mobbi.SpaceExplorers;

/// <summary>Registers the SpaceExplorers play set, in which the player flies to another planet.</summary>
public static class SpaceExplorersSet
{
    /// <summary>Name of the play set's root scene, which the menu opens.</summary>
    public const string SceneName = "SpaceExplorers";

    public static void Register()
    {
        SpaceSounds.Book.Install();
        PlaySet.Register(SceneName, static () => new SpaceScene(),
            ("Launch", static () => new LaunchScene(), new(Text.BO_header, Goal.iq_learn_counting)),
            ("Flight", static () => new FlightScene(), null),
            ("Junk", static () => new JunkScene(), new(Text.SJ_header, Goal.eq_care_nature)),
            ("Planet", static () => new PlanetScene(), new(Text.PM_header, Goal.iq_exploration)));
    }
}
