namespace Mobbi;

/// <summary>
/// A chain of neck bones that turns toward a place: the head all the way, within limits, and each bone further down half as much as the one
/// above it. Every bone gets there softly.
/// </summary>
/// <param name="body">Whose fast turns the neck follows without any softness.</param>
/// <param name="bones">From the head, which faces its z axis, down to the base of the neck.</param>
public sealed class Neck(Transform body, IReadOnlyList<Transform> bones)
{
    // Degrees that a head tips up or down at most.
    const float MaxTilt = 50;

    // With a body that turns more degrees in a frame, the neck goes along stiffly.
    const float FastTurnAngle = 10;

    // Seconds in which the neck loses its softness.
    const float StiffenTime = .2f;

    readonly Quaternion[] restRotations = [.. bones.Select(static bone => bone.LocalRotation)];
    readonly Quaternion[] current = [.. bones.Select(static bone => bone.Rotation)];
    readonly Quaternion[] target = new Quaternion[bones.Count];
    readonly Quaternion[] shownRotations = new Quaternion[bones.Count];

    readonly float[] velocities = new float[bones.Count];
    float yaw = body.Angles.Y;
    float smoothTime;
    float smoothTimeVelocity;

    /// <summary>Puts the bones back to how they were made, for necks that no animation moves.</summary>
    public void Rest()
    {
        for (int i = 0; i < restRotations.Length; i++) bones[i].LocalRotation = restRotations[i];
    }

    /// <summary>
    /// The same for those bones only that nobody has moved since they were turned here: the others go on from their animation.
    /// </summary>
    public void ResetIdleBones()
    {
        for (int i = 0; i < restRotations.Length; i++)
            if (bones[i].LocalRotation == shownRotations[i]) bones[i].LocalRotation = restRotations[i];
    }

    /// <summary>Back to how it was made, at once and without any swing left.</summary>
    /// <returns>False if a bone is missing: those behind it stay as they are.</returns>
    public bool Reset()
    {
        for (int i = 0; i < restRotations.Length; i++)
        {
            if (!bones[i].IsAlive) return false;
            bones[i].LocalRotation = restRotations[i];
            current[i] = target[i] = bones[i].Rotation;
            velocities[i] = 0;
        }
        return true;
    }

    /// <summary>What is behind the face is looked at sideways, not over the shoulder.</summary>
    public Vector3 ClampToFront(Vector3 position)
    {
        var eyes = bones[0].Position;
        var ahead = bones[0].Forward;
        float depth = Vector3.Dot(ahead, position - eyes);
        return depth < 0 ? position - ahead * depth : position;
    }

    /// <summary>Once a frame, after animation.</summary>
    /// <param name="position">Where to look; none lets the neck go back to its pose.</param>
    /// <param name="maxAngle">Degrees to each side.</param>
    /// <param name="seconds">How softly.</param>
    /// <param name="isSudden">Changes the softness at once, also to less.</param>
    /// <returns>How many degrees the bone that had the longest way was away from its aim.</returns>
    public float Follow(Vector3? position, float maxAngle, float seconds, bool isSudden = false)
    {
        for (int i = 0; i < target.Length; i++) target[i] = bones[i].Rotation;
        if (position is { } point)
        {
            var look = RotationToward(point, maxAngle);
            float progress = 1;
            for (int i = 0; i < target.Length; i++, progress /= 2) target[i] = Blend.Lerp(target[i], look, progress);
        }
        float angle = MathF.Abs(Angle.Difference(yaw, yaw = body.Angles.Y));
        float wanted = position is null || angle > FastTurnAngle ? 0 : seconds;
        if (wanted > smoothTime || isSudden)
        {
            smoothTime = wanted;
            smoothTimeVelocity = 0;
        }
        else smoothTime = Smooth.Damp(smoothTime, wanted, ref smoothTimeVelocity, StiffenTime);
        return Turn();
    }

    /// <summary>How the head is turned when it looks at a place.</summary>
    public Quaternion RotationToward(Vector3 position, float maxAngle)
    {
        var root = bones[^1];
        Vector3 offset = position - root.Position;
        Vector3 flat = offset with { Y = 0 };
        Vector3 ahead = root.Forward with { Y = 0 };
        float sideOffset = Angle.Between(ahead, flat);
        float tilt = MathF.Min(Angle.Between(flat, offset), MaxTilt);
        if (Vector3.Cross(ahead, flat).Y < 0) sideOffset = -sideOffset;
        var rotation = root.Rotation * Angle.Euler(0, Math.Clamp(sideOffset, -maxAngle, maxAngle), 0);
        var axis = Vector3.Cross(flat, offset).Normalized();
        return axis == Vector3.Zero ? rotation : Quaternion.CreateFromAxisAngle(axis, float.DegreesToRadians(tilt)) * rotation;
    }

    // From the base up: a bone takes those above it along.
    float Turn()
    {
        float longest = 0;
        for (int i = target.Length - 1; i >= 0; i--)
        {
            longest = MathF.Max(longest, Angle.Between(current[i], target[i]));
            bones[i].Rotation = current[i] = GeometryClasses.SmoothDampRotation(current[i], target[i], ref velocities[i], smoothTime);
        }
        for (int i = 0; i < shownRotations.Length; i++) shownRotations[i] = bones[i].LocalRotation;
        return longest;
    }
}
