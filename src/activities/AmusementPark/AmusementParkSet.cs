using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.AmusementPark;

namespace Mobbi.AmusementPark;

/// <summary>Registers the amusement park play set.</summary>
public static class AmusementParkSet
{
    /// <summary>Name of the play set's root scene, which the menu opens.</summary>
    public const string SceneName = "AmusementPark";

    /// <summary>Registers the sounds and sub-scenes of the amusement park.</summary>
    public static void Register()
    {
        ParkSounds.Book.Install();
        PlaySet.Register(SceneName, () => new ParkScene(),
            ("Slide", () => new SlideScene(), new(Text.BYOSlide_header, Goal.iq_solve_challenges)),
            ("Fair", () => new FairScene(), new(Text.FaF_header, Goal.eq_learn_turns)),
            ("Gears", () => new GearsScene(), new(Text.GP_header, Goal.iq_logical_thinking)),
            ("Teacups", () => new TeacupsScene(), new(Text.ST_header, Goal.iq_match_sort)));
    }
}
