using System.Text;
using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>
/// Prefabs of the dialog with the learning goals of an activity. Parents see it when the activity is opened for the first time.
/// </summary>
static class GoalPrefabs
{
    const float CloseSize = 190;

    /// <summary>
    /// Vertical position of the learning goals in the dialog, in canvas units. High enough that the pulsing close button does not cover any
    /// text.
    /// </summary>
    const float GoalsY = 16;

    // Names of the localisation terms for learning goals whose own name differs from the term. Several goals share a term.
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

    public static void Register()
    {
        AddGoals<LearningGoal>(LearningGoalView.MapPath);
        AddGoals<LearningGoalV2>(LearningGoalViewV2.MapPath);
        AddGoals<LearningGoalV3>(LearningGoalViewV3.MapPath);
        AddView<LearningGoalView>("", static (view, face) => view.iconLayout = AddRow(face, 0, width: 860));
        AddView<LearningGoalViewV2>("V2", static (view, face) =>
        {
            view.bottomBackground = AddBand(face);
            view.iconLayout = AddRow(face, 0, width: 860);
            AddPlayIdeasLabel(view.bottomBackground).Object.Add<LocalisedLabel>(label => label.term = "UI/learning-screen_PC-reference");
        });
        AddView<LearningGoalViewV3>("V3", static (view, face) =>
        {
            view.bottomBackground = AddBand(face);
            view.leftLabelParent = AddRow(face, -210, width: 400);
            view.rightLabelParent = AddRow(face, 210, width: 400);
            view.playIdeasText = AddPlayIdeasLabel(view.bottomBackground);
        });
    }

    internal static string GetTerm(string goal)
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

    static void AddGoals<T>(Func<T, string> getPath) where T : struct, Enum
    {
        foreach (var goal in Enum.GetValues<T>()) Assets.Register<IPrefab>(getPath(goal), () => new Goal(GetTerm($"{goal}")));
    }

    static void AddView<T>(string version, Action<T, UiRect> addContent) where T : LearningGoalViewBase, new()
    {
        string name = "LearningGoalsDialogView" + version;
        Assets.Register<IPrefab>("UI/Dialogs/" + name,
            () => new DialogPrefab(name, (sceneObject, face) => sceneObject.Add<T>(view => BuildView(view, face, addContent)))
            {
                Size = new(920, 540), Badge = "i",
            });
    }

    static void BuildView<T>(T view, UiRect face, Action<T, UiRect> addContent) where T : LearningGoalViewBase
    {
        view.Object.Add<RightToLeftLayout>();
        var heading = face.AddLabel("Heading", "", fontSize: 38, new(800, 60), new(0, -62), new(.5f, 1));
        heading.ShrinksToFit = true;
        heading.IsBold = true;
        heading.Object.Add<LocalisedLabel>(label => label.term = "ParentCenter/learning_goal_label");
        addContent(view, face);
        // Children also see this dialog and cannot read it, so the close button must attract attention.
        var close = face.AddChild("Way on", new(CloseSize), new(16, -26), new(1, 0))
            .AddRoundButton("Close", Icons.Play, Palette.Leaf, CloseSize);
        close.Object.Add<AttentionPulse>();
        close.Clicked += view.CloseDialog;
    }

    static UiImage AddBand(UiRect face)
    {
        var band = face.AddChild("Band");
        band.AnchorMin = Vector2.Zero;
        band.AnchorMax = new(1, 0);
        band.Pivot = new(.5f, 0);
        band.OffsetMin = new(22, 22);
        band.OffsetMax = new(-22, 134);
        return band.Add<UiImage>(image => image.StyleAsCard(RgbaColour.White));
    }

    static UiLabel AddPlayIdeasLabel(UiImage band) => band.Rect.AddChild("Words").FillParent(new(30, 10, 190, 8)).Add<UiLabel>(label =>
    {
        label.FontSize = 28;
        label.ShrinksToFit = true;
        label.Align = Align.Left;
    });

    static Transform AddRow(UiRect face, float x, float width)
    {
        var row = face.AddChild("Goals", new(width, 220), new(x, GoalsY));
        row.Add<UiRow>(layout =>
        {
            layout.Spacing = 20;
            layout.Align = Align.Centre;
        });
        return row.Transform;
    }

    /// <summary>Prefab of a learning goal's icon, with its name below.</summary>
    sealed class Goal(string term) : IPrefab
    {
        public string Name => term;

        public void Build(SceneObject sceneObject)
        {
            var rect = sceneObject.Add<UiRect>();
            rect.Size = new(200, 210);
            GoalIcons.Show(rect.AddChild("Sign", new(116), Vector2.Zero, new(.5f, 1)), term);
            var words = rect.AddLabel("Words", "", fontSize: 27, new(200, 84), Vector2.Zero, new(.5f, 0));
            words.ShrinksToFit = true;
            words.LineHeight = 1.1f;
            words.Object.Add<LocalisedLabel>(label => label.term = term);
        }
    }
}
