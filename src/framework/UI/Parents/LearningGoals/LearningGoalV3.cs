namespace Mobbi.UI;

/// <summary>What the newest activities train.</summary>
public enum LearningGoalV3
{
    BuildConfidence, BuildRelations, CareForNature, CareForOthers, CoordinateHandEye, CreativeSolutions, DevelopInitiative, Exploration,
    ExpressingYourself, FosterCuriosity, Independence, KeepTrying, LearnCounting, LearnPatience, LearnTakingTurns, LearnToCompare,
    LearnToCompromise, LearnToFocus, LearnToPredict, LearnToRecreate, LogicalThinking, ManageEmotions, MatchAndSort, ObserveAndImitate,
    PlayOutMemories, PlayOutRoutines, PlayOutStories, PlayTogether, Practice, PracticeTeamwork, ProblemSolving, SolveChallenges,
    SpatialAwareness, TrainGrossMotorSkills, UnderstandFeelings,
}
