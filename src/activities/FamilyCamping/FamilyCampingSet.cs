using Goal = LocalisationConfig.ScriptLocalisation.LocalizationKey.LearningLabels;
using Text = LocalisationConfig.ScriptLocalisation.LocalizationKey.FamilyCamping;

namespace Mobbi.FamilyCamping;

/// <summary>The play set of a family's day out of doors, from the drive at sunrise to a jigsaw by lantern light.</summary>
public static class FamilyCampingSet
{
    /// <summary>The menu opens it by this name.</summary>
    public const string SceneName = "FamilyCamping";

    public static void Register()
    {
        CampingSounds.Book.Install();
        // Parents know paddling and bathing as one.
        Lesson river = new(Text.CA_header, Goal.iq_coordinate_hand_eye);
        PlaySet.Register(SceneName, () => new FamilyCampingScene(),
            ("Ride", () => new RideScene(), null),
            ("Camp", () => new CampScene(), new(Text.CF_header, Goal.iq_play_out_stories)),
            ("Canoes", () => new CanoesScene(), river),
            ("Swim", () => new SwimScene(), river),
            ("Campfire", () => new CampfireScene(), new(Text.AtCF_header, Goal.eq_play_together)),
            ("Jigsaw", () => new JigsawScene(), new(Text.CJP_header, Goal.iq_problem_solving)));
    }
}
