using Mobbi.UI;
using Mobbi;

namespace Toybox.Game;

/// <summary>Prefab of a learning goal icon with its name below.</summary>
sealed class LearningGoalPrefab(string term) : IPrefab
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
