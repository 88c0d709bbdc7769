namespace Mobbi;

/// <summary>
/// Chooses where a character looks: at an object of interest, or at random positions in front of it and sometimes at the camera.
/// </summary>
public sealed class Attention(Component owner)
{
    /// <summary>
    /// Cosine of the angle between a character's forward direction and the camera, below which the character is seen from the side.
    /// </summary>
    const float SidewaysThreshold = .7f;

    /// <summary>Frequency of glances at the camera: on average, one in this number.</summary>
    const int CameraLookInterval = 5;

    // Coroutine that chooses random look targets for the character.
    Coroutine? randomLooking;

    // Coroutine that removes the character's temporary object of interest when its time is over.
    Coroutine? temporaryTimeout;
    Transform? objectOfInterest;
    bool isObjectTemporary;

    /// <summary>Object that the character looks at. Null to look around at random.</summary>
    public Transform? ObjectOfInterest
    {
        get => objectOfInterest;
        set => SetObjectOfInterest(value, isTemporary: false);
    }

    /// <summary>Random position to look at while there is no object of interest, in world space.</summary>
    public Vector3 RandomPosition { get; private set; }

    /// <summary>
    /// Minimum corner of the box from which random look-at positions are picked, in units relative to the character: X to its right, Y up,
    /// Z forwards.
    /// </summary>
    public Vector3 RangeMin { get; set; } = new(-10, 0, 1.5f);

    /// <summary>Maximum corner of the box from which random look-at positions are picked. See <see cref="RangeMin"/>.</summary>
    public Vector3 RangeMax { get; set; } = new(10, 3, 6);

    /// <summary>Minimum time before the character looks at another random position, in seconds.</summary>
    public float IntervalMin { get; set; } = 2.5f;

    /// <summary>Maximum time before the character looks at another random position, in seconds.</summary>
    public float IntervalMax { get; set; } = 4.5f;

    /// <summary>
    /// Clears the object of interest, so that the character looks around at random. Starts with a new position immediately.
    /// </summary>
    public void LookAround()
    {
        ObjectOfInterest = null;
        RestartRandomLooking();
    }

    /// <summary>
    /// Starts looking around at random when the character is enabled. Clears a temporary object of interest, but keeps a permanent one.
    /// </summary>
    public void ResumeLookingAround()
    {
        if (isObjectTemporary) ObjectOfInterest = null;
        RestartRandomLooking();
    }

    void RestartRandomLooking() => owner.Restart(ref randomLooking, LookAtRandomPositions());

    IEnumerator<Wait> LookAtRandomPositions()
    {
        bool wasLookingAtCamera = false;
        while (true)
        {
            bool isCameraNext = GameRandom.Range(0, CameraLookInterval) == 0;
            var camera = isCameraNext && !wasLookingAtCamera ? Camera.Main : null;
            wasLookingAtCamera = camera is not null;
            RandomPosition = camera?.Transform.Position ?? PickRandomPosition();
            yield return Wait.Seconds(GameRandom.Range(IntervalMin, IntervalMax));
        }
    }

    Vector3 PickRandomPosition()
    {
        float forwardOffset = GameRandom.Range(RangeMin.Z, RangeMax.Z);
        float sideOffset = GameRandom.Range(RangeMin.X, RangeMax.X);
        float height = GameRandom.Range(RangeMin.Y, RangeMax.Y);
        if (Camera.Main is { } camera) sideOffset = KeepFaceVisible(camera.Transform.Position, forwardOffset, sideOffset);
        var body = owner.Transform;
        return body.Position + body.Forward * forwardOffset + body.Right * sideOffset + Vector3.UnitY * height;
    }

    // Returns the side offset of the position at which the character looks. The sign is chosen so that the player does not see the back of
    // the head.
    float KeepFaceVisible(Vector3 cameraPosition, float forwardOffset, float sideOffset)
    {
        var body = owner.Transform;
        var toCamera = (cameraPosition - body.Position).Normalized();
        bool isSeenFromSide = Vector3.Dot(body.Forward, toCamera) < SidewaysThreshold;
        bool looksAway = Vector3.Dot(body.Forward * forwardOffset + body.Right * sideOffset, toCamera) < 0;
        if (!isSeenFromSide && !looksAway) return sideOffset;
        float towardsCamera = MathF.CopySign(sideOffset, Vector3.Dot(body.Right, toCamera));
        return Math.Clamp(towardsCamera, MathF.Min(RangeMin.X, RangeMax.X), MathF.Max(RangeMin.X, RangeMax.X));
    }

    /// <summary>Makes the character look at an object for a limited time, and then look around at random.</summary>
    /// <param name="overrideCurrent">Whether to replace the current object of interest, if there is one. If false, the call then has no
    /// effect.</param>
    public void LookAtFor(Transform newObject, float seconds, bool overrideCurrent)
    {
        if (ObjectOfInterest.IsAlive() && !overrideCurrent) return;
        SetObjectOfInterest(newObject, isTemporary: true);
        owner.After(ref temporaryTimeout, seconds, LookAround);
    }

    void SetObjectOfInterest(Transform? newObject, bool isTemporary)
    {
        objectOfInterest = newObject;
        isObjectTemporary = isTemporary;
    }

    /// <summary>Stops looking around at random when the character is disabled.</summary>
    public void StopLookingAround() => randomLooking?.Stop();
}
