namespace Mobbi.CreativeBuilding;

/// <summary>Dance of all collected stars of a <see cref="StarController"/> after the last model.</summary>
sealed class StarDance(StarController stars, StarShade shade)
{
    /// <summary>Scale of the collected stars while they dance.</summary>
    const float DanceScale = 12;

    /// <summary>Scale of the collected stars in their slots.</summary>
    public const float RestScale = 3;

    const float DanceTime = 4;
    const float DanceFrequency = 3.5f;
    const float DanceSpeed = 2.5f;

    static readonly Wait starDelay = Wait.Seconds(.2f);

    /// <summary>Number of collected stars that have finished their dance.</summary>
    int starReady;

    public IEnumerator<Wait> Dance()
    {
        stars.soundController?.PlayAudio(stars.allStarsCollectionClip);
        stars.After(.7f, () => stars.soundController?.PlayAudio(stars.kidsCheer));
        for (int i = 0; i < stars.starCirclePoints.Length; i++)
        {
            // Each star that starts to dance makes the rest of the dark overlay lighter.
            shade.FadeOut();
            stars.RunCoroutine(DanceStar(i));
            yield return starDelay;
        }
    }

    IEnumerator<Wait> DanceStar(int index)
    {
        var star = stars.starCollectables[index].Transform;
        var particles = stars.starCollectablesShinyParticle[index];
        var dancingPlace = stars.starWavePoints[index].LocalPosition with { Z = 0 };
        yield return stars.Move(star, dancingPlace, new(DanceScale, DanceScale, 1), seconds: .6f);
        particles.Object.IsActive = true;
        yield return stars.Over(DanceTime, progress =>
        {
            float direction = MathF.Sin(DanceFrequency * progress * DanceTime);
            star.LocalPosition += new Vector3(0, Time.Delta * direction * DanceSpeed, 0);
        });
        yield return stars.Move(star, stars.starCollectablePosition[index].LocalPosition, new(RestScale), seconds: .75f);
        particles.Stop();
        starReady++;
        if (starReady == stars.starCollectables.Length) stars.referencePanel.AliveOrNull()?.LookBackThrough();
    }
}
