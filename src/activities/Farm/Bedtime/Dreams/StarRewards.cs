using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Each bedtime leaves a star in the sky. When all are there they gather, dance in a ring and vanish, and the count begins anew.
/// </summary>
public sealed class StarRewards : Component
{
    const float NextStarDelay = .3f, DegreesASecond = 120;

    /// <summary>The stars; and for each its place in the sky, and its place in the ring.</summary>
    public NightSkyStar[] nightSkyStarCollectables = [];
    public Transform[] nightSkyStarPositions = [], starCelebrationPositions = [];

    /// <summary>The ring hangs on it.</summary>
    public Transform starCelebrationCenter = null!;

    /// <summary>Those that hang in the sky.</summary>
    public int StarCount { get; private set; }

    public Vector3 NextPlace => nightSkyStarPositions[StarCount].Position;

    /// <summary>One more star; and with the last one, the whole celebration.</summary>
    public IEnumerator<Wait> NightSkyAppearance()
    {
        nightSkyStarCollectables[StarCount].Appear(NextPlace);
        StarCount = (StarCount + 1) % nightSkyStarCollectables.Length;
        if (StarCount > 0) yield break;

        foreach (var (star, place) in nightSkyStarCollectables.Zip(starCelebrationPositions))
        {
            star.Run(star.StarTransitionToCelebrationPosition(place));
            yield return Wait.Seconds(NextStarDelay);
        }

        yield return Wait.Seconds(NextStarDelay);
        yield return Wait.For(CircularCelebration());
    }

    IEnumerator<Wait> CircularCelebration()
    {
        foreach (var star in nightSkyStarCollectables) star.ToggleParticles(2, true);
        TimeForBedSceneController.Instance.PlaySFX(AudioSFX.Star_Celebration);
        yield return Over(4, _ => starCelebrationCenter.Rotate(z: DegreesASecond * Time.Delta));

        var leaving = nightSkyStarCollectables.ToList();
        Chance.Shuffle(leaving);
        foreach (var star in leaving)
        {
            star.Disappear();
            yield return Wait.Seconds(NextStarDelay);
        }
    }
}
