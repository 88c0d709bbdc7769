using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>
/// Prefabs of dialogs that explain the learning goals of an activity to parents. Each dialog is shown when its activity is opened for the
/// first time.
/// </summary>
static class LearningGoalDialogs
{
    const float DialogWidth = 920;
    const float CloseButtonSize = 190;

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
            Assets.Register<IPrefab>(getPath(goal), () => new GoalPrefab(LearningGoalTerms.GetTerm($"{goal}")));
    }

    static void RegisterDialog<T>(string name, Action<T, UiRect> addGoals) where T : LearningGoalViewBase, new() =>
        Assets.Register<IPrefab>("UI/Dialogs/" + name, () => new DialogPrefab(name, (dialog, panel) => dialog.Add<T>(view =>
        {
            dialog.Add<RightToLeftLayout>();
            panel.AddLabel("Heading", "", fontSize: 38, room: new(800, 60), position: new(0, -62), anchor: new(.5f, 1))
                .AsHeading().Localise("ParentCenter/learning_goal_label");
            addGoals(view, panel);
            AddCloseButton(panel).Clicked += view.CloseDialog;
        }))
        {
            Size = new(DialogWidth, 540), Badge = "i",
        });

    static void AddGoals(LearningGoalView view, UiRect panel) => view.iconLayout = AddGoalRow(panel);

    static void AddGoalsAndPlayIdeas(LearningGoalViewV2 view, UiRect panel)
    {
        view.bottomBackground = AddFooter(panel);
        view.iconLayout = AddGoalRow(panel);
        AddFooterText(view.bottomBackground).Localise("UI/learning-screen_PC-reference");
    }

    static void AddTwoGoalsAndPlayIdeas(LearningGoalViewV3 view, UiRect panel)
    {
        view.bottomBackground = AddFooter(panel);
        view.leftLabelParent = AddGoalRow(panel, x: -210, width: 400);
        view.rightLabelParent = AddGoalRow(panel, x: 210, width: 400);
        view.playIdeasText = AddFooterText(view.bottomBackground);
    }

    static Transform AddGoalRow(UiRect panel, float x = 0, float width = DialogWidth - 60)
    {
        // High enough that the pulsing close button does not cover the text.
        const float Y = 16;
        var row = panel.AddChild("Goals", size: new(width, 220), position: new(x, Y));
        row.Add<UiRow>(layout =>
        {
            layout.Spacing = 20;
            layout.Align = Align.Centre;
        });
        return row.Transform;
    }

    static UiImage AddFooter(UiRect panel)
    {
        const float Margin = 22;
        const float Height = 112;
        var footer = panel.AddChild("Band");
        footer.AnchorMin = Vector2.Zero;
        footer.AnchorMax = new(1, 0);
        footer.Pivot = new(.5f, 0);
        footer.OffsetMin = new(Margin, Margin);
        footer.OffsetMax = new(-Margin, Margin + Height);
        return footer.Add<UiImage>(image => image.StyleAsCard(RgbaColour.White));
    }

    // Adds a text to the footer, to the left of the close button.
    static UiLabel AddFooterText(UiImage footer) =>
        footer.Rect.AddChild("Words").FillParent(new(30, 10, CloseButtonSize, 8)).Add<UiLabel>(label =>
        {
            label.FontSize = 28;
            label.ShrinksToFit = true;
            label.Align = Align.Left;
        });

    // Adds a large, conspicuous close button for children, who also see the dialog but cannot read it.
    static UiButton AddCloseButton(UiRect panel)
    {
        var button = panel.AddChild("Way on", size: new(CloseButtonSize), position: new(16, -26), anchor: new(1, 0))
            .AddRoundButton("Close", Icons.Play, Palette.Leaf, CloseButtonSize);
        button.Object.Add<AttentionPulse>();
        return button;
    }

    /// <summary>Prefab of a learning goal's icon, with its name below.</summary>
    sealed class GoalPrefab(string term) : IPrefab
    {
        public string Name => term;

        public void Build(SceneObject sceneObject)
        {
            var rect = sceneObject.Add<UiRect>();
            rect.Size = new(200, 210);
            GoalIcons.Show(rect.AddChild("Sign", size: new(116), anchor: new(.5f, 1)), term);
            var name = rect.AddLabel("Words", "", fontSize: 27, room: new(200, 84), anchor: new(.5f, 0));
            name.ShrinksToFit = true;
            name.LineHeight = 1.1f;
            name.Localise(term);
        }
    }
}
