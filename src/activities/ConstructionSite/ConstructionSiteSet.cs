using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.ConstructionSite;

namespace Mobbi.ConstructionSite;

/// <summary>The play set of the building site: a working day from the morning's new house to the night shift in the yard.</summary>
public static class ConstructionSiteSet
{
    public static void Register()
    {
        SiteSounds.Book.Install();
        PlaySet.Register("ConstructionSite", static () => new ConstructionSiteScene(),
            ("Maze", static () => new MazeYardScene(), new(Text.maze_header, Goal.iq_logical_thinking)));
    }
}
