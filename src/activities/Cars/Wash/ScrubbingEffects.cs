namespace Mobbi.Cars;

/// <summary>Foam and wobble effects on a car while the player scrubs it.</summary>
sealed class ScrubbingEffects
{
    /// <summary>Minimum time between bursts of foam on the car, in seconds.</summary>
    const float sudCooldown = 8;

    /// <summary>Minimum time between wobbles of the car, in seconds.</summary>
    const float shakeCooldown = .5f;

    /// <summary>Delay before the car's first foam and wobble when scrubbing starts, in seconds.</summary>
    const float FirstCooldown = .3f;

    float currentSudCooldown;
    float currentShakeCooldown;
    bool isWiping;

    public void Start()
    {
        isWiping = true;
        currentSudCooldown = FirstCooldown;
        currentShakeCooldown = FirstCooldown;
    }

    public void Stop() => isWiping = false;

    /// <summary>Counts the cooldowns down by one frame. Has no effect unless the player is scrubbing.</summary>
    public void Advance()
    {
        if (!isWiping) return;
        currentSudCooldown -= Time.Delta;
        currentShakeCooldown -= Time.Delta;
    }

    /// <summary>
    /// Covers the car with foam and makes it wobble, each only if its cooldown is over. Called in each frame in which the player scrubs.
    /// </summary>
    public void ApplyTo(CarWashCar car)
    {
        if (currentSudCooldown <= 0)
        {
            car.StartCarSuds();
            currentSudCooldown = sudCooldown;
        }
        if (currentShakeCooldown > 0) return;
        car.Shake();
        currentShakeCooldown = shakeCooldown;
    }
}
