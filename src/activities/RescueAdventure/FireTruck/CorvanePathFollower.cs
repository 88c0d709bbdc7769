using Mobbi.Paths;

namespace Mobbi.RescueAdventure;

/// <summary>Moves the fireman Corvane along his path to the fire engine.</summary>
public sealed class CorvanePathFollower : PathFollowerController
{
    public bool HasArrived { get; private set; }

    /// <summary>Starts moving the fireman from the beginning of his path.</summary>
    /// <param name="seconds">Time to travel the whole path, in seconds.</param>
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
