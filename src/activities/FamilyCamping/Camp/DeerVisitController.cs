using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Makes the deer visit the camp at random intervals.</summary>
public sealed class DeerVisitController : Component
{
    public BackgroundAnimal deer = null!;
    public RisingHeart heart = null!;

    /// <summary>Range of the random pause between the deer's visits, in seconds.</summary>
    public FloatRange pauseSeconds = (10, 24);

    /// <summary>Time that the deer stays on each visit, in seconds.</summary>
    public float staySeconds = 9;

    protected override void OnStarted()
    {
        deer.Kissed += () => heart.Object.IsActive = true;
        RunCoroutine(VisitRepeatedly());
    }

    IEnumerator<Wait> VisitRepeatedly()
    {
        while (true)
        {
            yield return Wait.Seconds(pauseSeconds.Lerp(GameRandom.NextValue));
            deer.EnterScene();
            yield return Wait.While(() => deer.deerState == BackgroundAnimal.DeerState.Entering);
            yield return Wait.Seconds(staySeconds);
            heart.Object.IsActive = false;
            deer.ExitScene();
            yield return Wait.While(() => deer.deerState == BackgroundAnimal.DeerState.Exiting);
        }
    }
}
