namespace Toybox.Toys.Motion;

/// <summary>Lets a ponytail, an ear or a tail trail behind by itself when its toy moves, and swing out.</summary>
sealed class SpringBone(Joint joint, Vector3 hangs)
{
    const float Stiffness = 160;
    const float Damping = 9;
    const float MaxAngle = 1;

    Vector3 tip;
    Vector3 speed;
    bool isInitialised;

    /// <summary>Starts anew from rest, for toys that have been out of sight.</summary>
    public void Reset() => isInitialised = false;

    public void Apply(RiggedModelRenderer toy, float seconds)
    {
        if (toy[joint] is not { } part) return;
        var place = part.ToWorld;
        var rest = Vector3.Transform(hangs, place);
        if (!isInitialised || Vector3.DistanceSquared(rest, tip) > 9)
        {
            tip = rest;
            speed = Vector3.Zero;
            isInitialised = true;
        }
        speed += ((rest - tip) * Stiffness - speed * Damping) * seconds;
        tip += speed * seconds;
        if (Vector3.DistanceSquared(rest, tip) < 1e-6f) return;

        Vector3 from = Vector3.Normalize(rest - place.Translation);
        Vector3 to = Vector3.Normalize(tip - place.Translation);
        var axis = Vector3.Cross(from, to);
        if (axis.LengthSquared() < 1e-8f) return;
        float angle = MathF.Min(MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1)), MaxAngle);
        axis = part.Parent!.DirectionFromWorld(Vector3.Normalize(axis));
        part.LocalRotation = Quaternion.Concatenate(part.LocalRotation, Quaternion.CreateFromAxisAngle(axis, angle));
    }
}
