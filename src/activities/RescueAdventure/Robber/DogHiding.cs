namespace Mobbi.RescueAdventure;

/// <summary>Behaviour of the frightened police dog: it runs off-screen, hides there, and comes back after a while.</summary>
sealed class DogHiding(PoliceDog dog)
{
    /// <summary>How long the dog hides off-screen, in seconds.</summary>
    public const float HideTime = 2;

    /// <summary>Distance between the hidden dog and the edge of the screen, in units.</summary>
    const float OffscreenMargin = 2;

    /// <summary>Speed multiplier of the frightened dog.</summary>
    const float ScaredSpeedFactor = 1.3f;

    /// <summary>Whether the dog is hiding off-screen.</summary>
    public bool isHidden { get; private set; }

    static float ScreenCentreX => Camera.Main?.Transform.Position.X ?? 0;

    Transform Body => dog.Transform;

    /// <summary>Coroutine that makes the dog run off-screen, away from a danger. Waits until its frightened animation has ended.</summary>
    public IEnumerator<Wait> RunOffscreen(Transform danger)
    {
        while (dog.IsStartled) yield return Wait.NextFrame;
        var target = GetPosition(isRight: Body.Position.X > danger.Position.X);
        var direction = (target - Body.Position).With(y: 0).Normalized();
        if (direction != default) Body.Rotation = Angle.LookRotation(direction);
        dog.PlayOnce(dog.moanClip);
        try
        {
            while (Vector3.Dot(direction, target - Body.Position) > 0)
            {
                dog.CurrentWalkSpeed = dog.RunSpeed;
                Body.Position += direction * (dog.RunSpeed * ScaredSpeedFactor * Time.Delta);
                yield return Wait.NextFrame;
            }
        }
        finally { dog.CurrentWalkSpeed = 0; }
        isHidden = true;
    }

    /// <summary>Places the hidden dog just outside the nearest edge of the screen, ready to run back into view.</summary>
    public void Reappear()
    {
        Body.Position = GetPosition(isRight: Body.Position.X > ScreenCentreX);
        isHidden = false;
    }

    /// <summary>Returns the dog's off-screen hiding position.</summary>
    /// <param name="isRight">Whether to hide on the right of the screen instead of the left.</param>
    Vector3 GetPosition(bool isRight)
    {
        var centre = new Vector3(ScreenCentreX, dog.floorLevel, dog.zPos);
        var edge = isRight
            ? Animal.ScreenRightPosition(centre).Add(x: OffscreenMargin)
            : Animal.ScreenLeftPosition(centre).Add(x: -OffscreenMargin);
        return edge with { Y = dog.floorLevel };
    }
}
