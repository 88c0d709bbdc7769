using Mobbi.Paths;

namespace Mobbi.RescueAdventure;

/// <summary>Moves a fireman along his path to the fire engine.</summary>
public sealed class CorvanePathFollower : PathFollowerController
{
    public bool HasArrived { get; private set; }

    /// <summary>Starts at the beginning of the path.</summary>
    /// <param name="seconds">Time for the whole path.</param>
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
