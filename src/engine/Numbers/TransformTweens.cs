namespace Toybox;

/// <summary>
/// Extension methods that create tweens for transforms and models. A tween starts from the value at the time of its start.
/// </summary>
public static class TransformTweens
{
    /// <summary>Moves to a position in the world.</summary>
    public static Tweener MoveTo(this Transform thing, Vector3 to, float seconds) => Go(thing, seconds, Place, Put, to);

    /// <summary>Moves to a position relative to the parent.</summary>
    public static Tweener MoveLocalTo(this Transform thing, Vector3 to, float seconds) => Go(thing, seconds, LocalPlace, PutLocal, to);

    /// <summary>Moves to a position in the world along the given axes only. The other axes are free for other code.</summary>
    public static Tweener MoveTo(this Transform thing, float seconds, float? x = null, float? y = null, float? z = null) =>
        Go(thing, seconds, Place, (thing, at) => thing.Position = Only(thing.Position, at, x, y, z), new(x ?? 0, y ?? 0, z ?? 0));

    /// <summary>Moves to a position relative to the parent along the given axes only. The other axes are free for other code.</summary>
    public static Tweener MoveLocalTo(this Transform thing, float seconds, float? x = null, float? y = null, float? z = null) =>
        Go(thing, seconds, LocalPlace, (thing, at) => thing.LocalPosition = Only(thing.LocalPosition, at, x, y, z),
            new(x ?? 0, y ?? 0, z ?? 0));

    /// <summary>Moves to a position in one or more equal jumps. To jump on the spot, pass the current position.</summary>
    /// <param name="height">Height of each jump above the straight line.</param>
    public static Tweener JumpTo(this Transform thing, Vector3 to, float height, float seconds, int count = 1) =>
        new ValueTweener<Transform, Vector3>(thing, seconds, Place, Put, Jump(to, height, count), Ease.Linear);

    /// <inheritdoc cref="JumpTo"/>
    public static Tweener JumpLocalTo(this Transform thing, Vector3 to, float height, float seconds, int count = 1) =>
        new ValueTweener<Transform, Vector3>(thing, seconds, LocalPlace, PutLocal, Jump(to, height, count), Ease.Linear);

    /// <summary>Moves along a path that starts at the current position. The speed is constant with <see cref="Ease.Linear"/>.</summary>
    /// <param name="isStraight">Whether the points are connected by straight lines instead of a smooth curve.</param>
    public static PathTweener MoveAlong(this Transform thing, IReadOnlyList<Vector3> points, float seconds, bool isStraight = false) =>
        new(thing, points, seconds, isStraight);

    /// <summary>Rotates the shortest way to a rotation in the world.</summary>
    public static Tweener RotateTo(this Transform thing, Quaternion to, float seconds) =>
        new ValueTweener<Transform, Quaternion>(thing, seconds, static thing => thing.Rotation,
            static (thing, turn) => thing.Rotation = turn, Shortest(to));

    public static Tweener RotateTo(this Transform thing, Vector3 angles, float seconds) => thing.RotateTo(Angle.Euler(angles), seconds);

    /// <summary>Rotates the shortest way to a rotation relative to the parent.</summary>
    public static Tweener RotateLocalTo(this Transform thing, Quaternion to, float seconds) =>
        new ValueTweener<Transform, Quaternion>(thing, seconds, LocalTurn, TurnLocal, Shortest(to));

    public static Tweener RotateLocalTo(this Transform thing, Vector3 angles, float seconds) =>
        thing.RotateLocalTo(Angle.Euler(angles), seconds);

    /// <summary>Rotates to angles in degrees, including full turns: from 0 to 720 it turns twice.</summary>
    public static Tweener SpinTo(this Transform thing, Vector3 angles, float seconds) =>
        Go(thing, seconds, static thing => thing.Angles, static (thing, angles) => thing.Angles = angles, angles);

    /// <inheritdoc cref="SpinTo"/>
    public static Tweener SpinLocalTo(this Transform thing, Vector3 angles, float seconds) =>
        Go(thing, seconds, static thing => thing.LocalAngles, static (thing, angles) => thing.LocalAngles = angles, angles);

    /// <summary>Rotates about the local axes by angles in degrees, which can exceed a full turn.</summary>
    public static Tweener SpinBy(this Transform thing, Vector3 angles, float seconds) =>
        new ValueTweener<Transform, Quaternion>(thing, seconds, LocalTurn, TurnLocal,
            (from, share) => Quaternion.Concatenate(Angle.Euler(angles * share), from));

    public static Tweener ScaleTo(this Transform thing, Vector3 to, float seconds) => Go(thing, seconds, Size, Resize, to);

    public static Tweener ScaleTo(this Transform thing, float to, float seconds) => thing.ScaleTo(new Vector3(to), seconds);

