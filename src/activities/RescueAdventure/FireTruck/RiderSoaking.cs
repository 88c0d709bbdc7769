namespace Mobbi.RescueAdventure;

/// <summary>Tracks how wet the police bike's rider is, and plays his reactions to the water.</summary>
sealed class RiderSoaking(PoliceBike bike)
{
    /// <summary>Spraying time after which the rider is soaked, in seconds.</summary>
    const float MaxSprayTime = 1;

    /// <summary>Minimum interval between the rider's reactions, in seconds.</summary>
    const float ReactionInterval = 1.5f;

    Coroutine? reaction;
    bool isHit;

    /// <summary>How long the rider has been sprayed so far, in seconds.</summary>
    float sprayTime;

    public bool IsAlmostDry => sprayTime < MaxSprayTime / 2;

    public bool IsSoaked => sprayTime > MaxSprayTime;

    /// <summary>Plays the splash effect and the rider's reaction. Called when the fire engine's water jet hits him.</summary>
    public void HandleHit()
    {
        isHit = true;
        if (!bike.splash.IsEmitting) bike.splash.Play();
        if (reaction is not { IsRunning: true }) bike.Restart(ref reaction, React());
    }

    /// <summary>Adds to the spraying time while the water is flowing, once it has hit the rider. Must be called once per frame.</summary>
    public void Update()
    {
        if (isHit && bike.game.firemanDurrin.IsSquirtingWater) sprayTime += Time.Delta;
    }

    /// <summary>Makes the rider dry again for the next appearance of the police bike.</summary>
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
