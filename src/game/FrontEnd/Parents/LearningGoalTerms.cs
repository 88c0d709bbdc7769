using System.Text;
using Mobbi;

namespace Toybox.Game;

/// <summary>Maps learning goals to localisation keys. Several goals can share a key.</summary>
static class LearningGoalTerms
{
    // Localisation terms by learning goal, for all goals whose names differ from their terms.
    static readonly Dictionary<string, string> termsByGoal = new()
    {
        ["ArtAndMusic"] = "expressing_yourself",
        ["CareForNature"] = "care_nature",
        ["CareForOthers"] = "care_others",
        ["Collaboration"] = "practice_teamwork",
        ["Communication"] = "expressing_yourself",
        ["Confidence"] = "build_confidence",
        ["Creativity"] = "creative_solutions",
        ["Curiosity"] = "foster_curiosity",
        ["EmotionalSkills"] = "understand_feelings",
        ["EmpathyAndKindness"] = "care_others",
        ["FineMotorSkills"] = "coordinate_hand_eye",
        ["FocusAndAttention"] = "learn_to_focus",
        ["HealthAndSafety"] = "play_out_routines",
        ["Imagination"] = "play_out_stories",
        ["ImaginationAndCreativity"] = "creative_solutions",
        ["LearnSpatialAwareness"] = "spatial_awareness",
        ["LearnTakingTurns"] = "learn_turns",
        ["LearnToCompare"] = "learn_compare",
        ["LearnToCompromise"] = "learn_compromise",
        ["LearnToPredict"] = "learn_predict",
        ["MatchAndSort"] = "match_sort",
        ["NumbersAndCounting"] = "learn_counting",
        ["ObserveAndImitate"] = "observe_imitate",
        ["Persistence"] = "keep_trying",
        ["Resilience"] = "keep_trying",
        ["SelfExpression"] = "expressing_yourself",
        ["ShapesAndColors"] = "match_sort",
        ["SocialSkills"] = "build_relations",
        ["TrainGrossMotorSkills"] = "train_motor_skills",
        ["WorkingMemory"] = "learn_to_focus",
    };

    /// <summary>Returns the localisation key of a learning goal, such as "LearningLabels/eq_keep_trying".</summary>
    /// <param name="goal">Name of the goal, such as "CareForNature".</param>
    public static string GetTerm(string goal)
    {
        string name = termsByGoal.GetValueOrDefault(goal) ?? ToSnakeCase(goal);
        return Terms.OnScreen.First(term => term == "LearningLabels/eq_" + name || term == "LearningLabels/iq_" + name);
    }

    static string ToSnakeCase(string name)
    {
        var words = new StringBuilder();
        foreach (char letter in name)
        {
            if (char.IsUpper(letter) && words.Length > 0) words.Append('_');
            words.Append(char.ToLowerInvariant(letter));
        }
        return words.ToString();
    }
}
