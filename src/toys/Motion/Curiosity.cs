namespace Toybox.Toys.Motion;

/// <summary>Makes a toy look to the left, to the right or at the camera, at random intervals.</summary>
sealed class Curiosity
{
    // Durations of looks at something and of the pauses between them. The extra time is random.
    const float MinLookSeconds = .7f;
    const float ExtraLookSeconds = 1.4f;
    const float MinPauseSeconds = 1.2f;
    const float ExtraPauseSeconds = 3.5f;

    const float LookAtCameraChance = .4f;

    const float LookDistance = 5;

    // Angle of a look to the left or right, in degrees. The extra angle is random.
    const float MinSideAngle = 18;
    const float ExtraSideAngle = 30;

    // Constants of the linear congruential generator.
    const uint RandomMultiplier = 1664525;
    const uint RandomIncrement = 1013904223;

    uint randomState;
    float secondsLeft;
    bool isLooking;
    bool looksAtCamera;
    Vector3 direction;

    /// <summary>Returns the next number from 0 to 1 in the toy's own random sequence. Uses a linear congruential generator.</summary>
    public float NextRandom()
    {
        randomState = randomState * RandomMultiplier + RandomIncrement;
        return (randomState >> 8) / (float)0x1000000;
    }

    /// <summary>Seeds the random sequence by the toy's position, so that toys behave differently, but the same in each run.</summary>
    /// <param name="characterIndex">Number that distinguishes toys at the same position.</param>
    public void Initialise(Vector3 position, int characterIndex)
    {
        randomState = (uint)ToHash(position.X) * 31 + (uint)ToHash(position.Z) * 17 + (uint)characterIndex * 7919;
        secondsLeft = 1 + 4 * NextRandom();
    }

    /// <summary>Returns the world position at which the toy should look, or null to look straight ahead.</summary>
    public Vector3? UpdateLookPoint(RiggedModelRenderer renderer, float seconds)
    {
        secondsLeft -= seconds;
        if (secondsLeft < 0) ChooseNextLook();
        if (!isLooking || renderer[Joint.Head] is not { } head || renderer[Joint.Body] is not { } body) return null;
        if (looksAtCamera && Camera.Main is { } camera) return camera.Transform.Position;
        return head.Position + LookDistance * body.DirectionToWorld(direction);
    }

    // Starts or ends a look at something, and chooses its duration and its direction.
    void ChooseNextLook()
    {
        isLooking = !isLooking;
        var (minSeconds, extraSeconds) = isLooking ? (MinLookSeconds, ExtraLookSeconds) : (MinPauseSeconds, ExtraPauseSeconds);
        secondsLeft = minSeconds + extraSeconds * NextRandom();
        looksAtCamera = NextRandom() < LookAtCameraChance;
        float side = NextRandom() < .5f ? -1 : 1;
        var sideways = Angle.Direction(90 + side * (MinSideAngle + ExtraSideAngle * NextRandom()));
        direction = new(sideways.X, .35f * NextRandom() - .12f, sideways.Y);
    }

    static int ToHash(float value) => (int)(value * 1000);
}
