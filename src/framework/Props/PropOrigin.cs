using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>
/// Original position of a prop: an attach point, or a fixed position if there is none. The prop jumps back there when it is dropped
/// elsewhere.
/// </summary>
sealed class PropOrigin(BaseProp prop)
{
    /// <summary>Duration of the prop's jump back, in seconds.</summary>
    const float ReturnTime = .25f;

    /// <summary>Height of the prop's jump back, in units.</summary>
    const float ReturnHeight = 1.5f;

    Vector3 position;
    Vector3 rotation;
    TweenSequence? returnTween;

    /// <summary>Attach point to which the prop returns. If it is null or destroyed, the prop returns to its original position.</summary>
    public AttachPoint? originalPoint { get; set; }

    /// <summary>Sets the original position and rotation of the prop.</summary>
    /// <param name="rotation">Euler angles in degrees.</param>
    public void SetPose(Vector3 position, Vector3 rotation)
    {
        this.position = position;
        this.rotation = rotation;
    }

    /// <summary>Makes the prop jump back to its original position. The player can catch it in mid-air.</summary>
    /// <param name="onReturned">Called when the prop has arrived.</param>
    public void Return(Action onReturned)
    {
        var originTransform = originalPoint.AliveOrNull()?.Transform;
        var targetPosition = originTransform?.Position ?? position;
        var targetRotation = originTransform?.EulerAngles ?? rotation;
        CancelReturn();
        returnTween = Tweening.Sequence(prop.Transform);
        returnTween.Append(prop.Transform.JumpTo(targetPosition, ReturnHeight, ReturnTime))
            .Join(prop.Transform.RotateTo(targetRotation, ReturnTime))
            .While(() => !prop.IsDragging)
            .WhenDone(onReturned);
    }

    public void CancelReturn() => returnTween?.Kill();
}
