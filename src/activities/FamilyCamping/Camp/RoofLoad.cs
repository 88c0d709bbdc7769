namespace Mobbi.FamilyCamping;

/// <summary>
/// Base class for objects that arrive on the van, and jump to their place at the camp when the player unpacks them. Until then, the van
/// receives their touches.
/// </summary>
public abstract class RoofLoad : Component, ICampingFunSceneObject
{
    /// <summary>Position at which the object lands after its jump from the van.</summary>
    public Vector3 finalPosition;

    /// <summary>Rotation of the object after its jump from the van, as Euler angles in degrees.</summary>
    public Vector3 finalRotationEuler;

    /// <summary>Height of the object's jump from the van, in units.</summary>
    public float jumpMultiplier = 1;

    public float jumpDuration = 2;
    public KeyframeCurve jumpCurve = Utils.JumpCurve;

    Vector3 originalLocalPos;
    Vector3 originalLocalScale;

    /// <summary>Parent of the object while no figure holds it.</summary>
    protected Transform? defaultParent;

    /// <summary>Moves a transform to a pose in an arc.</summary>
    /// <param name="goal">Returns the target pose. Called once per frame, because the target may move.</param>
    /// <param name="curve">Height of the arc over the progress, as a fraction of <paramref name="height"/>.</param>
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

    /// <summary>
    /// Returns the object to its default parent, and restores its scale, which the animated body of a figure may have changed.
    /// </summary>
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
