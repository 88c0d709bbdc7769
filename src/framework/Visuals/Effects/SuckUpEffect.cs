namespace Mobbi;

/// <summary>
/// Animation in which an object is sucked up into the sky: it shakes, flies off to the upper right, spinning faster and faster, and is
/// destroyed.
/// </summary>
/// <example><code>RunCoroutine(new SuckUpEffect { MaxHeight = 20 }.Play(skater.Transform));</code></example>
/// <example section="Scenery and effects" seen="CreativeBuilding/Free">`RunCoroutine(new SuckUpEffect().Play(thing.Transform))`</example>
public sealed record SuckUpEffect
{
    /// <summary>Maximum rotation of the object while it shakes, in degrees.</summary>
    const float ShakeAngle = 3;

    static readonly Vector3 acceleration = new(1, 20, 0);

    // Minimum and maximum increase of the object's rotation speed while it flies off, in degrees per second squared.
    static readonly FloatRange spinAccelerations = (180, 720);

    /// <summary>
    /// Rotation of the object while it shakes, over normalised time (0 to 1). A value of 1 is 3 degrees. Null for no rotation.
    /// </summary>
    public KeyframeCurve? Shake { get; init; } = BrickCurves.Swing;

    /// <summary>Range of the time that the object shakes before it flies off, in seconds.</summary>
    public FloatRange ShakeTime { get; init; } = (.2f, .3f);

    /// <summary>Speed at which the object rises while it shakes, in units per second.</summary>
    public float RiseSpeed { get; init; } = 2;

    /// <summary>Y coordinate at which the object is destroyed, unless it has left the view before.</summary>
    public float MaxHeight { get; init; } = 10;

    /// <summary>Coroutine that plays the animation and then destroys the object. No other code may move the object meanwhile.</summary>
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
