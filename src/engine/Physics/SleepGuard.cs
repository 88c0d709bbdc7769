using Jitter2.Dynamics;

namespace Toybox;

/// <summary>
/// Keeps a dynamic body awake while it moves. The physics engine may put a newly released body to sleep together with its neighbours, and
/// it would hang in mid-air.
/// </summary>
struct SleepGuard
{
    // Maximum speed at which a body may fall asleep, in units per second.
    const float MaxSleepSpeed = .5f;

    // Number of physics steps for which a body stays awake after its release, so that it can gain speed.
    const int StepsAwakeAfterRelease = 5;

    int awakeStepsLeft;

    /// <summary>Keeps the body awake for the next few physics steps. Called when a kinematic body becomes dynamic.</summary>
    public void OnReleased() => awakeStepsLeft = StepsAwakeAfterRelease;

    /// <summary>Wakes the body if it has fallen asleep too early. Called before each physics step.</summary>
    public void Update(RigidBody body)
    {
        bool isMoving = awakeStepsLeft > 0 || ((Vector3)body.Velocity).LengthSquared() > MaxSleepSpeed * MaxSleepSpeed;
        if (isMoving && !body.IsActive) body.SetActivationState(true);
        if (awakeStepsLeft > 0) awakeStepsLeft--;
    }
}
