namespace Mobbi.UI;

/// <summary>What the first activities train.</summary>
public enum LearningGoal
{
    ArtAndMusic, Collaboration, Communication, Confidence, Creativity, Curiosity, EmotionalSkills, EmpathyAndKindness, FineMotorSkills,
    FocusAndAttention, HealthAndSafety, ImaginationAndCreativity, Imagination, NumbersAndCounting, Persistence, ProblemSolving, Resilience,
    SelfExpression, ShapesAndColors, SocialSkills, WorkingMemory,
}
