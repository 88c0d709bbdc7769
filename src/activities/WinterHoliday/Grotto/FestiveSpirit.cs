namespace Mobbi.WinterHoliday;

/// <summary>Festive spirit of Santa's reindeer. The higher its level, the more stars surround the reindeer.</summary>
sealed class FestiveSpirit(ParticleSystem bigStars, ParticleSystem starDust)
{
    // Emission rates at a high level, in particles per second.
    readonly float bigStarsRate = bigStars.Rate;
    readonly float starDustRate = starDust.Rate;

    // From 0 to 1.
    float level;
    float depleteRate = 1;

    /// <summary>Whether the level is high enough for the reindeer to rise.</summary>
    public bool IsHigh => level > .5f;

    /// <summary>Whether the level is so low that the floating reindeer lands.</summary>
    public bool HasRunOut => level <= .01f;

    /// <summary>Raises the level and emits a burst of stars.</summary>
    /// <param name="newDepleteRate">Multiplier of all losses from now on.</param>
    public void Raise(float amount, float newDepleteRate)
    {
        depleteRate = newDepleteRate;
        level = Math.Clamp(level + amount, 0, 1);
        bigStars.Emit((int)MathF.Round(bigStarsRate));
        starDust.Emit((int)MathF.Round(starDustRate));
    }

    /// <summary>Lowers the level. Called in each frame.</summary>
    public void Drain(float amount)
    {
        level = Math.Clamp(level - amount * depleteRate, 0, 1);
        float shine = Math.Clamp(2 * level, 0, 1);
        bigStars.Rate = bigStarsRate * shine;
        starDust.Rate = starDustRate * shine;
    }
}
