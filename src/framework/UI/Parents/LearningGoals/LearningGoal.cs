namespace Mobbi.UI;

/// <summary>
/// Learning goals of the oldest activities (mini-games). Newer ones use <see cref="LearningGoalV2"/> or <see cref="LearningGoalV3"/>.
/// </summary>
public enum LearningGoal
{
    ArtAndMusic, Collaboration, Communication, Confidence, Creativity, Curiosity, EmotionalSkills, EmpathyAndKindness, FineMotorSkills,
    FocusAndAttention, HealthAndSafety, ImaginationAndCreativity, Imagination, NumbersAndCounting, Persistence, ProblemSolving, Resilience,
    SelfExpression, ShapesAndColors, SocialSkills, WorkingMemory,
}