    /// <summary>Pushes the object and lets it swing back to its position.</summary>
    /// <param name="by">The largest displacement.</param>
    /// <param name="vibrato">The approximate number of swings per second.</param>
    /// <param name="elasticity">How far the object swings to the opposite side, from 0 (not at all) to 1 (as far).</param>
    public static Tweener Punch(this Transform thing, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalPosition += by * swing(share));
    }

    /// <summary>
    /// Responds to a touch: pushes the object down a little, and toward the viewer so that it is drawn in front of what it stands on. Adds
    /// to other punches and shakes.
    /// </summary>
    public static Tweener Nudge(this Transform thing)
    {
        var swing = Oscillations.Punch(seconds: .4f, vibrato: 1, elasticity: 0);
        var by = thing.LocalOf(thing.Position + new Vector3(0, -.12f, -.04f)) - thing.LocalPosition;
        return new VisualTweener(thing, .4f, (thing, share) => thing.LocalPosition += by * swing(share));
    }

    /// <summary>Changes the scale and lets it swing back.</summary>
    /// <inheritdoc cref="Punch"/>
    public static Tweener PunchScale(this Transform thing, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalScale += by * swing(share));
    }

    /// <summary>Tilts the object by angles in degrees about its own axes and lets it swing back.</summary>
    /// <inheritdoc cref="Punch"/>
    public static Tweener PunchRotation(this Transform thing, Vector3 angles, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalRotation = Turned(thing, angles * swing(share)));
    }

    /// <summary>Tilts the object about an axis in the world and lets it swing back.</summary>
    /// <inheritdoc cref="Punch"/>
    public static Tweener PunchAbout(this Transform thing, Vector3 axis, float degrees, float seconds, int vibrato = 10,
        float elasticity = 1)
    {
        var (swing, about) = (Oscillations.Punch(seconds, vibrato, elasticity), axis.Normalized());
        return new VisualTweener(thing, seconds, (thing, share) =>
            thing.Rotation = Quaternion.Normalize(Quaternion.Concatenate(thing.Rotation,
                Quaternion.CreateFromAxisAngle(about, float.DegreesToRadians(degrees * swing(share))))));
    }

    /// <summary>Shakes the object around its position.</summary>
    /// <param name="by">The largest displacement along each axis.</param>
    /// <param name="vibrato">Changes of direction per second.</param>
    /// <param name="randomness">How far each movement can deviate from the opposite direction of the last one, in degrees up to
    /// 180.</param>
    /// <param name="fades">Whether the shaking gets weaker toward the end.</param>
    public static Tweener Shake(this Transform thing, Vector3 by, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalPosition += by * shake(share));
    }

    /// <summary>Shakes the scale of the object.</summary>
    /// <inheritdoc cref="Shake"/>
    public static Tweener ShakeScale(this Transform thing, Vector3 by, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalScale += by * shake(share));
    }

    /// <summary>Shakes the rotation of the object, by angles in degrees about its own axes.</summary>
    /// <inheritdoc cref="Shake"/>
    public static Tweener ShakeRotation(this Transform thing, Vector3 angles, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalRotation = Turned(thing, angles * shake(share)));
    }

    /// <summary>Changes the tint of a model.</summary>
    public static Tweener ColourTo(this ModelRenderer model, Colour to, float seconds) =>
        new ValueTweener<ModelRenderer, Colour>(model, seconds, static model => model.Colour,
            static (model, colour) => model.Colour = colour, (from, share) => Blend.Lerp(from, to, share));

    public static Tweener FadeTo(this ModelRenderer model, float opacity, float seconds) =>
        new ValueTweener<ModelRenderer, float>(model, seconds, static model => model.Opacity,
            static (model, opacity) => model.Opacity = opacity,
            (from, share) => share == 1 ? opacity : Blend.LerpUnclamped(from, opacity, share));

    static ValueTweener<Transform, Vector3> Go(Transform thing, float seconds, Func<Transform, Vector3> get, Action<Transform, Vector3> set,
        Vector3 to) =>
        new(thing, seconds, get, set, (from, share) => share == 1 ? to : Blend.LerpUnclamped(from, to, share));

    static Func<Quaternion, float, Quaternion> Shortest(Quaternion to) =>
        (from, share) => share == 1 ? to : Blend.LerpUnclamped(from, to, share);

    static Func<Vector3, float, Vector3> Jump(Vector3 to, float height, int count) => (from, share) =>
    {
        if (share == 1) return to;
        float hop = (share * count).Wrapped(1);
        return Blend.LerpUnclamped(from, to, share) + new Vector3(0, 4 * height * hop * (1 - hop), 0);
    };

    static Quaternion Turned(Transform thing, Vector3 angles) => Quaternion.Concatenate(Angle.Euler(angles), thing.LocalRotation);

    static Vector3 Only(Vector3 own, Vector3 to, float? x, float? y, float? z) =>
        new(x is null ? own.X : to.X, y is null ? own.Y : to.Y, z is null ? own.Z : to.Z);

    static Vector3 Place(Transform thing) => thing.Position;

    static void Put(Transform thing, Vector3 at) => thing.Position = at;

    static Vector3 LocalPlace(Transform thing) => thing.LocalPosition;

    static void PutLocal(Transform thing, Vector3 at) => thing.LocalPosition = at;

    static Quaternion LocalTurn(Transform thing) => thing.LocalRotation;

    static void TurnLocal(Transform thing, Quaternion turn) => thing.LocalRotation = turn;

    static Vector3 Size(Transform thing) => thing.LocalScale;

    static void Resize(Transform thing, Vector3 size) => thing.LocalScale = size;
}
