namespace Toybox;

/// <summary>
/// Extension methods that punch or shake an object: it moves briefly and returns to its original place. They only affect rendering, and can
/// overlap other movements.
/// </summary>
public static class TransformEffects
{
    /// <summary>Pushes the object, which then swings back to its position.</summary>
    /// <param name="offset">Maximum displacement.</param>
    /// <param name="vibrato">Approximate number of swings per second.</param>
    /// <param name="elasticity">Amplitude on the opposite side, from 0 (none) to 1 (as large as on the first side).</param>
    public static Tweener PunchPosition(this Transform target, Vector3 offset, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(VisualEffect.PunchPosition, target, seconds,
            (transform, progress) => transform.LocalPosition += offset * swing(progress));
    }

    /// <summary>
    /// Short movement in response to a touch: down, and towards the viewer so that the object is drawn in front of its surroundings. Can be
    /// combined with punches and shakes.
    /// </summary>
    public static Tweener Nudge(this Transform target)
    {
        const float Seconds = .4f;
        var swing = Oscillations.Punch(Seconds, vibrato: 1, elasticity: 0);
        var offset = target.WorldToParent(target.Position + new Vector3(0, -.12f, -.04f)) - target.LocalPosition;
        return new VisualTweener(VisualEffect.Nudge, target, Seconds,
            (transform, progress) => transform.LocalPosition += offset * swing(progress));
    }

    /// <summary>Changes the scale, which then swings back to its original value.</summary>
    /// <inheritdoc cref="PunchPosition"/>
    public static Tweener PunchScale(this Transform target, Vector3 change, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(VisualEffect.PunchScale, target, seconds,
            (transform, progress) => transform.LocalScale += change * swing(progress));
    }

    /// <summary>Tilts the object about its local axes, by angles in degrees. It then swings back to its original rotation.</summary>
    /// <inheritdoc cref="PunchPosition"/>
    public static Tweener PunchRotation(this Transform target, Vector3 angles, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(VisualEffect.PunchRotation, target, seconds,
            (transform, progress) => transform.LocalRotation = RotatedBy(transform, angles * swing(progress)));
    }

    /// <summary>Tilts the object about an axis in world space. It then swings back to its original rotation.</summary>
    /// <inheritdoc cref="PunchPosition"/>
    public static Tweener PunchAroundAxis(this Transform target, Vector3 axis, float degrees, float seconds, int vibrato = 10,
        float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        var normalizedAxis = axis.Normalized();
        return new VisualTweener(VisualEffect.PunchAroundAxis, target, seconds, (target, progress) =>
        {
            float angle = float.DegreesToRadians(degrees * swing(progress));
            var rotation = Quaternion.CreateFromAxisAngle(normalizedAxis, angle);
            target.Rotation = Quaternion.Normalize(Quaternion.Concatenate(target.Rotation, rotation));
        });
    }

    /// <summary>Shakes the object around its position.</summary>
    /// <param name="offset">Maximum displacement along each axis.</param>
    /// <param name="vibrato">Changes of direction per second.</param>
    /// <param name="randomness">Maximum deviation of each movement from the opposite direction of the previous one, in degrees up to
    /// 180.</param>
    /// <param name="fades">Whether the amplitude decreases towards the end.</param>
    public static Tweener ShakePosition(this Transform target, Vector3 offset, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(VisualEffect.ShakePosition, target, seconds,
            (transform, progress) => transform.LocalPosition += offset * shake(progress));
    }

    /// <summary>Shakes the scale of the object.</summary>
    /// <inheritdoc cref="ShakePosition"/>
    public static Tweener ShakeScale(this Transform target, Vector3 change, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(VisualEffect.ShakeScale, target, seconds,
            (transform, progress) => transform.LocalScale += change * shake(progress));
    }

    /// <summary>Shakes the rotation of the object about its local axes, by angles in degrees.</summary>
    /// <inheritdoc cref="ShakePosition"/>
    public static Tweener ShakeRotation(this Transform target, Vector3 angles, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(VisualEffect.ShakeRotation, target, seconds,
            (transform, progress) => transform.LocalRotation = RotatedBy(transform, angles * shake(progress)));
    }

    static Quaternion RotatedBy(Transform target, Vector3 angles) => Quaternion.Concatenate(Angle.Euler(angles), target.LocalRotation);
}
