namespace Toybox;

/// <summary>What a transform can be told to do over time. All glides start from where it is when they set out.</summary>
public static class TransformTweens
{
    public static Tweener MoveTo(this Transform thing, Vector3 to, float seconds) => Go(thing, seconds, Place, Put, to);

    public static Tweener MoveLocalTo(this Transform thing, Vector3 to, float seconds) => Go(thing, seconds, LocalPlace, PutLocal, to);

    /// <summary>Moves along the axes that are given; the others are free for something else.</summary>
    public static Tweener MoveTo(this Transform thing, float seconds, float? x = null, float? y = null, float? z = null) =>
        Go(thing, seconds, Place, (thing, at) => thing.Position = Only(thing.Position, at, x, y, z), new(x ?? 0, y ?? 0, z ?? 0));

    /// <inheritdoc cref="MoveTo(Transform, float, float?, float?, float?)"/>
    public static Tweener MoveLocalTo(this Transform thing, float seconds, float? x = null, float? y = null, float? z = null) =>
        Go(thing, seconds, LocalPlace, (thing, at) => thing.LocalPosition = Only(thing.LocalPosition, at, x, y, z),
            new(x ?? 0, y ?? 0, z ?? 0));

    /// <summary>Hops there, evenly. To hop on the spot, give its own place.</summary>
    /// <param name="height">Above the straight way.</param>
    public static Tweener JumpTo(this Transform thing, Vector3 to, float height, float seconds, int count = 1) =>
        new ValueTweener<Transform, Vector3>(thing, seconds, Place, Put, Jump(to, height, count), Ease.Linear);

    /// <inheritdoc cref="JumpTo"/>
    public static Tweener JumpLocalTo(this Transform thing, Vector3 to, float height, float seconds, int count = 1) =>
        new ValueTweener<Transform, Vector3>(thing, seconds, LocalPlace, PutLocal, Jump(to, height, count), Ease.Linear);

    /// <summary>Passes through points, at an even pace for an even ease. The way begins where the transform is.</summary>
    public static PathTweener MoveAlong(this Transform thing, IReadOnlyList<Vector3> points, float seconds, bool isStraight = false) =>
        new(thing, points, seconds, isStraight);

    /// <summary>Turns the shortest way.</summary>
    public static Tweener RotateTo(this Transform thing, Quaternion to, float seconds) =>
        new ValueTweener<Transform, Quaternion>(thing, seconds, static thing => thing.Rotation, static (thing, turn) => thing.Rotation = turn,
            Shortest(to));

    public static Tweener RotateTo(this Transform thing, Vector3 angles, float seconds) => thing.RotateTo(Angle.Euler(angles), seconds);

    /// <inheritdoc cref="RotateTo(Transform, Quaternion, float)"/>
    public static Tweener RotateLocalTo(this Transform thing, Quaternion to, float seconds) =>
        new ValueTweener<Transform, Quaternion>(thing, seconds, LocalTurn, TurnLocal, Shortest(to));

    public static Tweener RotateLocalTo(this Transform thing, Vector3 angles, float seconds) => thing.RotateLocalTo(Angle.Euler(angles), seconds);

    /// <summary>Counts whole turns: from 0 to 720 goes round twice.</summary>
    public static Tweener SpinTo(this Transform thing, Vector3 angles, float seconds) =>
        Go(thing, seconds, static thing => thing.Angles, static (thing, angles) => thing.Angles = angles, angles);

    /// <inheritdoc cref="SpinTo"/>
    public static Tweener SpinLocalTo(this Transform thing, Vector3 angles, float seconds) =>
        Go(thing, seconds, static thing => thing.LocalAngles, static (thing, angles) => thing.LocalAngles = angles, angles);

    /// <summary>Turns on about its own axes, by as many turns as the angles say.</summary>
    public static Tweener SpinBy(this Transform thing, Vector3 angles, float seconds) =>
        new ValueTweener<Transform, Quaternion>(thing, seconds, LocalTurn, TurnLocal,
            (from, share) => Quaternion.Concatenate(Angle.Euler(angles * share), from));

    public static Tweener ScaleTo(this Transform thing, Vector3 to, float seconds) => Go(thing, seconds, Size, Resize, to);

