using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.ConstructionSite;

namespace Mobbi.ConstructionSite;

/// <summary>
/// Registers the construction site play set, which covers a working day from building a house in the morning to the night shift in the
/// yard.
/// </summary>
public static class ConstructionSiteSet
{
    /// <summary>Registers the construction site play set with its sounds and its five sub-scenes.</summary>
    public static void Register()
    {
        SiteSounds.Book.Install();
        PlaySet.Register("ConstructionSite", static () => new ConstructionSiteScene(),
            ("Build", static () => new BuildScene(), new(Text.build_it_header, Goal.iq_spatial_awareness)),
            ("Dig", static () => new DigScene(), new(Text.dig_it_header, Goal.iq_foster_curiosity)),
            ("Lunch", static () => new LunchScene(), new(Text.lunch_break_header, Goal.eq_care_others)),
            ("Wreck", static () => new WreckScene(), new(Text.keep_on_wrecking_header, Goal.iq_learn_predict)),
            ("Maze", static () => new MazeYardScene(), new(Text.maze_header, Goal.iq_logical_thinking)));
    }
}
