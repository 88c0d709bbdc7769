using Mobbi.Paths;

namespace Mobbi.AmusementPark;

/// <summary>Roller coaster car that drives along its track once each time it is started.</summary>
sealed class RollerCoasterPathFollower : PathFollowerController
{
    /// <summary>Raised when the roller coaster car has reached the end of its track.</summary>
    public event Action<RollerCoasterPathFollower>? OnComplete;

    protected override void OnCreated() => doFollowPath = false;

    public void SetVisible(bool visible) => Object.IsActive = visible;

    /// <summary>Starts a ride of the roller coaster car along its track.</summary>
    /// <param name="seconds">Duration of the ride, in seconds.</param>
    public void FollowTrack(float seconds) => Over(seconds, SetProgress);

    protected override void OnPathEnd() => OnComplete?.Invoke(this);
}
