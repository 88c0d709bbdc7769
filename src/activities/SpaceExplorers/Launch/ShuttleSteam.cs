namespace Mobbi.SpaceExplorers;

/// <summary>Steam of the shuttle's engines on the launch pad, which comes out below, to both sides and towards the viewer.</summary>
/// <param name="below">Particle systems below the shuttle.</param>
/// <param name="sideways">Particle systems to the left and the right.</param>
/// <param name="front">Particle systems that point towards the viewer.</param>
sealed class ShuttleSteam(ParticleSystem[] below, ParticleSystem[] sideways, ParticleSystem[] front)
{
    /// <summary>Gravity of the steam on the ground. Negative, so that the steam rises.</summary>
    const float RisingGravity = -.02f;

    /// <summary>Gravity of the steam during the ascent. Positive, so that the steam falls behind the shuttle.</summary>
    const float FallingGravity = .2f;

    readonly ParticleSystem[] all = [.. below, .. sideways, .. front];

    /// <summary>Sets the emission rates of all particle systems.</summary>
    public void Emit(SteamRates rates)
    {
        foreach (var steam in below) steam.Rate = rates.Below;
        foreach (var steam in sideways) steam.Rate = rates.Sideways;
        foreach (var steam in front) steam.Rate = rates.Front;
    }

    /// <summary>Sets whether the steam falls behind the ascending shuttle. Otherwise, it rises from the ground.</summary>
    public void SetFalling(bool isFalling)
    {
        foreach (var steam in below) steam.Gravity = isFalling ? FallingGravity : RisingGravity;
    }

    /// <summary>Coroutine that emits a dense cloud for a second, and then returns to the previous rates.</summary>
    /// <param name="rate">Emission rate of the cloud, in particles per second for each particle system.</param>
    public IEnumerator<Wait> Burst(float rate)
    {
        float[] previousRates = [.. all.Select(static steam => steam.Rate)];
        foreach (var steam in all) steam.Rate = rate;
        yield return Wait.Seconds(1);
        for (int i = 0; i < previousRates.Length; i++) all[i].Rate = previousRates[i];
    }
}
