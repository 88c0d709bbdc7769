using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.SchoolDays;

namespace Mobbi.SchoolDays;

/// <summary>Registers the SchoolDays play set, from the bus trip to the break in the yard.</summary>
public static class SchoolDaysSet
{
    /// <summary>Name of the play set's root scene, which the menu opens.</summary>
    public const string SceneName = "SchoolDays";

    public static void Register()
    {
        SchoolSounds.Book.Install();
        PlaySet.Register(SceneName, () => new SchoolDaysScene(),
            ("Bus", () => new BusScene(), new(Text.SBS_header, Goal.iq_play_out_routines)),
            ("Class", () => new ClassScene(), new(Text.CC_header, Goal.iq_learn_counting)),
            ("Art", () => new ArtScene(), new(Text.LA_header, Goal.eq_expressing_yourself)),
            ("Yard", () => new YardScene(), new(Text.TGB_header, Goal.eq_learn_turns)));
    }
}
