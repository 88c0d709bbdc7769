namespace Toybox;

/// <summary>
/// Punch, shake and glide effects for transforms. They only affect rendering, so they always end at the original value and can overlap
/// other animations.
/// </summary>
public static class TransformEffects
{
    // World offset of Nudge: down, and towards the viewer.
    static readonly Vector3 nudgeOffset = new(0, -.12f, -.04f);

    /// <summary>Punches the object's position: pushes it by an offset, from which it springs back.</summary>
    /// <param name="offset">Maximum displacement.</param>
    /// <param name="vibrato">Approximate number of swings per second.</param>
    /// <param name="elasticity">Amplitude on the opposite side, from 0 (none) to 1 (as large as on the first side).</param>
    public static Tweener PunchPosition(this Transform target, Vector3 offset, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(VisualEffect.PunchPosition, target, seconds, vibrato, elasticity,
            (transform, deflection) => transform.LocalPosition += offset * deflection);

    /// <summary>
    /// Nudges the object as feedback for a touch: down, and towards the camera so that it is drawn in front of its surroundings. Can be
    /// combined with punches and shakes.
    /// </summary>
    public static Tweener Nudge(this Transform target)
    {
        const float Seconds = .4f;
        var offset = target.WorldToParent(target.Position + nudgeOffset) - target.LocalPosition;
        return Punch(VisualEffect.Nudge, target, Seconds, vibrato: 1, elasticity: 0,
            (transform, deflection) => transform.LocalPosition += offset * deflection);
    }

    /// <summary>
    /// Makes the object glide to its current place from a previous one, in world space. Other code can move the object at the same time.
    /// Has no effect if the object was not visible in its previous place.
    /// </summary>
    public static void GlideFrom(this Transform target, Vector3 position, Quaternion rotation)
    {
        const float Seconds = .2f;
        bool wasVisible = target.Object.GetInChildren<Renderer>() is { IsVisible: true };
        if (!wasVisible) return;
        float remaining = 1;
        VisualTweener glide = new(VisualEffect.Glide, target, Seconds, (transform, progress) =>
        {
            // Approaches the object from the last displayed pose, so that nothing jumps if the object has moved in the meantime.
            float previousRemaining = remaining;
            remaining = 1 - Blend.SmoothStep(progress);
            float approach = remaining == 0 ? 1 : 1 - remaining / previousRemaining;
            position = Vector3.Lerp(position, transform.Position, approach);
            rotation = Blend.Lerp(rotation, transform.Rotation, approach);
            transform.SetPose(position, rotation);
        });
        // Tweens only start in the next frame, but the object must not be drawn at its new place before.
        glide.ApplyProgress(0);
    }

    /// <summary>Punches the object's scale: changes it by an amount, from which it springs back.</summary>
    /// <inheritdoc cref="PunchPosition"/>
    public static Tweener PunchScale(this Transform target, Vector3 change, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(VisualEffect.PunchScale, target, seconds, vibrato, elasticity,
            (transform, deflection) => transform.LocalScale += change * deflection);

    /// <summary>Punches the object's rotation: tilts it about its local axes, by angles in degrees, from which it springs back.</summary>
    /// <inheritdoc cref="PunchPosition"/>
    public static Tweener PunchRotation(this Transform target, Vector3 angles, float seconds, int vibrato = 10, float elasticity = 1) =>
        Punch(VisualEffect.PunchRotation, target, seconds, vibrato, elasticity,
            (transform, deflection) => transform.LocalRotation = RotatedBy(transform, angles * deflection));

    /// <summary>Punches the object's rotation: tilts it about an axis in world space, from which it springs back.</summary>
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

    /// <summary>Shakes the object's position.</summary>
    /// <param name="offset">Maximum displacement along each axis.</param>
    /// <param name="vibrato">Changes of direction per second.</param>
    /// <param name="randomness">Maximum random deviation from moving straight back and forth, in degrees from 0 to 180.</param>
    /// <param name="fades">Whether the shake fades out.</param>
    public static Tweener ShakePosition(this Transform target, Vector3 offset, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true) =>
        Shake(VisualEffect.ShakePosition, target, seconds, vibrato, randomness, fades,
            (transform, deflection) => transform.LocalPosition += offset * deflection);

    /// <summary>Shakes the object's scale.</summary>
    /// <inheritdoc cref="ShakePosition"/>
    public static Tweener ShakeScale(this Transform target, Vector3 change, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true) =>
        Shake(VisualEffect.ShakeScale, target, seconds, vibrato, randomness, fades,
            (transform, deflection) => transform.LocalScale += change * deflection);

    /// <summary>Shakes the object's rotation about its local axes, by angles in degrees.</summary>
    /// <inheritdoc cref="ShakePosition"/>
    public static Tweener ShakeRotation(this Transform target, Vector3 angles, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true) =>
        Shake(VisualEffect.ShakeRotation, target, seconds, vibrato, randomness, fades,
            (transform, deflection) => transform.LocalRotation = RotatedBy(transform, angles * deflection));

    /// <summary>Starts a punch tween, which oscillates about the original value.</summary>
    /// <param name="apply">Changes the transform by a deflection from -1 to 1.</param>
    static VisualTweener Punch(VisualEffect effect, Transform target, float seconds, int vibrato, float elasticity,
        Action<Transform, float> apply)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new(effect, target, seconds, (transform, progress) => apply(transform, swing(progress)));
    }

    /// <summary>Starts a shake tween, which moves randomly about the original value.</summary>
    /// <param name="apply">Changes the transform by a deflection along each axis, from -1 to 1.</param>
    static VisualTweener Shake(VisualEffect effect, Transform target, float seconds, int vibrato, float randomness, bool fades,
        Action<Transform, Vector3> apply)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new(effect, target, seconds, (transform, progress) => apply(transform, shake(progress)));
    }

    static Quaternion RotatedBy(Transform target, Vector3 angles) => Quaternion.Concatenate(Angle.Euler(angles), target.LocalRotation);
}
