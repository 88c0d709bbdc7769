using Mobbi;
using Mobbi.UI;

namespace Toybox.Game;

/// <summary>Panel that describes an activity to parents, with the learning goals of each of its scenes.</summary>
sealed class ActivityDescription(IAPProductData entry) : IPrefab
{
    public string Name => $"{entry.iapProductId}";

    public void Build(SceneObject sceneObject)
    {
        sceneObject.Add<RightToLeftLayout>();
        var (_, list, _) = sceneObject.Add<UiRect>().FillParent().AddPage("Page");
        list.AddCard("About").AddLine("Text", size: 29, $"{entry.iapProductId}/activity_description");
        var lessons = Lessons.GetLessons(entry.iapProductId);
        if (lessons.Count == 0) return;
        list.AddLine("Heading", size: 30, term: "ParentCenter/learning_goal_label", isBold: true);
        foreach (var (place, goal) in lessons)
        {
            var card = list.AddCard(place, right: 96);
            card.AddLine("Place", size: 28, place, isBold: true);
            card.AddLine("Goal", size: 25, goal);
            var sign = card.AddChild("Sign", new(60), new(-22, 0), new(1, .5f));
            sign.IgnoresLayout = true;
            GoalIcons.Show(sign, goal);
        }
    }
}
