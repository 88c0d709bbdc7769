using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Makes the deer visit the camp at random intervals.</summary>
public sealed class DeerVisits : Component
{
    public BackgroundAnimal deer = null!;
    public RisingHeart heart = null!;

    /// <summary>Range of the time between two visits, in seconds.</summary>
    public FloatRange pause = (10, 24);

    /// <summary>Duration of a visit, in seconds.</summary>
    public float staySeconds = 9;

    protected override void OnStarted()
    {
        deer.Kissed += () => heart.Object.IsActive = true;
        Run(VisitRepeatedly());
    }

    IEnumerator<Wait> VisitRepeatedly()
    {
        while (true)
        {
            yield return Wait.Seconds(pause.Lerp(Chance.Value));
            deer.EnterScene();
            yield return Wait.While(() => deer.deerState == BackgroundAnimal.DeerState.Entering);
            yield return Wait.Seconds(staySeconds);
            heart.Object.IsActive = false;
            deer.ExitScene();
            yield return Wait.While(() => deer.deerState == BackgroundAnimal.DeerState.Exiting);
        }
    }
}
