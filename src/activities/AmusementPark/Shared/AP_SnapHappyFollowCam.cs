namespace Mobbi.AmusementPark;

/// <summary>A lens that goes along with somebody.</summary>
sealed class AP_SnapHappyFollowCam : Component
{
    public Transform target = null!;

    Vector3 targetOffset;

    protected override void OnStarted() => targetOffset = Transform.Position - target.Position;

    protected override void OnLateUpdate()
    {
        if (target.IsAlive()) Transform.Position = target.Position + targetOffset;
    }
}
