using Mobbi.Paths;

namespace Mobbi.RescueAdventure;

/// <summary>Component that moves the fireman Corvane along his path to the fire engine.</summary>
public sealed class CorvanePathFollower : PathFollowerController
{
    public bool HasArrived { get; private set; }

    /// <summary>Starts to move the fireman along his path, from its beginning.</summary>
    /// <param name="seconds">Duration of the movement along the whole path, in seconds.</param>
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
