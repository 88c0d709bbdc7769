namespace Toybox;

/// <summary>
/// Extension methods that move, rotate and scale transforms with tweens. The start value is read when the tween starts. For punches and
/// shakes, see <see cref="TransformEffects"/>.
/// </summary>
public static class TransformTweens
{
    /// <summary>Transform property that can be tweened, with its getter and setter.</summary>
    sealed record Property<T>(Func<Transform, T> Get, Action<Transform, T> Set);

    static readonly Property<Vector3> position = new(static target => target.Position, static (target, to) => target.Position = to);
    static readonly Property<Vector3> localPosition =
        new(static target => target.LocalPosition, static (target, to) => target.LocalPosition = to);
    static readonly Property<Quaternion> rotation = new(static target => target.Rotation, static (target, to) => target.Rotation = to);
    static readonly Property<Quaternion> localRotation =
        new(static target => target.LocalRotation, static (target, to) => target.LocalRotation = to);
    static readonly Property<Vector3> angles = new(static target => target.EulerAngles, static (target, to) => target.EulerAngles = to);
    static readonly Property<Vector3> localAngles =
        new(static target => target.LocalEulerAngles, static (target, to) => target.LocalEulerAngles = to);
    static readonly Property<Vector3> scale = new(static target => target.LocalScale, static (target, to) => target.LocalScale = to);

    /// <summary>Tweens the transform's position to a target in world space.</summary>
    public static Tweener MoveTo(this Transform target, Vector3 to, float seconds) =>
        Tween(target, position, to, seconds);

    /// <summary>Tweens the transform's local position to a target relative to its parent.</summary>
    public static Tweener MoveLocalTo(this Transform target, Vector3 to, float seconds) =>
        Tween(target, localPosition, to, seconds);

    /// <summary>
    /// Tweens the transform's position in world space along the given axes only. Other code can move the object along the other axes.
    /// </summary>
    public static Tweener MoveTo(this Transform target, float seconds, float? x = null, float? y = null, float? z = null) =>
        Tween(target, OnAxes(position, x, y, z), new(x ?? 0, y ?? 0, z ?? 0), seconds);

    /// <summary>
    /// Tweens the transform's local position along the given axes only. Other code can move the object along the other axes.
    /// </summary>
    public static Tweener MoveLocalTo(this Transform target, float seconds, float? x = null, float? y = null, float? z = null) =>
        Tween(target, OnAxes(localPosition, x, y, z), new(x ?? 0, y ?? 0, z ?? 0), seconds);

    /// <summary>
    /// Makes the object jump to a position in world space, in one or more equal jumps. To jump on the spot, pass the current position.
    /// </summary>
    /// <param name="height">Height of each jump above the straight line to the target.</param>
    public static Tweener JumpTo(this Transform target, Vector3 to, float height, float seconds, int count = 1) =>
        Tween(target, position, Jump(to, height, count), seconds, Ease.Linear);

    /// <inheritdoc cref="JumpTo"/>
    public static Tweener JumpLocalTo(this Transform target, Vector3 to, float height, float seconds, int count = 1) =>
        Tween(target, localPosition, Jump(to, height, count), seconds, Ease.Linear);

    /// <summary>
    /// Moves the transform along a path through the given points, from its current position. The speed is constant with
    /// <see cref="Ease.Linear"/>.
    /// </summary>
    /// <param name="isStraight">Whether the points are connected by straight lines instead of a smooth curve.</param>
    public static PathTweener MoveAlong(this Transform target, IReadOnlyList<Vector3> points, float seconds, bool isStraight = false) =>
        new(target, points, seconds, isStraight);

    /// <summary>Tweens the transform's rotation to a target in world space, the shorter way round.</summary>
    public static Tweener RotateTo(this Transform target, Quaternion to, float seconds) =>
        Tween(target, rotation, Shortest(to), seconds);

    public static Tweener RotateTo(this Transform target, Vector3 angles, float seconds) => target.RotateTo(Angle.Euler(angles), seconds);

    /// <summary>Tweens the transform's local rotation to a target relative to its parent, the shorter way round.</summary>
    public static Tweener RotateLocalTo(this Transform target, Quaternion to, float seconds) =>
        Tween(target, localRotation, Shortest(to), seconds);

    public static Tweener RotateLocalTo(this Transform target, Vector3 angles, float seconds) =>
        target.RotateLocalTo(Angle.Euler(angles), seconds);

    /// <summary>
    /// Tweens the transform's Euler angles in degrees, including full turns: from 0 to 720 degrees, it rotates twice. The angles are in
    /// world space, or relative to the parent for <see cref="SpinLocalTo"/>.
    /// </summary>
    public static Tweener SpinTo(this Transform target, Vector3 to, float seconds) => Tween(target, angles, to, seconds);

    /// <inheritdoc cref="SpinTo"/>
    public static Tweener SpinLocalTo(this Transform target, Vector3 to, float seconds) => Tween(target, localAngles, to, seconds);

    /// <summary>Spins the transform about its local axes, by angles in degrees that can exceed 360.</summary>
    public static Tweener SpinBy(this Transform target, Vector3 angles, float seconds) =>
        Tween(target, localRotation, (from, progress) => Quaternion.Concatenate(Angle.Euler(angles * progress), from), seconds);

    public static Tweener ScaleTo(this Transform target, Vector3 to, float seconds) => Tween(target, scale, to, seconds);

    public static Tweener ScaleTo(this Transform target, float to, float seconds) => target.ScaleTo(new Vector3(to), seconds);

    static ValueTweener<Transform, T> Tween<T>(Transform target, Property<T> property, Func<T, float, T> course, float seconds,
        Ease? ease = null) => new(target, seconds, property.Get, property.Set, course, ease);

    static ValueTweener<Transform, Vector3> Tween(Transform target, Property<Vector3> property, Vector3 to, float seconds) =>
        Tween(target, property, (from, progress) => progress == 1 ? to : Blend.LerpUnclamped(from, to, progress), seconds);

    static Func<Quaternion, float, Quaternion> Shortest(Quaternion to) =>
        (from, progress) => progress == 1 ? to : Blend.LerpUnclamped(from, to, progress);

    static Func<Vector3, float, Vector3> Jump(Vector3 to, float height, int count) => (from, progress) =>
    {
        if (progress == 1) return to;
        float jumpProgress = (progress * count).Wrapped(1);
        return Blend.LerpUnclamped(from, to, progress) + new Vector3(0, 4 * height * jumpProgress * (1 - jumpProgress), 0);
    };

    // Returns the property without the axes that are null, which other code can change in the meantime.
    static Property<Vector3> OnAxes(Property<Vector3> property, float? x, float? y, float? z) => property with
    {
        Set = (target, to) =>
        {
            var current = property.Get(target);
            property.Set(target, new(x is null ? current.X : to.X, y is null ? current.Y : to.Y, z is null ? current.Z : to.Z));
        },
    };
}
