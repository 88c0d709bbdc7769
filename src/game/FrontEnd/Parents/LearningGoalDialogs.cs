using Mobbi.UI;
using Mobbi;

namespace Toybox.Game;

/// <summary>
/// Prefabs of the dialogs that explain an activity's learning goals to parents. Each appears when its activity is first opened.
/// </summary>
static class LearningGoalDialogs
{
    public const float DialogWidth = 920;

    public static void Register()
    {
        RegisterGoals<LearningGoal>(LearningGoalView.MapPath);
        RegisterGoals<LearningGoalV2>(LearningGoalViewV2.MapPath);
        RegisterGoals<LearningGoalV3>(LearningGoalViewV3.MapPath);
        RegisterDialog<LearningGoalView>("LearningGoalsDialogView", AddGoals);
        RegisterDialog<LearningGoalViewV2>("LearningGoalsDialogViewV2", AddGoalsAndPlayIdeas);
        RegisterDialog<LearningGoalViewV3>("LearningGoalsDialogViewV3", AddTwoGoalsAndPlayIdeas);
    }

    static void RegisterGoals<T>(Func<T, string> getPath) where T : struct, Enum
    {
        foreach (var goal in Enum.GetValues<T>())
            Assets.Register<IPrefab>(getPath(goal), () => new LearningGoalPrefab(LearningGoalTerms.GetTerm($"{goal}")));
    }

    static void RegisterDialog<T>(string name, Action<T, UiRect> addGoals) where T : LearningGoalViewBase, new() =>
        Assets.Register<IPrefab>("UI/Dialogs/" + name, () => new DialogPrefab(name, (dialog, panel) => AddView(dialog, panel, addGoals))
        {
            Size = new(DialogWidth, 540), Badge = "i",
        });

    static void AddView<T>(SceneObject dialog, UiRect panel, Action<T, UiRect> addGoals) where T : LearningGoalViewBase, new() =>
        dialog.Add<T>(view =>
        {
            dialog.Add<RightToLeftLayout>();
            panel.AddLabel("Heading", "", fontSize: 38, room: new(800, 60), position: new(0, -62), anchor: new(.5f, 1))
                .AsHeading().Localise("ParentCenter/learning_goal_label");
            addGoals(view, panel);
            LearningGoalParts.AddCloseButton(panel).Clicked += view.CloseDialog;
        });

    static void AddGoals(LearningGoalView view, UiRect panel) => view.iconLayout = LearningGoalParts.AddGoalRow(panel);

    static void AddGoalsAndPlayIdeas(LearningGoalViewV2 view, UiRect panel)
    {
        view.bottomBackground = LearningGoalParts.AddFooter(panel);
        view.iconLayout = LearningGoalParts.AddGoalRow(panel);
        LearningGoalParts.AddFooterText(view.bottomBackground).Localise("UI/learning-screen_PC-reference");
    }

    static void AddTwoGoalsAndPlayIdeas(LearningGoalViewV3 view, UiRect panel)
    {
        view.bottomBackground = LearningGoalParts.AddFooter(panel);
        view.leftLabelParent = LearningGoalParts.AddGoalRow(panel, x: -210, width: 400);
        view.rightLabelParent = LearningGoalParts.AddGoalRow(panel, x: 210, width: 400);
        view.playIdeasText = LearningGoalParts.AddFooterText(view.bottomBackground);
    }
}
