namespace Mobbi.NumberTrain;

/// <summary>Measures the train's speed, and its distance from its initial position on the track.</summary>
sealed class Speedometer(Transform train)
{
    /// <summary>Interval between speed measurements, in seconds.</summary>
    const float Interval = .05f;

    float initXPos;

    // X coordinate of the train at the last measurement.
    float prevXPos;

    double lastSpeedCheckTime;

    /// <summary>Signed speed of the train along the track, in units per second. Negative to the left.</summary>
    public float Speed { get; set; }

    /// <summary>Signed distance of the train from its initial position, in units. Negative to the left.</summary>
    public float Distance => train.Position.X - initXPos;

    /// <summary>Starts measuring from the train's current position.</summary>
    public void Start()
    {
        initXPos = train.Position.X;
        prevXPos = initXPos;
        lastSpeedCheckTime = Time.Now;
    }

    /// <summary>Excludes a teleport of the train over the given distance from the speed measurement.</summary>
    public void SkipJump(float distance) => prevXPos += distance;

    /// <summary>Updates the speed at a fixed interval. Called once per frame.</summary>
    public void Update()
    {
        double elapsed = Time.Now - lastSpeedCheckTime;
        if (elapsed <= Interval) return;
        Speed = (train.Position.X - prevXPos) / (float)elapsed;
        prevXPos = train.Position.X;
        lastSpeedCheckTime = Time.Now;
    }
}
