namespace Mobbi.RescueAdventure;

/// <summary>Speed of the moving traffic at the pedestrian crossing. The first vehicles on the empty road are faster.</summary>
sealed class TrafficSpeed(StopAndGoController game)
{
    /// <summary>Speed multiplier of the first vehicles.</summary>
    const float InitialMultiplier = 1.65f;

    /// <summary>X coordinate of the front vehicle at which the speed multiplier starts to decrease to 1.</summary>
    const float SlowDownStartX = 7.25f;

    const float MultiplierLossPerSecond = .65f;

    /// <summary>Time in which the vehicles reach their speed when they start, in seconds.</summary>
    const float StartSeconds = .2f;

    /// <summary>Speed of the starting vehicles above the normal speed, in units per second.</summary>
    const float StartBoost = .3f;

    /// <summary>Time in which the vehicles return to the normal speed after the start, in seconds.</summary>
    const float SettleSeconds = .5f;

    float multiplier = InitialMultiplier;
    Coroutine? change;

    /// <summary>Current speed of the traffic, in units per second.</summary>
    public float currentVehicleSpeed { get; private set; }

    /// <summary>Current speed of the starting traffic, which is faster on the empty road, in units per second.</summary>
    public float CurrentOnEmptyRoad => currentVehicleSpeed * multiplier;

    /// <summary>Resets the speed multiplier, so that the next vehicles drive faster onto the empty road.</summary>
    public void ResetMultiplier() => multiplier = InitialMultiplier;

    /// <summary>Accelerates the vehicles from a standstill.</summary>
    public void Start()
    {
        currentVehicleSpeed = 0;
        ChangeTo(game.normalSpeed + StartBoost, StartSeconds);
    }

    /// <summary>Returns the vehicles to the normal speed after the start.</summary>
    public void ChangeToNormal() => ChangeTo(game.normalSpeed, SettleSeconds);

    /// <summary>Stops accelerating or slowing down, and keeps the current speed.</summary>
    public void StopChanging() => change?.Stop();

    /// <summary>Decreases the speed multiplier by one frame if the front vehicle has come far enough.</summary>
    public void DecreaseMultiplier(float frontX)
    {
        if (frontX > SlowDownStartX && multiplier > 1) multiplier -= MultiplierLossPerSecond * Time.Delta;
    }

    void ChangeTo(float target, float seconds)
    {
        float start = currentVehicleSpeed;
        game.Over(ref change, seconds, progress => currentVehicleSpeed = float.Lerp(start, target, progress));
    }
}
