namespace Mobbi.RescueAdventure;

/// <summary>Behaviour of the frightened police dog: it runs off the screen, hides there, and comes back after a while.</summary>
sealed class DogHiding(PoliceDog dog)
{
    /// <summary>Time that the dog hides off the screen, in seconds.</summary>
    public const float HideTime = 2;

    /// <summary>Distance from the edge of the screen at which the dog hides, in units.</summary>
    const float OffscreenMargin = 2;

    /// <summary>Multiplier for the dog's running speed while it is frightened.</summary>
    const float ScaredSpeedFactor = 1.3f;

    /// <summary>Whether the dog is hiding off the screen.</summary>
    public bool isHidden { get; private set; }

    static float ScreenCentreX => Camera.Main?.Transform.Position.X ?? 0;

    Transform Body => dog.Transform;

    /// <summary>Makes the dog run off the screen, away from a danger, at the end of its frightened animation.</summary>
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

    /// <summary>Places the dog just outside the nearer edge of the screen, so that it can run back into view.</summary>
    public void Reappear()
    {
        Body.Position = GetPosition(isRight: Body.Position.X > ScreenCentreX);
        isHidden = false;
    }

    /// <summary>Returns the position off the screen at which the dog hides.</summary>
    /// <param name="isRight">Whether the dog hides to the right of the screen, and not to the left.</param>
    Vector3 GetPosition(bool isRight)
    {
        var centre = new Vector3(ScreenCentreX, dog.floorLevel, dog.zPos);
        var edge = isRight
            ? Animal.ScreenRightPosition(centre).Add(x: OffscreenMargin)
            : Animal.ScreenLeftPosition(centre).Add(x: -OffscreenMargin);
        return edge with { Y = dog.floorLevel };
    }
}
