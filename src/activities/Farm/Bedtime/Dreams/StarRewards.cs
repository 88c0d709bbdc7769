using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Stars in the night sky, one for each animal put to bed. When the sky is full, the stars dance in a ring and disappear, and the player
/// starts collecting again.
/// </summary>
public sealed class StarRewards : Component
{
    static readonly Wait nextStarDelay = Wait.Seconds(.3f);

    /// <summary>All stars of the night sky, in the order earned.</summary>
    public NightSkyStar[] stars = [];

    /// <summary>Position of each star in the sky.</summary>
    public Transform[] skyPositions = [];

    /// <summary>Position of each star in the ring of dancing stars.</summary>
    public Transform[] ringPositions = [];

    /// <summary>Parent transform of <see cref="ringPositions"/>, which rotates while the stars dance.</summary>
    public Transform ring = null!;

    /// <summary>Number of earned stars that are currently in the sky.</summary>
    public int StarCount { get; private set; }

    public Vector3 NextStarPosition => skyPositions[StarCount].Position;

    /// <summary>
    /// Coroutine that adds a star to the night sky. After the last one, also plays the celebration and waits for it to end.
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
