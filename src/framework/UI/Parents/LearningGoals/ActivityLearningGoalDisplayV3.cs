namespace Mobbi.UI;

public class ActivityLearningGoalDisplayV3() : ActivityLearningGoalDisplayBase("LearningGoalsDialogViewV3")
{
    public IAPProductData iapProductData = null!;

    /// <summary>Translation key for the activity's play ideas, without the activity's ID.</summary>
    public string playIdeasFieldName = "";

    public LearningGoalV3 learningLabelLeft;
    public LearningGoalV3 learningLabelRight;

    public RgbaColour backgroundColor = new(.094f, .725f, .827f);

    public override void DisplayLearningGoals() =>
        CreateViewOnce<LearningGoalViewV3>()?.SetIcons(iapProductData.iapProductId, learningLabelLeft, learningLabelRight, backgroundColor,
            playIdeasFieldName);
}
