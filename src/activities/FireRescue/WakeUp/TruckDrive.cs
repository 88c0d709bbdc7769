using Mobbi.Paths;
using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>Drives the fire truck along a path, with engine sound.</summary>
sealed class TruckDrive(WakeUpFireTruck truck)
{
    const float DriveSeconds = 3;

    FiretruckPathFollower? currentPathFollow;

    public bool IsDriving => currentPathFollow is not null;

    /// <summary>Starts driving along a path.</summary>
    /// <param name="isReversing">Whether the fire truck drives in reverse.</param>
    public void Start(WayPath path, bool isReversing, Action onComplete)
    {
        Stop();
        Firehouse.PlayAudio(AudioId.StartFiretruckLoopEngine);
        truck.SetRunning(true);
        currentPathFollow = truck.Add<FiretruckPathFollower>(follower =>
        {
            follower.path = path;
            follower.pathFollower = truck.Transform;
            follower.duration = DriveSeconds;
            follower.rotateToPath = true;
            follower.isReversing = isReversing;
            follower.onComplete = onComplete;
        });
    }

    /// <summary>Pauses or resumes the drive.</summary>
    public void Pause(bool isPaused) => currentPathFollow?.DoFollowPath = !isPaused;

    public void Stop()
    {
        if (currentPathFollow is null) return;
        currentPathFollow.IsEnabled = false;
        currentPathFollow.Remove();
        currentPathFollow = null;
        Firehouse.PlayAudio(AudioId.StopFiretruckLoopEngine);
    }

    /// <summary>Moves the fire truck along a path once.</summary>
    sealed class FiretruckPathFollower : PathFollowerController
    {
        public Action onComplete = null!;
        public bool isReversing;

        public bool DoFollowPath
        {
            set => doFollowPath = value;
        }

        protected override void SetRotation(Vector3 rot)
        {
            var position = path.GetPoint(progress);
            pathFollower.Rotation = Angle.LookRotation(isReversing ? position - rot : rot - position);
        }

        protected override void OnPathEnd() => onComplete();
    }
}
