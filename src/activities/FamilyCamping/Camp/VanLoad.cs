namespace Mobbi.FamilyCamping;

/// <summary>A thing that rides with the van, and jumps to its place when it is unpacked. Until then touches on it mean the van.</summary>
public abstract class VanLoad : Component, ICampingFunSceneObject
{
    public Vector3 finalPosition;
    public Vector3 finalRotationEuler;
    public float jumpMultiplier = 1;
    public float jumpDuration = 2;
    public KeyCurve jumpCurve = Utils.JumpCurve;

    Vector3 originalLocalPos;
    Vector3 size;

    /// <summary>What it hangs on when nobody holds it.</summary>
    protected Transform? defaultParent;

    /// <summary>In a bow to a pose, which may move meanwhile.</summary>
    public static Wait Fly(Transform target, Func<(Vector3 Position, Quaternion Rotation)> goal, float seconds, KeyCurve curve,
        float height)
    {
        var from = target.Position;
        var turned = target.Rotation;
        return Wait.Over(seconds, progress =>
        {
            var (position, rotation) = goal();
            target.SetPose(Blend.Lerp(from, position, progress).Add(y: curve.Evaluate(progress) * height),
                Blend.Lerp(turned, rotation, progress));
        });
    }

    public void JumpFromVan(Transform newParent)
    {
        // In the middle of a hop, it would be seen elsewhere for a moment.
        Tweening.Kill(Transform);
        Transform.LocalPosition = originalLocalPos;
        defaultParent = newParent;
        LeaveParent();
        Run(Jump());
    }

    public void Signal() => Transform.JumpLocalTo(originalLocalPos, .4f, .6f, count: 4);

    protected abstract void HandleLanded();

    protected Wait FlyToPlace(float seconds, float height) =>
        Fly(Transform, () => (finalPosition, Angle.Euler(finalRotationEuler)), seconds, jumpCurve, height);

    /// <summary>A holder's body squashes and stretches, so it takes its own size again.</summary>
    protected void LeaveParent()
    {
        Transform.Parent = defaultParent;
        Transform.LocalScale = size;
    }

    protected override void OnCreated()
    {
        originalLocalPos = Transform.LocalPosition;
        size = Transform.LocalScale;
        this.Require<Collider>().IsEnabled = false;
    }

    IEnumerator<Wait> Jump()
    {
        yield return FlyToPlace(jumpDuration, jumpMultiplier);
        this.Require<Collider>().IsEnabled = true;
        HandleLanded();
    }
}
