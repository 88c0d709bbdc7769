namespace Mobbi.Farm;

/// <summary>Water that a strawberry plant needs for its next growth stage. While the plant grows and rests, it needs none.</summary>
struct WaterNeed
{
    /// <summary>Time that the plant must be watered, in seconds.</summary>
    const float WateringTime = .3f;

    float wateringTimer;
    bool isNextStageReady;

    /// <summary>Whether the plant has been waiting for water, and has had enough now.</summary>
    public readonly bool IsMet => isNextStageReady && wateringTimer >= WateringTime;

    /// <summary>Starts to wait for water. Called when the plant is ready for its next growth stage.</summary>
    public void Begin()
    {
        wateringTimer = 0;
        isNextStageReady = true;
    }

    public void End() => isNextStageReady = false;

    public void Add(float seconds) => wateringTimer += seconds;
}