    public static Tweener ScaleTo(this Transform thing, float to, float seconds) => thing.ScaleTo(new Vector3(to), seconds);

    /// <summary>Knocks it away; it swings back to its place.</summary>
    /// <param name="vibrato">How quickly it swings: about so many ways to and fro a second.</param>
    /// <param name="elasticity">How far it swings to the other side: 0 not at all, 1 as far.</param>
    public static Tweener Punch(this Transform thing, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalPosition += by * swing(share));
    }

    /// <summary>
    /// Gives a little under a finger, and comes forward so far that it is seen before what it rests on. Whatever else knocks it is seen
    /// too.
    /// </summary>
    public static Tweener Nudge(this Transform thing)
    {
        var swing = Oscillations.Punch(seconds: .4f, vibrato: 1, elasticity: 0);
        var by = thing.LocalOf(thing.Position + new Vector3(0, -.12f, -.04f)) - thing.LocalPosition;
        return new VisualTweener(thing, .4f, (thing, share) => thing.LocalPosition += by * swing(share));
    }

    /// <inheritdoc cref="Punch"/>
    public static Tweener PunchScale(this Transform thing, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalScale += by * swing(share));
    }

    /// <summary>Knocks it askew by angles about its own axes; it swings back.</summary>
    /// <inheritdoc cref="Punch"/>
    public static Tweener PunchRotation(this Transform thing, Vector3 angles, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var swing = Oscillations.Punch(seconds, vibrato, elasticity);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalRotation = Turned(thing, angles * swing(share)));
    }

    /// <summary>Knocks it askew about a way in the world.</summary>
    /// <inheritdoc cref="Punch"/>
    public static Tweener PunchAbout(this Transform thing, Vector3 axis, float degrees, float seconds, int vibrato = 10, float elasticity = 1)
    {
        var (swing, about) = (Oscillations.Punch(seconds, vibrato, elasticity), axis.Normalized());
        return new VisualTweener(thing, seconds, (thing, share) => thing.Rotation = Quaternion.Normalize(Quaternion.Concatenate(thing.Rotation,
            Quaternion.CreateFromAxisAngle(about, float.DegreesToRadians(degrees * swing(share))))));
    }

    /// <summary>Trembles about its place.</summary>
    /// <param name="vibrato">Jolts a second.</param>
    /// <param name="randomness">Degrees, up to 180: how far each jolt may stray from going straight back.</param>
    /// <param name="fades">Whether it calms down toward the end.</param>
    public static Tweener Shake(this Transform thing, Vector3 by, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalPosition += by * shake(share));
    }

    /// <inheritdoc cref="Shake"/>
    public static Tweener ShakeScale(this Transform thing, Vector3 by, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalScale += by * shake(share));
    }

    /// <inheritdoc cref="Shake"/>
    public static Tweener ShakeRotation(this Transform thing, Vector3 angles, float seconds, int vibrato = 10, float randomness = 90,
        bool fades = true)
    {
        var shake = Oscillations.Shake(seconds, vibrato, randomness, fades);
        return new VisualTweener(thing, seconds, (thing, share) => thing.LocalRotation = Turned(thing, angles * shake(share)));
    }

    /// <summary>The tint of a model.</summary>
    public static Tweener ColourTo(this ModelRenderer model, Colour to, float seconds) =>
        new ValueTweener<ModelRenderer, Colour>(model, seconds, static model => model.Colour, static (model, colour) => model.Colour = colour,
            (from, share) => Blend.Lerp(from, to, share));

    public static Tweener FadeTo(this ModelRenderer model, float opacity, float seconds) =>
        new ValueTweener<ModelRenderer, float>(model, seconds, static model => model.Opacity, static (model, opacity) => model.Opacity = opacity,
            (from, share) => share == 1 ? opacity : Blend.LerpUnclamped(from, opacity, share));

    static ValueTweener<Transform, Vector3> Go(Transform thing, float seconds, Func<Transform, Vector3> get, Action<Transform, Vector3> set,
        Vector3 to) =>
        new(thing, seconds, get, set, (from, share) => share == 1 ? to : Blend.LerpUnclamped(from, to, share));

    static Func<Quaternion, float, Quaternion> Shortest(Quaternion to) => (from, share) => share == 1 ? to : Blend.LerpUnclamped(from, to, share);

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
