using Mobbi.Paths;

namespace Mobbi.RescueAdventure;

/// <summary>Leads somebody along his path, once.</summary>
public sealed class CorvanePathFollower : PathFollowerController
{
    public bool HasArrived { get; private set; }

    public void StartFollowing(float seconds)
    {
        duration = seconds;
        progress = 0;
        HasArrived = false;
        doFollowPath = true;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        doFollowPath = false;
    }

    protected override void OnPathEnd()
    {
        doFollowPath = false;
        HasArrived = true;
    }
}
