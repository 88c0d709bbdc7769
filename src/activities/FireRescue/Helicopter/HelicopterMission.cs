namespace Mobbi.FireRescue;

/// <summary>
/// Site of a helicopter mission with one or more targets that need water. The mission is complete when all its targets are. The figures at
/// the site belong to the first target.
/// </summary>
public class HelicopterMission : Component
{
    public List<HelicopterMissionTarget> missionTargets = [];

    /// <summary>Points at the mission site that the water hose snaps to when the player aims near them.</summary>
    public List<Transform> waterTargets = [];

    public bool IsComplete { get; private set; }

    public void SetIsComplete(bool isComplete) => IsComplete = isComplete;

    public void TottlesWave()
    {
        if (missionTargets is [var first, ..]) first.TottlesWave();
    }

    public void TottlesLaugh()
    {
        if (missionTargets is [var first, ..]) first.TottlesLaugh();
    }

    protected override void OnLateUpdate()
    {
        IsComplete = missionTargets.TrueForAll(static target => target.IsProgressComplete);
    }
}
