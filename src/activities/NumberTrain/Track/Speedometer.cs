namespace Mobbi.NumberTrain;

/// <summary>Measures the speed of the train, and the distance that it has travelled along the track.</summary>
sealed class Speedometer(Transform train)
{
    /// <summary>Interval at which the speed of the train is measured, in seconds.</summary>
    const float Interval = .05f;

    float initXPos;

    // X coordinate of the train at the last measurement.
    float prevXPos;

    double lastSpeedCheckTime;

    /// <summary>Speed along the track, in units per second. Negative if the train drives to the left.</summary>
    public float Speed { get; set; }

    /// <summary>Signed distance of the train from its initial position, in units. Negative to the left.</summary>
    public float Distance => train.Position.X - initXPos;

    /// <summary>Starts the measurements at the current position of the train.</summary>
    public void Start()
    {
        initXPos = train.Position.X;
        prevXPos = initXPos;
        lastSpeedCheckTime = Time.Now;
    }

    /// <summary>Ignores a teleport of the train by the given distance, so that it does not count as speed.</summary>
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
