using Mobbi;

namespace Toybox.Toys.Diving;

/// <summary>The few moves that everything in the water is made of.</summary>
public static class Swimming
{
    /// <summary>Turns softly, in about so many seconds.</summary>
    public static void Steer(this Transform body, Quaternion targetRotation, ref float turning, float seconds) =>
        body.Rotation = GeometryClasses.SmoothDampRotation(body.Rotation, targetRotation, ref turning, seconds);

    /// <summary>Turns softly to look along a way; one of no length leaves it as it is.</summary>
    public static void Steer(this Transform body, Vector3 direction, ref float turning, float seconds) =>
        body.Steer(body.Heading(direction), ref turning, seconds);

    public static Quaternion Heading(this Transform body, Vector3 direction) =>
        direction.LengthSquared() < 1e-10f ? body.Rotation : Angle.LookRotation(direction);

    /// <summary>One frame's way forward.</summary>
    public static void MoveForward(this Transform body, float speed) => body.Position += body.Forward * (speed * Time.Delta);

    public static float DistanceTo(this Transform body, Transform other) => Vector3.Distance(body.Position, other.Position);

    /// <summary>1 while it faces right, else -1.</summary>
    public static float Side(this Transform body) => body.Forward.X >= 0 ? 1 : -1;

    /// <summary>Degrees by which a way points down.</summary>
    public static float Pitch(Vector3 direction) => -float.RadiansToDegrees(MathF.Asin(Math.Clamp(direction.Normalized().Y, -1, 1)));

    /// <summary>Seen from the side, facing right for 1 and left for -1.</summary>
    public static Quaternion SideViewRotation(float side, float pitch = 0) => Angle.Euler(pitch, side * 90, 0);

    /// <summary>The nearest of some places, or the farthest. Of equal ones, the first.</summary>
    public static Vector3 PickByDistance(this Transform[] places, Vector3 from, bool nearest)
    {
        var best = places[0].Position;
        foreach (var target in places)
        {
            float further = Vector3.Distance(target.Position, from) - Vector3.Distance(best, from);
            if (nearest ? further < 0 : further > 0) best = target.Position;
        }
        return best;
    }

    public static Vector3 PointOnPlane(this PointerEvent pointer, Plane plane) =>
        GeometryClasses.GetPlaneAndRayIntersectionPoint(plane, Camera.Main!.RayThrough(pointer.Position));

    /// <summary>Rises and sinks around the height at which it begins, with a pause at each end.</summary>
    public static IEnumerator<Wait> Bob(Transform body, float speed, float reach, float pause)
    {
        for (float risen = 0, way = 1; ;)
        {
            float step = speed * Time.Delta * way;
            body.Position += new Vector3(0, step, 0);
            risen += step;
            if (risen * way > reach)
            {
                way = -way;
                yield return Wait.Seconds(pause);
            }
            yield return Wait.Frame;
        }
    }

    /// <summary>Plays a short sound several times in quick succession.</summary>
    public static IEnumerator<Wait> PlayRepeatedly(SoundSource source, SoundClip clip, int times)
    {
        for (int i = 0; i < times; i++)
        {
            source.PlayOneShot(clip);
            yield return Wait.Seconds(.1f);
        }
    }
}
