namespace Mobbi.UI;

/// <summary>Learning goals of newer activities (mini-games). Older activities use <see cref="LearningGoal"/>.</summary>
public enum LearningGoalV2
{
    BuildConfidence, BuildRelations, CareForNature, CareForOthers, CoordinateHandEye, DevelopInitiative, FosterCuriosity, KeepTrying,
    LearnCounting, LearnSpatialAwareness, LearnTakingTurns, LearnToCompare, LearnToCompromise, LearnToFocus, LearnToPredict,
    LearnToRecreate, ManageEmotions, MatchAndSort, ObserveAndImitate, PlayOutMemories, PlayOutRoutines, PlayOutStories, Practice,
    PracticeTeamwork, ProblemSolving, TrainGrossMotorSkills, UnderstandFeelings,
}
