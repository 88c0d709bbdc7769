using Mobbi.Paths;

namespace Mobbi.AmusementPark;

/// <summary>Roller coaster car, which runs along its track once per ride.</summary>
sealed class RollerCoasterPathFollower : PathFollowerController
{
    /// <summary>Raised when the car reaches the end of its track.</summary>
    public event Action<RollerCoasterPathFollower>? OnComplete;

    protected override void OnCreated() => doFollowPath = false;

    public void SetVisible(bool visible) => Object.IsActive = visible;

    /// <summary>Starts the car's ride along its track.</summary>
    /// <param name="seconds">Duration of the ride, in seconds.</param>
    public void FollowTrack(float seconds) => Over(seconds, SetProgress);

    protected override void OnPathEnd() => OnComplete?.Invoke(this);
}
