namespace Mobbi.WinterHoliday;

/// <summary>
/// Festive spirit level that keeps Santa's reindeer airborne. The higher the level, the more stars surround the reindeer.
/// </summary>
sealed class FestiveSpirit(ParticleSystem bigStars, ParticleSystem starDust)
{
    // Emission rates of the star effects at a high level, in particles per second.
    readonly float bigStarsRate = bigStars.Rate;
    readonly float starDustRate = starDust.Rate;

    // Current level, from 0 to 1.
    float level;
    float depleteRate = 1;

    /// <summary>Whether the level is high enough for the reindeer to take off.</summary>
    public bool IsHigh => level > .5f;

    /// <summary>Whether the level is so low that an airborne reindeer has to land.</summary>
    public bool HasRunOut => level <= .01f;

    /// <summary>Raises the festive spirit level and emits a burst of stars.</summary>
    /// <param name="newDepleteRate">Multiplier for the drain rate from now on.</param>
    /// <param name="amount">Amount to add to the level, from 0 to 1.</param>
    public void Raise(float amount, float newDepleteRate)
    {
        depleteRate = newDepleteRate;
        level = Math.Clamp(level + amount, 0, 1);
        bigStars.Emit((int)MathF.Round(bigStarsRate));
        starDust.Emit((int)MathF.Round(starDustRate));
    }

    /// <summary>Lowers the festive spirit level. Called every frame.</summary>
    /// <param name="amount">Amount to subtract, from 0 to 1, before the current drain rate multiplier is applied.</param>
    public void Drain(float amount)
    {
        level = Math.Clamp(level - amount * depleteRate, 0, 1);
        float shine = Math.Clamp(2 * level, 0, 1);
        bigStars.Rate = bigStarsRate * shine;
        starDust.Rate = starDustRate * shine;
    }
}
