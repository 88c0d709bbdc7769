namespace Mobbi.FireRescue;

/// <summary>A site that asks for water. It is complete when all its targets are; the first of them speaks for its people.</summary>
public class HelicopterMission : Component
{
    public List<HelicopterMissionTarget> missionTargets = [];

    /// <summary>Water that is aimed near one of these goes there.</summary>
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
        bool isComplete = true;
        foreach (var target in missionTargets) isComplete &= target.IsProgressComplete;
        IsComplete = isComplete;
    }
}
