using Mobbi.Paths;

namespace Mobbi.AmusementPark;

/// <summary>A car that races along its track once, whenever it is sent.</summary>
sealed class RollerCoasterPathFollower : PathFollowerController
{
    public event Action<RollerCoasterPathFollower>? OnComplete;

    public void SetVisible(bool visible) => Object.IsActive = visible;

    public void FollowTrack(float seconds) => Over(seconds, SetProgress);

    protected override void OnPathEnd() => OnComplete?.Invoke(this);

    protected override void OnCreated() => doFollowPath = false;
}
