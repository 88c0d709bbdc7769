namespace Mobbi.Cars;

/// <summary>Foam and wobbles of a car while the player scrubs it.</summary>
sealed class ScrubbingEffects
{
    /// <summary>Minimum time between two bursts of foam on the car, in seconds.</summary>
    const float sudCooldown = 8;

    /// <summary>Minimum time between two wobbles of the car, in seconds.</summary>
    const float shakeCooldown = .5f;

    /// <summary>Delay between the start of scrubbing and the car's first foam and wobble, in seconds.</summary>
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

    /// <summary>Counts the cooldowns down by one frame. Has no effect while the player does not scrub.</summary>
    public void Advance()
    {
        if (!isWiping) return;
        currentSudCooldown -= Time.Delta;
        currentShakeCooldown -= Time.Delta;
    }

    /// <summary>Covers the car with foam and makes it wobble, each only after its cooldown. Called when the sponge moves.</summary>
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
