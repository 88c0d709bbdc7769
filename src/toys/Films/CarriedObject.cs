namespace Toybox.Toys.Films;

using static Toybox.Curves;

/// <summary>Object that the hand in a tutorial video carries onto the screen and drops. Lands with a small bounce.</summary>
/// <param name="startTime">Time at which the hand appears with the object, in seconds.</param>
/// <param name="target">Local position where the object lands.</param>
sealed class CarriedObject(SceneObject sceneObject, float startTime, Vector3 target)
{
    // Time between the appearance of the hand and the arrival of the object at its target, in seconds.
    const float ArrivalDelay = 1.3f;
    const float ReleaseDelay = 1.4f;
    const float FallSeconds = .2f;
    const float LandingDelay = ReleaseDelay + FallSeconds;

    // Time between the appearance of the hand and its disappearance from the screen, in seconds.
    const float RetreatDelay = 2.3f;

    static readonly Vector3 start = new(5, 1, -8);

    // Position of the hand, relative to the object that it holds.
    static readonly Vector3 gripOffset = new(.2f, .9f, -1.2f);

    readonly Vector3 releasePosition = target + new Vector3(0, .9f, 0);

    public static float GetLandingTime(float startTime) => startTime + LandingDelay;

    public void ShowAt(float time)
    {
        sceneObject.IsActive = time > startTime;
        sceneObject.Transform.LocalPosition = GetPosition(time - startTime);
        sceneObject.Transform.LocalEulerAngles = new(0, 0, 14 * Arc(time - startTime, 0, ArrivalDelay));
        Squash(sceneObject, GetImpact(time));
    }

    /// <summary>Returns whether the hand is holding the object at the given time in the video.</summary>
    public bool IsHeldAt(float time) => time > startTime && time < startTime + ReleaseDelay;

    /// <summary>Returns the strength of the landing bounce at the given time in the video.</summary>
    public float GetImpact(float time) => DampedOscillation(time - startTime - LandingDelay);

    /// <summary>
    /// Returns the position of the hand at the given time in the video. After dropping the object, the hand leaves the screen.
    /// </summary>
    public Vector3 GetHandPosition(float time, Vector3 offScreen)
    {
        float age = time - startTime;
        var holdingPosition = GetPosition(MathF.Min(age, ReleaseDelay)) + gripOffset;
        return Vector3.Lerp(holdingPosition, offScreen, InterpolateKeys(age, (LandingDelay, 0), (RetreatDelay, 1)));
    }

    /// <summary>Squashes an object as if something had landed on it. Negative amounts stretch it.</summary>
    public static void Squash(SceneObject sceneObject, float amount) =>
        sceneObject.Transform.LocalScale = new(1 + .07f * amount, 1 - .14f * amount, 1 + .07f * amount);

    Vector3 GetPosition(float age)
    {
        if (age > LandingDelay) return target;
        if (age > ReleaseDelay) return GetFallingPosition(age - ReleaseDelay);
        return GetCarriedPosition(age);
    }

    Vector3 GetFallingPosition(float time) => Vector3.Lerp(releasePosition, target, time / FallSeconds);

    // Returns the position of the object while the hand carries it in an arc, and holds it still for a moment before the release.
    Vector3 GetCarriedPosition(float time)
    {
        float arcHeight = 1.6f * Arc(time, 0, ArrivalDelay);
        return Vector3.Lerp(start, releasePosition, InterpolateKeys(time, (0, 0), (ArrivalDelay, 1))) + new Vector3(0, arcHeight, 0);
    }
}
