using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Stars in the sky, one for each finished bedtime. When all stars are there, they dance in a ring and disappear, and the player starts
/// again.
/// </summary>
public sealed class StarRewards : Component
{
    const float NextStarDelay = .3f;
    const float DegreesPerSecond = 120;

    /// <summary>All stars, in the order in which they appear.</summary>
    public NightSkyStar[] nightSkyStarCollectables = [];

    /// <summary>Position of each star in the sky.</summary>
    public Transform[] nightSkyStarPositions = [];

    /// <summary>Position of each star in the ring in which the stars dance.</summary>
    public Transform[] starCelebrationPositions = [];

    /// <summary>Centre of the ring, and parent of the positions in it.</summary>
    public Transform starCelebrationCenter = null!;

    /// <summary>Number of stars in the sky.</summary>
    public int StarCount { get; private set; }

    public Vector3 NextStarPosition => nightSkyStarPositions[StarCount].Position;

    /// <summary>Adds a star to the sky. The last star starts the celebration, which this coroutine also waits for.</summary>
    public IEnumerator<Wait> ShowInNightSky()
    {
        nightSkyStarCollectables[StarCount].Appear(NextStarPosition);
        StarCount = (StarCount + 1) % nightSkyStarCollectables.Length;
        if (StarCount > 0) yield break;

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
        yield return Over(4, _ => starCelebrationCenter.Rotate(z: DegreesPerSecond * Time.Delta));

        var leaving = nightSkyStarCollectables.ToList();
        GameRandom.Shuffle(leaving);
        foreach (var star in leaving)
        {
            star.Disappear();
            yield return Wait.Seconds(NextStarDelay);
        }
    }
}
