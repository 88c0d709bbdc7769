namespace Toybox;

/// <summary>
/// Extension methods that punch or shake an object: it moves briefly and returns to its original place. They only affect rendering, and can
/// overlap other movements.
/// </summary>
public static class TransformEffects
{
    // World offset of Nudge: down, and towards the viewer.
    static readonly Vector3 nudgeOffset = new(0, -.12f, -.04f);

    /// <summary>Pushes the object, which then swings back to its position.</summary>
    /// <param name="offset">Maximum displacement.</param>
    /// <param name="vibrato">Approximate number of swings per second.</param>
    /// <param name="elasticity">Amplitude on the opposite side, from 0 (none) to 1 (as large as on the first side).</param>
    public static Tweener PunchPosition(this Transform target, Vector3 offset, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(VisualEffect.PunchPosition, target, seconds, vibrato, elasticity,
            (transform, deflection) => transform.LocalPosition += offset * deflection);

    /// <summary>
    /// Short movement in response to a touch: down, and towards the viewer so that the object is drawn in front of its surroundings. Can be
    /// combined with punches and shakes.
    /// </summary>
    public static Tweener Nudge(this Transform target)
    {
        const float Seconds = .4f;
        var offset = target.WorldToParent(target.Position + nudgeOffset) - target.LocalPosition;
        return Punch(VisualEffect.Nudge, target, Seconds, vibrato: 1, elasticity: 0,
            (transform, deflection) => transform.LocalPosition += offset * deflection);
    }

    /// <summary>Changes the scale, which then swings back to its original value.</summary>
    /// <inheritdoc cref="PunchPosition"/>
    public static Tweener PunchScale(this Transform target, Vector3 change, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(VisualEffect.PunchScale, target, seconds, vibrato, elasticity,
            (transform, deflection) => transform.LocalScale += change * deflection);

    /// <summary>Tilts the object about its local axes, by angles in degrees. It then swings back to its original rotation.</summary>
    /// <inheritdoc cref="PunchPosition"/>
    public static Tweener PunchRotation(this Transform target, Vector3 angles, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(VisualEffect.PunchRotation, target, seconds, vibrato, elasticity,
            (transform, deflection) => transform.LocalRotation = RotatedBy(transform, angles * deflection));

    /// <summary>Tilts the object about an axis in world space. It then swings back to its original rotation.</summary>
    /// <inheritdoc cref="PunchPosition"/>
    public static Tweener PunchAroundAxis(this Transform target, Vector3 axis, float degrees, float seconds, int vibrato = 10,
        float elasticity = 1)
    {
        var normalizedAxis = axis.Normalized();
        return Punch(VisualEffect.PunchAroundAxis, target, seconds, vibrato, elasticity, (transform, deflection) =>
        {
            float angle = float.DegreesToRadians(degrees * deflection);
            var rotation = Quaternion.CreateFromAxisAngle(normalizedAxis, angle);
            transform.Rotation = Quaternion.Normalize(Quaternion.Concatenate(transform.Rotation, rotation));
        });
    }

    /// <summary>Shakes the object around its position.</summary>
    /// <param name="offset">Maximum displacement along each axis.</param>
    /// <param name="vibrato">Changes of direction per second.</param>
    /// <param name="randomness">Maximum deviation of each movement from the opposite direction of the previous one, in degrees up to
    /// 180.</param>
    /// <param name="fades">Whether the amplitude decreases towards the end.</param>
    public static Tweener ShakePosition(this Transform target, Vector3 offset, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true) =>
        Shake(VisualEffect.ShakePosition, target, seconds, vibrato, randomness, fades,
            (transform, deflection) => transform.LocalPosition += offset * deflection);

    /// <summary>Shakes the scale of the object.</summary>
    /// <inheritdoc cref="ShakePosition"/>
    public static Tweener ShakeScale(this Transform target, Vector3 change, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true) =>
        Shake(VisualEffect.ShakeScale, target, seconds, vibrato, randomness, fades,
            (transform, deflection) => transform.LocalScale += change * deflection);

    /// <summary>Shakes the rotation of the object about its local axes, by angles in degrees.</summary>
    /// <inheritdoc cref="ShakePosition"/>
    public static Tweener ShakeRotation(this Transform target, Vector3 angles, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true) =>
        Shake(VisualEffect.ShakeRotation, target, seconds, vibrato, randomness, fades,
            (transform, deflection) => transform.LocalRotation = RotatedBy(transform, angles * deflection));

    /// <summary>Starts a tween that swings about the original value.</summary>
    /// <param name="apply">Changes the transform by a deflection from -1 to 1.</param>
    static VisualTweener Punch(VisualEffect effect, Transform target, float seconds, int vibrato, float elasticity,
        Action<Transform, float> apply)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new(effect, target, seconds, (transform, progress) => apply(transform, swing(progress)));
    }

    /// <summary>Starts a tween that moves randomly about the original value.</summary>
    /// <param name="apply">Changes the transform by a deflection along each axis, from -1 to 1.</param>
    static VisualTweener Shake(VisualEffect effect, Transform target, float seconds, int vibrato, float randomness, bool fades,
        Action<Transform, Vector3> apply)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new(effect, target, seconds, (transform, progress) => apply(transform, shake(progress)));
    }

    static Quaternion RotatedBy(Transform target, Vector3 angles) => Quaternion.Concatenate(Angle.Euler(angles), target.LocalRotation);
}
