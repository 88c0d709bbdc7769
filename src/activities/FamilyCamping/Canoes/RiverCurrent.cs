namespace Mobbi.FamilyCamping;

/// <summary>
/// Speed of the river on the canoe trip, relative to <see cref="GorgeScenery.MaxSpeed"/>. Paddling increases the speed, and it decreases by
/// itself.
/// </summary>
sealed class RiverCurrent
{
    /// <summary>Decrease of the river's speed factor per second while nobody paddles.</summary>
    const float Deceleration = .2f;

    /// <summary>Difference between the speed factors of the scenery and the water.</summary>
    const float WaterSpeedReduction = .15f;

    /// <summary>Minimum speed factor of the river while it flows.</summary>
    public float MinSpeed { get; set; } = .5f;

    /// <summary>Maximum speed factor of the river.</summary>
    public float MaxSpeed { get; set; } = 1;

    /// <summary>Whether the river flows. Otherwise, the scenery stands still.</summary>
    public bool IsFlowing { get; private set; }

    /// <summary>Current speed factor of the scenery and the obstacles.</summary>
    public float SceneSpeed { get; private set; }

    /// <summary>Current speed factor of the water. Negative while the scenery stands still or scrolls slowly.</summary>
    public float WaterSpeed { get; private set; } = -WaterSpeedReduction;

    /// <summary>Makes the river flow at its minimum speed.</summary>
    public void Start()
    {
        IsFlowing = true;
        SceneSpeed = MinSpeed;
    }

    /// <summary>Stops the river immediately.</summary>
    public void Stop()
    {
        IsFlowing = false;
        SceneSpeed = 0;
    }

    /// <summary>Increases the speed factor of the river by an amount.</summary>
    public void Accelerate(float amount) => SceneSpeed += amount;

    /// <summary>Reduces the speed of the river. Called once per frame while nobody paddles.</summary>
    public void SlowDown() => SceneSpeed -= Deceleration * Time.Delta;

    /// <summary>Clamps the river's speed after all changes of a frame, and updates the speed of the water.</summary>
    public void Update()
    {
        SceneSpeed = Math.Clamp(SceneSpeed, IsFlowing ? MinSpeed : 0, MaxSpeed);
        WaterSpeed = SceneSpeed - WaterSpeedReduction;
    }
}
