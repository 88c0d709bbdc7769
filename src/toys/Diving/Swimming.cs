using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>Extension methods for moving and rotating swimming characters and animals.</summary>
public static class Swimming
{
    /// <summary>Smoothly rotates an object towards a target rotation. Call this every frame.</summary>
    /// <param name="turnVelocity">Current rotation speed, kept between calls.</param>
    /// <param name="seconds">Approximate time to reach the target.</param>
    public static void TurnTowards(this Transform body, Quaternion targetRotation, ref float turnVelocity, float seconds) =>
        body.Rotation = GeometryClasses.SmoothDampRotation(body.Rotation, targetRotation, ref turnVelocity, seconds);

    /// <summary>Smoothly rotates an object to face a direction. Call this every frame. A zero vector keeps the current rotation.</summary>
    /// <param name="turnVelocity">Current rotation speed, kept between calls.</param>
    /// <param name="seconds">Approximate time to reach the target.</param>
    public static void TurnTowards(this Transform body, Vector3 direction, ref float turnVelocity, float seconds) =>
        body.TurnTowards(body.GetHeading(direction), ref turnVelocity, seconds);

    /// <summary>Returns the rotation that faces a direction, or the object's current rotation for a zero vector.</summary>
    public static Quaternion GetHeading(this Transform body, Vector3 direction) =>
        direction.LengthSquared() < 1e-10f ? body.Rotation : Angle.LookRotation(direction);

    /// <summary>Moves an object forwards for one frame.</summary>
    /// <param name="speed">Speed, in units per second.</param>
    public static void MoveForward(this Transform body, float speed) => body.Position += body.Forward * (speed * Time.Delta);

    public static float DistanceTo(this Transform body, Transform other) => Vector3.Distance(body.Position, other.Position);

    /// <summary>Returns 1 if an object faces right, or -1 if it faces left.</summary>
    public static float GetFacingSide(this Transform body) => body.Forward.X >= 0 ? 1 : -1;

    /// <summary>Returns the pitch of a direction, in degrees. Positive angles point down.</summary>
    public static float GetPitch(Vector3 direction) => -float.RadiansToDegrees(MathF.Asin(Math.Clamp(direction.Normalized().Y, -1, 1)));

    /// <summary>Returns the rotation of an object in side view.</summary>
    /// <param name="side">1 to face right, -1 to face left.</param>
    /// <param name="pitch">Downward tilt, in degrees.</param>
    public static Quaternion GetSideViewRotation(float side, float pitch = 0) => Angle.Euler(pitch, side * 90, 0);

    /// <summary>Endless coroutine that bobs an object up and down around its initial height.</summary>
    /// <param name="speed">Speed, in units per second.</param>
    /// <param name="reach">Maximum distance from the initial height, in units.</param>
    /// <param name="pause">Pause at the top and bottom, in seconds.</param>
    /// <param name="direction">1 to move up first, -1 to move down first.</param>
    public static IEnumerator<Wait> Bob(Transform body, float speed, float reach, float pause, float direction = 1)
    {
        float offset = 0;
        while (true)
        {
            float step = speed * Time.Delta * direction;
            body.Position += new Vector3(0, step, 0);
            offset += step;
            if (offset * direction > reach)
            {
                direction = -direction;
                yield return Wait.Seconds(pause);
            }
            yield return Wait.NextFrame;
        }
    }
}
