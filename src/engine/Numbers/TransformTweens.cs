namespace Toybox;

/// <summary>
/// Extension methods that create tweens for transforms and models. A tween starts from the value at the time of its start.
/// </summary>
public static class TransformTweens
{
    /// <summary>Moves to a position in the world.</summary>
    public static Tweener MoveTo(this Transform target, Vector3 to, float seconds) =>
        Tween(target, seconds, GetPosition, SetPosition, to);

    /// <summary>Moves to a position relative to the parent.</summary>
    public static Tweener MoveLocalTo(this Transform target, Vector3 to, float seconds) =>
        Tween(target, seconds, GetLocalPosition, SetLocalPosition, to);

    /// <summary>Moves to a position in the world along the given axes only. The other axes are free for other code.</summary>
    public static Tweener MoveTo(this Transform target, float seconds, float? x = null, float? y = null, float? z = null) =>
        Tween(target, seconds, GetPosition,
            (target, position) => target.Position = ReplaceAxes(target.Position, position, x, y, z), new(x ?? 0, y ?? 0, z ?? 0));

    /// <summary>Moves to a position relative to the parent along the given axes only. The other axes are free for other code.</summary>
    public static Tweener MoveLocalTo(this Transform target, float seconds, float? x = null, float? y = null, float? z = null) =>
        Tween(target, seconds, GetLocalPosition,
            (target, position) => target.LocalPosition = ReplaceAxes(target.LocalPosition, position, x, y, z),
            new(x ?? 0, y ?? 0, z ?? 0));

    /// <summary>Moves to a position in one or more equal jumps. To jump on the spot, pass the current position.</summary>
    /// <param name="height">Height of each jump above the straight line.</param>
    public static Tweener JumpTo(this Transform target, Vector3 to, float height, float seconds, int count = 1) =>
        new ValueTweener<Transform, Vector3>(target, seconds, GetPosition, SetPosition, Jump(to, height, count), Ease.Linear);

    /// <inheritdoc cref="JumpTo"/>
    public static Tweener JumpLocalTo(this Transform target, Vector3 to, float height, float seconds, int count = 1) =>
        new ValueTweener<Transform, Vector3>(target, seconds, GetLocalPosition, SetLocalPosition, Jump(to, height, count), Ease.Linear);

    /// <summary>Moves along a path that starts at the current position. The speed is constant with <see cref="Ease.Linear"/>.</summary>
    /// <param name="isStraight">Whether the points are connected by straight lines instead of a smooth curve.</param>
    public static PathTweener MoveAlong(this Transform target, IReadOnlyList<Vector3> points, float seconds, bool isStraight = false) =>
        new(target, points, seconds, isStraight);

    /// <summary>Rotates the shortest way to a rotation in the world.</summary>
    public static Tweener RotateTo(this Transform target, Quaternion to, float seconds) =>
        new ValueTweener<Transform, Quaternion>(target, seconds, static target => target.Rotation,
            static (target, rotation) => target.Rotation = rotation, Shortest(to));

    public static Tweener RotateTo(this Transform target, Vector3 angles, float seconds) => target.RotateTo(Angle.Euler(angles), seconds);

    /// <summary>Rotates the shortest way to a rotation relative to the parent.</summary>
    public static Tweener RotateLocalTo(this Transform target, Quaternion to, float seconds) =>
        new ValueTweener<Transform, Quaternion>(target, seconds, GetLocalRotation, SetLocalRotation, Shortest(to));

    public static Tweener RotateLocalTo(this Transform target, Vector3 angles, float seconds) =>
        target.RotateLocalTo(Angle.Euler(angles), seconds);

    /// <summary>Rotates to angles in degrees, including full turns: from 0 to 720 it turns twice.</summary>
    public static Tweener SpinTo(this Transform target, Vector3 angles, float seconds) =>
        Tween(target, seconds, static target => target.Angles, static (target, angles) => target.Angles = angles, angles);

    /// <inheritdoc cref="SpinTo"/>
    public static Tweener SpinLocalTo(this Transform target, Vector3 angles, float seconds) =>
        Tween(target, seconds, static target => target.LocalAngles, static (target, angles) => target.LocalAngles = angles, angles);

    /// <summary>Rotates about the local axes by angles in degrees, which can exceed a full turn.</summary>
    public static Tweener SpinBy(this Transform target, Vector3 angles, float seconds) =>
        new ValueTweener<Transform, Quaternion>(target, seconds, GetLocalRotation, SetLocalRotation,
            (from, progress) => Quaternion.Concatenate(Angle.Euler(angles * progress), from));

    public static Tweener ScaleTo(this Transform target, Vector3 to, float seconds) => Tween(target, seconds, GetScale, SetScale, to);

    public static Tweener ScaleTo(this Transform target, float to, float seconds) => target.ScaleTo(new Vector3(to), seconds);

    /// <summary>Pushes the object and lets it swing back to its position.</summary>
    /// <param name="by">The largest displacement.</param>
    /// <param name="vibrato">The approximate number of swings per second.</param>
    /// <param name="elasticity">How far the object swings to the opposite side, from 0 (not at all) to 1 (as far).</param>
    public static Tweener Punch(this Transform target, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(target, seconds, (target, progress) => target.LocalPosition += by * swing(progress));
    }

