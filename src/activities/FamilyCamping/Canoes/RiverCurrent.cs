namespace Mobbi.FamilyCamping;

/// <summary>
/// Speed of the river on the canoe trip, as a multiplier of <see cref="GorgeScenery.MaxSpeed"/>. Paddling raises it, and it drops again by
/// itself.
/// </summary>
sealed class RiverCurrent
{
    /// <summary>Decrease in the river's speed multiplier per second while nobody is paddling.</summary>
    const float Deceleration = .2f;

    /// <summary>Amount by which the water's speed multiplier is lower than the scenery's.</summary>
    const float WaterSpeedReduction = .15f;

    /// <summary>Minimum speed multiplier while the river is flowing.</summary>
    public float MinSpeed { get; set; } = .5f;

    /// <summary>Maximum speed multiplier of the river.</summary>
    public float MaxSpeed { get; set; } = 1;

    /// <summary>Whether the river is flowing. If not, the scenery stands still.</summary>
    public bool IsFlowing { get; private set; }

    /// <summary>Current speed multiplier of the scenery and the obstacles.</summary>
    public float SceneSpeed { get; private set; }

    /// <summary>
    /// Current speed multiplier of the water. Slightly lower than that of the scenery, so negative while the scenery stands still.
    /// </summary>
    public float WaterSpeed { get; private set; } = -WaterSpeedReduction;

    /// <summary>Starts the river at its minimum speed.</summary>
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

    /// <summary>Increases the river's speed multiplier by an amount.</summary>
    public void Accelerate(float amount) => SceneSpeed += amount;

    /// <summary>Gradually slows the river down. Call once per frame while nobody is paddling.</summary>
    public void SlowDown() => SceneSpeed -= Deceleration * Time.Delta;

    /// <summary>Clamps the river's speed and updates the water's speed. Call once per frame, after all other speed changes.</summary>
    public void Update()
    {
        SceneSpeed = Math.Clamp(SceneSpeed, IsFlowing ? MinSpeed : 0, MaxSpeed);
        WaterSpeed = SceneSpeed - WaterSpeedReduction;
    }
}
