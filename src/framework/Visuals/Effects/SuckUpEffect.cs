namespace Mobbi;

/// <summary>
/// Animation in which an object is sucked up into the sky. The object shakes, flies off to the upper right while it spins faster and
/// faster, and is then destroyed.
/// </summary>
/// <example><code>RunCoroutine(new SuckUpEffect { MaxHeight = 20 }.Play(skater.Transform));</code></example>
/// <example section="Scenery and effects" seen="CreativeBuilding/Free">`RunCoroutine(new SuckUpEffect().Play(thing.Transform))`</example>
public sealed record SuckUpEffect
{
    /// <summary>Amplitude of the object's rotation while it shakes, in degrees.</summary>
    const float ShakeAngle = 3;

    static readonly Vector3 acceleration = new(1, 20, 0);

    // Minimum and maximum increase of the object's rotation speed while it flies off, in degrees per second squared.
    static readonly FloatRange spinAccelerations = (180, 720);

    /// <summary>Curve of the rotation while the object shakes, over normalised time. Null for no rotation.</summary>
    public KeyframeCurve? Shake { get; init; } = BrickCurves.Swing;

    /// <summary>Minimum and maximum time that the object shakes before it flies off, in seconds.</summary>
    public FloatRange ShakeTime { get; init; } = (.2f, .3f);

    /// <summary>Speed at which the object rises while it shakes, in units per second.</summary>
    public float RiseSpeed { get; init; } = 2;

    /// <summary>Y coordinate at which the object is destroyed. The object is also destroyed as soon as it is no longer visible.</summary>
    public float MaxHeight { get; init; } = 10;

    /// <summary>
    /// Coroutine that shakes an object, sucks it up into the sky and destroys it. The object must not be moved by other code.
    /// </summary>
    public IEnumerator<Wait> Play(Transform transform)
    {
        var renderer = transform.IsAlive() ? transform.Object.GetInChildren<Renderer>() : null;
        yield return Wait.For(RiseSlowly(transform, IsVisible));
        yield return Wait.For(FlyOff(transform, IsVisible));
        if (transform.IsAlive()) transform.Object.Destroy();

        bool IsVisible() => transform.IsAlive() && renderer is not { IsVisible: false };
    }

    IEnumerator<Wait> RiseSlowly(Transform transform, Func<bool> isVisible)
    {
        var initialRotation = transform.IsAlive() ? transform.Rotation : default;
        yield return Wait.Over(ShakeTime.PickRandom(), progress =>
        {
            float angle = (Shake?.Evaluate(progress) ?? 0) * ShakeAngle;
            transform.Rotation = initialRotation * RotationAboutZ(angle);
            transform.Position += new Vector3(0, RiseSpeed * Time.Delta, 0);
        }, asLongAs: isVisible);
    }

    IEnumerator<Wait> FlyOff(Transform transform, Func<bool> isVisible)
    {
        var velocity = new Vector3(0, RiseSpeed, 0);
        float spinSpeed = 0;
        float spinAcceleration = spinAccelerations.PickRandom() * (GameRandom.Happens(.5f) ? 1 : -1);
        while (isVisible() && transform.Position.Y < MaxHeight)
        {
            velocity += acceleration * ((MathF.Abs(transform.Position.Y) + 1) * Time.Delta);
            transform.Position += velocity * Time.Delta;
            spinSpeed += spinAcceleration * Time.Delta;
            transform.Rotation *= RotationAboutZ(spinSpeed * Time.Delta);
            yield return Wait.NextFrame;
        }
    }

    // Positive angles are clockwise on the screen.
    static Quaternion RotationAboutZ(float degrees) => Quaternion.CreateFromAxisAngle(-Vector3.UnitZ, float.DegreesToRadians(degrees));
}
