using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Component that controls the stars in the night sky, one for each animal that the player has put to bed. When the sky is full, the stars
/// dance in a ring and disappear, and the collection starts again.
/// </summary>
public sealed class StarRewards : Component
{
    const float CircleSeconds = 4;
    const float NextStarDelay = .3f;
    const float DegreesPerSecond = 120;

    /// <summary>All stars of the night sky, in the order in which the player earns them.</summary>
    public NightSkyStar[] nightSkyStarCollectables = [];

    /// <summary>Position of each star in the night sky.</summary>
    public Transform[] nightSkyStarPositions = [];

    /// <summary>Position of each star in the ring in which the stars dance.</summary>
    public Transform[] starCelebrationPositions = [];

    /// <summary>Centre of the ring in which the stars dance, and parent of <see cref="starCelebrationPositions"/>.</summary>
    public Transform starCelebrationCenter = null!;

    /// <summary>Number of stars that the player has earned and that are now in the sky.</summary>
    public int StarCount { get; private set; }

    public Vector3 NextStarPosition => nightSkyStarPositions[StarCount].Position;

    /// <summary>
    /// Coroutine that adds a star to the night sky. The last star starts the celebration, which the coroutine also waits for.
    /// </summary>
    public IEnumerator<Wait> ShowNextStar()
    {
        nightSkyStarCollectables[StarCount].Appear(NextStarPosition);
        StarCount = (StarCount + 1) % nightSkyStarCollectables.Length;
        if (StarCount == 0) yield return Wait.For(CelebrateFullSky());
    }

    IEnumerator<Wait> CelebrateFullSky()
    {
        foreach (var (star, target) in nightSkyStarCollectables.Zip(starCelebrationPositions))
        {
            star.RunCoroutine(star.StarTransitionToCelebrationPosition(target));
            yield return Wait.Seconds(NextStarDelay);
        }

        yield return Wait.Seconds(NextStarDelay);
        yield return Wait.For(CelebrateInCircle());
    }

    IEnumerator<Wait> CelebrateInCircle()
    {
        foreach (var star in nightSkyStarCollectables) star.ToggleParticles(2, state: true);
        TimeForBedSceneController.Instance.PlaySFX(AudioSFX.Star_Celebration);
        yield return Over(CircleSeconds, _ => starCelebrationCenter.Rotate(z: DegreesPerSecond * Time.Delta));

        var leaving = nightSkyStarCollectables.ToList();
        GameRandom.Shuffle(leaving);
        foreach (var star in leaving)
        {
            star.Disappear();
            yield return Wait.Seconds(NextStarDelay);
        }
    }
}
