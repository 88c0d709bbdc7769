namespace Mobbi.FireRescue;

/// <summary>A mission site, which is complete when all of its targets are. The figures at the site belong to the first target.</summary>
public class HelicopterMission : Component
{
    public List<HelicopterMissionTarget> missionTargets = [];

    /// <summary>Points that attract water which is aimed near them.</summary>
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
