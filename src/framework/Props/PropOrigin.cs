using Mobbi.AttachPoints;

namespace Mobbi.Props;

/// <summary>
/// Original position of a prop, which it jumps back to when dropped elsewhere. This is an attach point or, if there is none, a fixed
/// position.
/// </summary>
sealed class PropOrigin(BaseProp prop)
{
    /// <summary>Duration of the prop's jump back to its original position, in seconds.</summary>
    const float ReturnTime = .25f;

    /// <summary>Height of the prop's jump back to its original position, in world units.</summary>
    const float ReturnHeight = 1.5f;

    Vector3 position;
    Vector3 rotation;

    /// <summary>Attach point that the prop jumps back to. If null or destroyed, it jumps to its fixed original position.</summary>
    public AttachPoint? originalPoint { get; set; }

    /// <summary>Sets the fixed position and rotation that the prop jumps back to if it has no original attach point.</summary>
    /// <param name="rotation">Euler angles in degrees.</param>
    public void SetPose(Vector3 position, Vector3 rotation)
    {
        this.position = position;
        this.rotation = rotation;
    }

    /// <summary>Makes the prop jump back to its original position. The player can catch it in mid-air.</summary>
    /// <param name="onReturned">Called when the prop has landed. Not called if the player catches it.</param>
    public void Return(Action onReturned)
    {
        var (targetPosition, targetRotation) = originalPoint.AliveOrNull()?.Transform is { } point
            ? (point.Position, point.Rotation) : (position, Angle.Euler(rotation));
        prop.Jump(() => (targetPosition, targetRotation), ReturnHeight, ReturnTime).WhenDone(onReturned);
    }
}
