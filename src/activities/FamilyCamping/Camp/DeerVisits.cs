using Toybox.Toys.Effects;

namespace Mobbi.FamilyCamping;

/// <summary>Lets the deer look in at the camp now and then, and answer a finger while it is there.</summary>
public sealed class DeerVisits : Component
{
    public BackgroundAnimal deer = null!;
    public RisingHeart heart = null!;

    /// <summary>Seconds between two visits, and how long each lasts.</summary>
    public FloatRange pause = (10, 24);

    public float staySeconds = 9;

    protected override void OnStarted()
    {
        deer.Kissed += () => heart.Object.IsActive = true;
        Run(ComeAndGo());
    }

    IEnumerator<Wait> ComeAndGo()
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
