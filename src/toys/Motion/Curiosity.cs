namespace Toybox.Toys.Motion;

/// <summary>Idle behaviour that makes a toy glance to the left, to the right or at the camera at random intervals.</summary>
sealed class Curiosity(ToyRandom random)
{
    const float LookAtCameraChance = .4f;
    const float LookDistance = 5;

    static readonly FloatRange lookSeconds = (.7f, 2.1f);
    static readonly FloatRange pauseSeconds = (1.2f, 4.7f);

    /// <summary>Range of angles for glances to the left or right, in degrees.</summary>
    static readonly FloatRange sideAngles = (18, 48);

    /// <summary>Range of vertical slopes for glances up (positive) or down (negative).</summary>
    static readonly FloatRange slopes = (-.12f, .23f);

    float secondsLeft = random.Next((1, 5));
    bool isLooking;
    bool looksAtCamera;
    Vector3 direction;

    /// <summary>
    /// Advances the behaviour by one frame. Returns the world position that the toy should look at, or null to look straight ahead.
    /// </summary>
    /// <param name="seconds">Time since the last call, in seconds.</param>
    public Vector3? UpdateLookPoint(RiggedModelRenderer renderer, float seconds)
    {
        secondsLeft -= seconds;
        if (secondsLeft < 0) ChooseNextLook();
        if (!isLooking || renderer[Joint.Head] is not { } head || renderer[Joint.Body] is not { } body) return null;
        if (looksAtCamera && Camera.Main is { } camera) return camera.Transform.Position;
        return head.Position + LookDistance * body.DirectionToWorld(direction);
    }

    // Alternates between looking at a random point and looking straight ahead. Draws the same number of random values in both cases.
    void ChooseNextLook()
    {
        isLooking = !isLooking;
        secondsLeft = random.Next(isLooking ? lookSeconds : pauseSeconds);
        looksAtCamera = random.Next() < LookAtCameraChance;
        float side = random.Next() < .5f ? -1 : 1;
        var sideways = Angle.Direction(90 + side * random.Next(sideAngles));
        direction = new(sideways.X, random.Next(slopes), sideways.Y);
    }
}
