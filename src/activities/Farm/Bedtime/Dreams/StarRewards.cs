using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Component that controls the stars in the night sky, one for each animal that the player has put to bed. When the sky is full, the stars
/// dance in a ring and disappear, and the collection starts again.
/// </summary>
public sealed class StarRewards : Component
{
    static readonly Wait nextStarDelay = Wait.Seconds(.3f);

    /// <summary>All stars of the night sky, in the order in which the player earns them.</summary>
    public NightSkyStar[] stars = [];

    /// <summary>Position of each star in the night sky.</summary>
    public Transform[] skyPositions = [];

    /// <summary>Position of each star in the ring in which the stars dance.</summary>
    public Transform[] ringPositions = [];

    /// <summary>Parent of <see cref="ringPositions"/>. It rotates while the stars dance in a ring.</summary>
    public Transform ring = null!;

    /// <summary>Number of stars that the player has earned and that are now in the sky.</summary>
    public int StarCount { get; private set; }

    public Vector3 NextStarPosition => skyPositions[StarCount].Position;

    /// <summary>
    /// Coroutine that adds a star to the night sky. The last star starts the celebration, which the coroutine also waits for.
    /// </summary>
    public IEnumerator<Wait> ShowNextStar()
    {
        stars[StarCount].Appear(NextStarPosition);
        StarCount = (StarCount + 1) % stars.Length;
        if (StarCount == 0) yield return Wait.For(CelebrateFullSky());
    }

    IEnumerator<Wait> CelebrateFullSky()
    {
        yield return Wait.For(FlyIntoRing());
        yield return nextStarDelay;
        yield return Wait.For(DanceInRing());
        yield return Wait.For(HideStars());
    }

    IEnumerator<Wait> FlyIntoRing()
    {
        foreach (var (star, place) in stars.Zip(ringPositions))
        {
            star.RunCoroutine(star.StarTransitionToCelebrationPosition(place));
            yield return nextStarDelay;
        }
    }

    IEnumerator<Wait> DanceInRing()
    {
        const float Seconds = 4;
        const float DegreesPerSecond = 120;
        foreach (var star in stars) star.ToggleParticles(2, state: true);
        TimeForBedSceneController.Instance.PlaySFX(AudioSFX.Star_Celebration);
        yield return Over(Seconds, _ => ring.Rotate(z: DegreesPerSecond * Time.Delta));
    }

    IEnumerator<Wait> HideStars()
    {
        var leaving = stars.ToList();
        GameRandom.Shuffle(leaving);
        foreach (var star in leaving)
        {
            star.Disappear();
            yield return nextStarDelay;
        }
    }
}
