namespace Toybox.Toys.Motion;

/// <summary>Makes a toy look to the left, to the right or at the camera, at random intervals.</summary>
sealed class Curiosity(ToyRandom random)
{
    const float LookAtCameraChance = .4f;
    const float LookDistance = 5;

    static readonly FloatRange lookSeconds = (.7f, 2.1f);
    static readonly FloatRange pauseSeconds = (1.2f, 4.7f);

    /// <summary>Angle of a look to the left or right, in degrees.</summary>
    static readonly FloatRange sideAngles = (18, 48);

    /// <summary>Vertical part of a look's direction.</summary>
    static readonly FloatRange slopes = (-.12f, .23f);

    float secondsLeft = random.Next((1, 5));
    bool isLooking;
    bool looksAtCamera;
    Vector3 direction;

    /// <summary>Returns the world position at which the toy should look, or null to look straight ahead.</summary>
    public Vector3? UpdateLookPoint(RiggedModelRenderer renderer, float seconds)
    {
        secondsLeft -= seconds;
        if (secondsLeft < 0) ChooseNextLook();
        if (!isLooking || renderer[Joint.Head] is not { } head || renderer[Joint.Body] is not { } body) return null;
        if (looksAtCamera && Camera.Main is { } camera) return camera.Transform.Position;
        return head.Position + LookDistance * body.DirectionToWorld(direction);
    }

    // Looks and pauses alternate. The numbers are also drawn for a pause, which does not need a direction.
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
