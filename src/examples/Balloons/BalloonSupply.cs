using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Examples;

/// <summary>Balloon spawner. Inflates a new balloon at an attach point once the previous one has floated away.</summary>
public sealed class BalloonSupply : Component
{
    // Maximum time for which a figure holds a balloon, in seconds. Prevents the figure from floating in the air forever.
    const float MaxHoldTime = 15;

    /// <summary>Balloon prefab, instantiated for each new balloon.</summary>
    public BaseProp balloon = null!;

    public AttachPoint place = null!;
    public List<AttachPoint> hands = [];

    Coroutine? slipping;

    protected override void OnStarted() => SpawnBalloon();

    void SpawnBalloon()
    {
        var newBalloon = balloon.Object.Copy(isActive: true).Require<BaseProp>();
        newBalloon.AddAttachPoints([place, .. hands]);
        newBalloon.AttachToPoint(place);
        newBalloon.Require<Balloon>().Inflate(.5f);
        newBalloon.Require<Balloon>().OnFloatedAway += _ => After(1, SpawnBalloon);
        newBalloon.OnAttached += (_, point) =>
        {
            if (point != place) After(ref slipping, MaxHoldTime, newBalloon.Detach);
        };
    }
}
