namespace Mobbi.FamilyCamping;

/// <summary>
/// Base class for luggage that arrives on the van, and jumps to its place at the camp when the player unpacks it. Until then, touches go to
/// the van.
/// </summary>
public abstract class RoofLoad : Component, ICampingFunSceneObject
{
    /// <summary>Landing position after the object's jump from the van.</summary>
    public Vector3 finalPosition;

    /// <summary>Rotation after the object's jump from the van, as Euler angles in degrees.</summary>
    public Vector3 finalRotationEuler;

    /// <summary>Height of the object's jump from the van, in units.</summary>
    public float jumpMultiplier = 1;

    public float jumpDuration = 2;
    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    Vector3 originalLocalPos;
    Vector3 originalLocalScale;

    /// <summary>Parent of the object while no character holds it.</summary>
    protected Transform? defaultParent;

    /// <summary>Animates a transform to a pose along an arc.</summary>
    /// <param name="goal">Returns the target pose. Called every frame, because the target may move.</param>
    /// <param name="curve">Height of the arc over normalised time (0 to 1), as a fraction of <paramref name="height"/>.</param>
    /// <param name="height">Maximum height of the arc, in units.</param>
    /// <param name="seconds">Duration of the flight, in seconds.</param>
    public static Wait AnimateFlight(Transform target, Func<(Vector3 Position, Quaternion Rotation)> goal, float seconds,
        KeyframeCurve curve, float height)
    {
        var startPosition = target.Position;
        var startRotation = target.Rotation;
        return Wait.Over(seconds, progress =>
        {
            var (endPosition, endRotation) = goal();
            var position = Blend.Lerp(startPosition, endPosition, progress).Add(y: curve.Evaluate(progress) * height);
            target.SetPose(position, Blend.Lerp(startRotation, endRotation, progress));
        });
    }

    public void JumpFromVan(Transform newParent)
    {
        // End the hops that Signal started, so that the jump starts from the right position.
        Tweening.Kill(Transform);
        Transform.LocalPosition = originalLocalPos;
        defaultParent = newParent;
        LeaveParent();
        RunCoroutine(Jump());
    }

    public void Signal() => Transform.JumpLocalTo(originalLocalPos, height: .4f, seconds: .6f, count: 4);

    protected abstract void HandleLanded();

    protected Wait FlyToPlace(float seconds, float height) =>
        AnimateFlight(Transform, () => (finalPosition, Angle.Euler(finalRotationEuler)), seconds, jumpCurve, height);

    /// <summary>Returns the object to its default parent, and restores its scale, which an animated character may have changed.</summary>
    protected void LeaveParent()
    {
        Transform.Parent = defaultParent;
        Transform.LocalScale = originalLocalScale;
    }

    protected override void OnCreated()
    {
        originalLocalPos = Transform.LocalPosition;
        originalLocalScale = Transform.LocalScale;
        this.Require<Collider>().IsEnabled = false;
    }

    IEnumerator<Wait> Jump()
    {
        yield return FlyToPlace(jumpDuration, jumpMultiplier);
        this.Require<Collider>().IsEnabled = true;
        HandleLanded();
    }
}
