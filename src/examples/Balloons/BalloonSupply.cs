using Mobbi.AttachPoints;
using Mobbi.Props;

namespace Toybox.Examples;

/// <summary>Has a balloon ready. When that has flown away, the next one is blown up.</summary>
public sealed class BalloonSupply : Component
{
    // Seconds after which a balloon slips out of any hand, so that nobody floats for ever.
    const float MaxHoldTime = 15;

    /// <summary>A sleeping one.</summary>
    public BaseProp balloon = null!;

    public AttachPoint place = null!;
    public List<AttachPoint> hands = [];

    Coroutine? slipping;

    protected override void OnStarted() => SpawnBalloon();

    void SpawnBalloon()
    {
        var next = balloon.Object.Copy(isActive: true).Require<BaseProp>();
        next.AddAttachPoints([place, .. hands]);
        next.AttachToPoint(place);
        next.Require<Balloon>().Inflate(.5f);
        next.Require<Balloon>().OnFloatedAway += _ => After(1, SpawnBalloon);
        next.OnAttached += (_, point) =>
        {
            if (point != place) After(ref slipping, MaxHoldTime, next.Detach);
        };
    }
}
