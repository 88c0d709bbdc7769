using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.PlayHouse;

namespace Mobbi.PlayHouse;

/// <summary>The play set of a family's day, from breakfast to bedtime.</summary>
public static class PlayHouseSet
{
    /// <summary>The menu opens it by this name.</summary>
    public const string SceneName = "PlayHouse";

    /// <summary>The two halves of the kitchen, which parents know as two places.⧉2</summary>
    internal static readonly Lesson Kitchen = new(Text.kitchen_header, Goal.iq_play_out_stories);
    internal static readonly Lesson Dining = new(Text.dining_room_header, Goal.eq_play_together);

    public static void Register()
    {
        HouseSounds.Book.Install();
        PlaySet.Register(SceneName, static () => new PlayHouseScene(),
            ("Kitchen", static () => new KitchenScene(), Kitchen),
            ("Playroom", static () => new PlayroomScene(), new(Text.playroom_header, Goal.eq_expressing_yourself)),
            ("Bathroom", static () => new BathroomScene(), new(Text.Bathroom_header, Goal.iq_play_out_routines)),
            ("Bedroom", static () => new BedroomScene(), new(Text.Bedroom_header, Goal.iq_play_out_routines)));
        Lessons.Add(SceneName, Dining);
    }
}
