namespace Mobbi.FamilyCamping;

/// <summary>
/// Speed of the river on the canoe trip, as a factor of the speed at which the scenery scrolls. The canoes accelerate it, and it slows down
/// by itself.
/// </summary>
sealed class RiverCurrent
{
    /// <summary>Decrease of the speed per second while nobody paddles.</summary>
    const float Deceleration = .2f;

    /// <summary>Amount by which the water is slower than the scenery.</summary>
    const float WaterSpeedReduction = .15f;

    /// <summary>Speed factor to which the flowing river slows down.</summary>
    public float MinSpeed { get; set; } = .5f;

    /// <summary>Speed factor that the river cannot exceed.</summary>
    public float MaxSpeed { get; set; } = 1;

    /// <summary>Whether the river flows. Otherwise, the scenery stands still.</summary>
    public bool IsFlowing { get; private set; }

    /// <summary>Speed factor of the scenery and the obstacles.</summary>
    public float SceneSpeed { get; private set; }

    /// <summary>Speed factor of the water. Negative while the scenery stands still or scrolls slowly.</summary>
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

    /// <summary>Increases the speed factor by an amount.</summary>
    public void Accelerate(float amount) => SceneSpeed += amount;

    /// <summary>Makes the river lose speed. Called once per frame while nobody paddles.</summary>
    public void SlowDown() => SceneSpeed -= Deceleration * Time.Delta;

    /// <summary>Limits the speed after all changes of a frame, and updates the speed of the water.</summary>
    public void Update()
    {
        SceneSpeed = Math.Clamp(SceneSpeed, IsFlowing ? MinSpeed : 0, MaxSpeed);
        WaterSpeed = SceneSpeed - WaterSpeedReduction;
    }
}
