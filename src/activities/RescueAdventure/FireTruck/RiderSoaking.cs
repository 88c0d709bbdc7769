namespace Mobbi.RescueAdventure;

/// <summary>Tracks how long the player has sprayed the police bike's rider with water, and plays the rider's reactions.</summary>
sealed class RiderSoaking(PoliceBike bike)
{
    /// <summary>Total spraying time after which the rider counts as soaked, in seconds.</summary>
    const float MaxSprayTime = 1;

    /// <summary>Minimum interval between two reactions of the rider, in seconds.</summary>
    const float ReactionInterval = 1.5f;

    Coroutine? reaction;
    bool isHit;

    /// <summary>Total time that the player has sprayed the rider, in seconds.</summary>
    float sprayTime;

    public bool IsAlmostDry => sprayTime < MaxSprayTime / 2;

    public bool IsSoaked => sprayTime > MaxSprayTime;

    /// <summary>Starts the splash effect and the rider's reaction. Called when the water jet of the fire engine hits the rider.</summary>
    public void HandleHit()
    {
        isHit = true;
        if (!bike.splash.IsEmitting) bike.splash.Play();
        if (reaction is not { IsRunning: true }) bike.Restart(ref reaction, React());
    }

    /// <summary>Increases the spraying time while the water is flowing, once it has hit the rider. Called every frame.</summary>
    public void Update()
    {
        if (isHit && bike.game.firemanDurrin.IsSquirtingWater) sprayTime += Time.Delta;
    }

    /// <summary>Resets the spraying time before the next appearance of the police bike.</summary>
    public void Dry()
    {
        sprayTime = 0;
        isHit = false;
    }

    IEnumerator<Wait> React()
    {
        bike.Wink();
        bike.aSourceOneShotMan.PlayOneShot(GameRandom.Pick(bike.policemanHitByWaterSounds));
        yield return Wait.Seconds(ReactionInterval);
    }
}
