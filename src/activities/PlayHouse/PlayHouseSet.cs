using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.PlayHouse;

namespace Mobbi.PlayHouse;

/// <summary>Registers the play set about a family's day at home, from breakfast to bedtime.</summary>
public static class PlayHouseSet
{
    /// <summary>Name of the play set's root scene, which the menu opens.</summary>
    public const string SceneName = "PlayHouse";

    /// <summary>Lesson of the kitchen area in the parents' report.</summary>
    internal static readonly Lesson Kitchen = new(Text.kitchen_header, Goal.iq_play_out_stories);

    /// <summary>Lesson of the dining area, listed separately from the kitchen in the parents' report.</summary>
    internal static readonly Lesson Dining = new(Text.dining_room_header, Goal.eq_play_together);

    public static void Register()
    {
        HouseSounds.Book.Install();
        PlaySet.Register(SceneName, static () => new PlayHouseScene(),
            ("Kitchen", static () => new KitchenScene(), Kitchen),
            ("Playroom", static () => new PlayroomScene(), new(Text.playroom_header, Goal.eq_expressing_yourself)),
            ("Bathroom", static () => new BathroomScene(), new(Text.Bathroom_header, Goal.iq_play_out_routines)),
            ("Bedroom", static () => new BedroomScene(), new(Text.Bedroom_header, Goal.iq_play_out_routines)));
        Lessons.Register(SceneName, Dining);
    }
}
