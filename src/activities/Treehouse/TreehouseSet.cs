using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.Treehouse;

namespace Mobbi.Treehouse;

/// <summary>Registers the treehouse play set and its four sub-scenes: dream, campsite, hide-and-seek and skate park.</summary>
public static class TreehouseSet
{
    /// <summary>Name of the play set's root scene, which the menu opens.</summary>
    public const string SceneName = "Treehouse";

    public static void Register()
    {
        TreeSounds.Book.Install();
        PlaySet.Register(SceneName, () => new TreehouseScene(),
            ("Skate", () => new SkateScene(), new(Text.TS_header, Goal.iq_match_sort)),
            ("Peek", () => new PeekScene(), new(Text.PB_header, Goal.eq_learn_to_focus)),
            ("Eat", () => new EatScene(), new(Text.ET_header, Goal.eq_play_together)),
            ("Dream", () => new DreamScene(), new(Text.DT_header, Goal.iq_creative_solutions)));
    }
}
