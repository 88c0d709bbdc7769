namespace Mobbi.CreativeBuilding.Tests;

/// <summary>
/// Scene navigator for tests of the puzzle book and the free building scene, which are connected by a door in each scene.
/// </summary>
sealed class BuildingDoorNavigator(string place) : SceneNavigator(place)
{
    // Object name of the door between the scenes. The name "Door" belongs to a brick.
    const string Door = "Doorway";

    const float TimeoutSeconds = 5;

    public override bool IsInScene => CurrentSceneName == SceneName;

    public override string CurrentSceneName => Scenes.ShownIsolatedScene!.Name;

    static bool IsAtRest => Scenes.ShownIsolatedScene!.SlideOffset == 0;

    public override bool Owns(SceneObject sceneObject) => sceneObject.Scene.Name == SceneName;

    public override bool IsExit(SceneObject sceneObject) => sceneObject.Name is "Home" or Door;

    public override void Arrive()
    {
        TrialRun.Step();
        ReachNeighbour();
        if (!IsInScene && TryLeave()) ReachNeighbour();
    }

    public override bool TryLeave()
    {
        string from = CurrentSceneName;
        if (!TrialRun.TryTap(Door)) return false;
        TrialRun.WaitUntil("the door is open", () => CurrentSceneName != from, TimeoutSeconds);
        return true;
    }

    public override void ReachNeighbour() => TrialRun.WaitUntil("the camera has come to rest", () => IsAtRest, TimeoutSeconds);

    public override void GoToDistantScene() { }

    // Uncovers a small brick that is hidden behind a large one, by taking the last model apart.
    public override bool TryMoveIntoView(SceneObject hidden)
    {
        if (hidden.Get<FreeBuildKiroBrick>() is not { IsLocked: true }) return false;
        if (Scenes.FindAll<RedoPuzzle>() is not [var redo] || ReferencePanel.Instance is not { } panel) return false;
        if (!IsShowingPuzzle(panel, redo)) return false;
        return TrialRun.TryTap(panel);
    }

    // Whether the reference panel shows the last model, which the player can rebuild.
    static bool IsShowingPuzzle(ReferencePanel panel, RedoPuzzle redo) => panel.referenceImage.Texture == redo.redoImage;
}
