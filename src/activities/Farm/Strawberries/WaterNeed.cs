namespace Mobbi.Farm;

/// <summary>Tracks whether a strawberry plant has had enough water for its next growth stage.</summary>
struct WaterNeed
{
    /// <summary>Watering time needed for a growth stage, in seconds.</summary>
    const float WateringTime = .3f;

    float wateringTimer;
    bool isNextStageReady;

    /// <summary>Whether the plant can grow: it is ready for its next growth stage and has had enough water.</summary>
    public readonly bool IsMet => isNextStageReady && wateringTimer >= WateringTime;

    /// <summary>Starts waiting for water. Called when the plant is ready for its next growth stage.</summary>
    public void Begin()
    {
        wateringTimer = 0;
        isNextStageReady = true;
    }

    public void End() => isNextStageReady = false;

    public void Add(float seconds) => wateringTimer += seconds;
}
