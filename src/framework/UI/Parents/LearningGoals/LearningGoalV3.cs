namespace Mobbi.UI;

/// <summary>Learning goals of the newest activities (mini-games). Older activities use <see cref="LearningGoalV2"/>.</summary>
public enum LearningGoalV3
{
    BuildConfidence, BuildRelations, CareForNature, CareForOthers, CoordinateHandEye, CreativeSolutions, DevelopInitiative, Exploration,
    ExpressingYourself, FosterCuriosity, Independence, KeepTrying, LearnCounting, LearnPatience, LearnTakingTurns, LearnToCompare,
    LearnToCompromise, LearnToFocus, LearnToPredict, LearnToRecreate, LogicalThinking, ManageEmotions, MatchAndSort, ObserveAndImitate,
    PlayOutMemories, PlayOutRoutines, PlayOutStories, PlayTogether, Practice, PracticeTeamwork, ProblemSolving, SolveChallenges,
    SpatialAwareness, TrainGrossMotorSkills, UnderstandFeelings,
}
