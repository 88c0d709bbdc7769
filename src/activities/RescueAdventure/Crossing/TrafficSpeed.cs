namespace Mobbi.RescueAdventure;

/// <summary>Speed of the traffic at the pedestrian crossing. The first vehicles drive faster, to fill the empty road.</summary>
sealed class TrafficSpeed(StopAndGoController game)
{
    /// <summary>Speed multiplier of the first vehicles on the empty road.</summary>
    const float InitialMultiplier = 1.65f;

    /// <summary>X coordinate of the front vehicle beyond which the speed multiplier decreases to 1.</summary>
    const float SlowDownStartX = 7.25f;

    const float MultiplierLossPerSecond = .65f;

    /// <summary>Duration of the acceleration from a standstill, in seconds.</summary>
    const float StartSeconds = .2f;

    /// <summary>Extra speed of the traffic when it starts, in units per second. Added to the normal speed.</summary>
    const float StartBoost = .3f;

    /// <summary>Time that the traffic takes to return to normal speed after the start, in seconds.</summary>
    const float SettleSeconds = .5f;

    float multiplier = InitialMultiplier;
    Coroutine? change;

    /// <summary>Current speed of the traffic, in units per second. Does not include the speed multiplier.</summary>
    public float currentVehicleSpeed { get; private set; }

    /// <summary>Current speed of the traffic with the speed multiplier for the empty road, in units per second.</summary>
    public float CurrentOnEmptyRoad => currentVehicleSpeed * multiplier;

    /// <summary>Resets the speed multiplier, so that the next vehicles quickly fill the empty road.</summary>
    public void ResetMultiplier() => multiplier = InitialMultiplier;

    /// <summary>Accelerates the traffic from a standstill.</summary>
    public void Start()
    {
        currentVehicleSpeed = 0;
        ChangeTo(game.normalSpeed + StartBoost, StartSeconds);
    }

    /// <summary>Gradually returns the traffic to its normal speed after the start.</summary>
    public void ChangeToNormal() => ChangeTo(game.normalSpeed, SettleSeconds);

    /// <summary>Cancels the current speed change, and keeps the speed reached so far.</summary>
    public void StopChanging() => change?.Stop();

    /// <summary>
    /// Gradually decreases the speed multiplier once the front vehicle has come far enough. Must be called once per frame.
    /// </summary>
    /// <param name="frontX">X coordinate of the front vehicle.</param>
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