    /// <summary>
    /// Responds to a touch: pushes the object down a little, and toward the viewer so that it is drawn in front of what it stands on. Adds
    /// to other punches and shakes.
    /// </summary>
    public static Tweener Nudge(this Transform target)
    {
        var swing = Oscillations.Punch(seconds: .4f, vibrato: 1, elasticity: 0);
        var by = target.ToLocalPosition(target.Position + new Vector3(0, -.12f, -.04f)) - target.LocalPosition;
        return new VisualTweener(target, .4f, (target, progress) => target.LocalPosition += by * swing(progress));
    }

    /// <summary>Changes the scale and lets it swing back.</summary>
    /// <inheritdoc cref="Punch"/>
    public static Tweener PunchScale(this Transform target, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(target, seconds, (target, progress) => target.LocalScale += by * swing(progress));
    }

    /// <summary>Tilts the object by angles in degrees about its own axes and lets it swing back.</summary>
    /// <inheritdoc cref="Punch"/>
    public static Tweener PunchRotation(this Transform target, Vector3 angles, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(target, seconds, (target, progress) => target.LocalRotation = RotatedBy(target, angles * swing(progress)));
    }

    /// <summary>Tilts the object about an axis in the world and lets it swing back.</summary>
    /// <inheritdoc cref="Punch"/>
    public static Tweener PunchAbout(this Transform target, Vector3 axis, float degrees, float seconds, int vibrato = 10,
        float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        var about = axis.Normalized();
        return new VisualTweener(target, seconds, (target, progress) =>
            target.Rotation = Quaternion.Normalize(Quaternion.Concatenate(target.Rotation,
                Quaternion.CreateFromAxisAngle(about, float.DegreesToRadians(degrees * swing(progress))))));
    }

    /// <summary>Shakes the object around its position.</summary>
    /// <param name="by">The largest displacement along each axis.</param>
    /// <param name="vibrato">Changes of direction per second.</param>
    /// <param name="randomness">How far each movement can deviate from the opposite direction of the last one, in degrees up to
    /// 180.</param>
    /// <param name="fades">Whether the shaking gets weaker toward the end.</param>
    public static Tweener Shake(this Transform target, Vector3 by, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(target, seconds, (target, progress) => target.LocalPosition += by * shake(progress));
    }

    /// <summary>Shakes the scale of the object.</summary>
    /// <inheritdoc cref="Shake"/>
    public static Tweener ShakeScale(this Transform target, Vector3 by, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(target, seconds, (target, progress) => target.LocalScale += by * shake(progress));
    }

    /// <summary>Shakes the rotation of the object, by angles in degrees about its own axes.</summary>
    /// <inheritdoc cref="Shake"/>
    public static Tweener ShakeRotation(this Transform target, Vector3 angles, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(target, seconds, (target, progress) => target.LocalRotation = RotatedBy(target, angles * shake(progress)));
    }

    /// <summary>Changes the tint of a model.</summary>
    public static Tweener ColourTo(this ModelRenderer model, Colour to, float seconds) =>
        new ValueTweener<ModelRenderer, Colour>(model, seconds, static model => model.Colour,
            static (model, colour) => model.Colour = colour, (from, progress) => Blend.Lerp(from, to, progress));

    public static Tweener FadeTo(this ModelRenderer model, float opacity, float seconds) =>
        new ValueTweener<ModelRenderer, float>(model, seconds, static model => model.Opacity,
            static (model, opacity) => model.Opacity = opacity,
            (from, progress) => progress == 1 ? opacity : Blend.LerpUnclamped(from, opacity, progress));

    static ValueTweener<Transform, Vector3> Tween(Transform target, float seconds, Func<Transform, Vector3> get,
        Action<Transform, Vector3> set, Vector3 to) =>
        new(target, seconds, get, set, (from, progress) => progress == 1 ? to : Blend.LerpUnclamped(from, to, progress));

    static Func<Quaternion, float, Quaternion> Shortest(Quaternion to) =>
        (from, progress) => progress == 1 ? to : Blend.LerpUnclamped(from, to, progress);

    static Func<Vector3, float, Vector3> Jump(Vector3 to, float height, int count) => (from, progress) =>
    {
        if (progress == 1) return to;
        float jumpProgress = (progress * count).Wrapped(1);
        return Blend.LerpUnclamped(from, to, progress) + new Vector3(0, 4 * height * jumpProgress * (1 - jumpProgress), 0);
    };

    static Quaternion RotatedBy(Transform target, Vector3 angles) => Quaternion.Concatenate(Angle.Euler(angles), target.LocalRotation);

    static Vector3 ReplaceAxes(Vector3 current, Vector3 to, float? x, float? y, float? z) =>
        new(x is null ? current.X : to.X, y is null ? current.Y : to.Y, z is null ? current.Z : to.Z);

    static Vector3 GetPosition(Transform target) => target.Position;

    static void SetPosition(Transform target, Vector3 position) => target.Position = position;

    static Vector3 GetLocalPosition(Transform target) => target.LocalPosition;

    static void SetLocalPosition(Transform target, Vector3 position) => target.LocalPosition = position;

    static Quaternion GetLocalRotation(Transform target) => target.LocalRotation;

    static void SetLocalRotation(Transform target, Quaternion rotation) => target.LocalRotation = rotation;

    static Vector3 GetScale(Transform target) => target.LocalScale;

    static void SetScale(Transform target, Vector3 size) => target.LocalScale = size;
}
