using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Toybox.Examples;

/// <summary>Who is here, and where there is room.</summary>
public sealed class PlaygroundGame : Component
{
    public List<MobbiTottle> figures = [];

    public List<AttachPoint> seats = [];

    public List<PropHoldPoint> hands = [];

    /// <summary>Something is in the air that somebody may get: nobody goes anywhere now.</summary>
    public bool IsExciting { get; private set; }

    /// <summary>Somebody is being carried: the rides wait for him.</summary>
    public bool IsCarrying { get; private set; }

    public void Announce(MobbiTottle figure)
    {
        figure.OnDragBegin += (_, _) =>
        {
            IsCarrying = true;
            // A seat that is taken must not hide the free one beside it.
            figure.ClearAttachPoints();
            figure.AddAttachPoints(seats.Where(seat => seat.CanAttach(figure)));
        };
        figure.OnDragEnd += (_, _) => IsCarrying = false;
    }

    /// <summary>Lets all look up when a child picks a thing up.</summary>
    public void Announce(BaseProp prop)
    {
        prop.OnDragBegin += (_, _) => Offer(prop);
        prop.OnDragEnd += (_, _) => IsExciting = false;
    }

    /// <summary>Those who can hear music dance to it.</summary>
    public void Cheer(MobbiTottle player)
    {
        foreach (var figure in figures)
            if (figure != player && Chance.Happens(.5f)) figure.Celebrate();
    }

    /// <summary>A free seat, by chance.</summary>
    public AttachPoint? FindSeat() => Mobbi.IEnumerableExtensions.RandomElement(seats.Where(seat => seat.IsAvailable));

    protected override void OnStarted() =>
        Sound.Prepare([.. Playfellow.Sounds, "Playground_Slide", "Playground_Swing_Up_Down", "Playground_Swing_up", "sfx_hh_ball_bounce"]);

    void Offer(BaseProp prop)
    {
        IsExciting = true;
        foreach (var hand in hands)
            if (prop.CanHoldInPosition(hand.holdPosition) && (hand.Attached ?? prop) == prop) prop.AddAttachPoint(hand);
            else prop.RemoveAttachPoint(hand);
        foreach (var figure in figures)
        {
            if (figure.CurrentState is WalkingState) figure.TrySetState(new IdleState());
            if (!figure.IsIdle) continue;
            figure.Get<Walker>()!.Forget();
            figure.SetTemporaryObjectOfInterest(prop.Transform, 4, true);
        }
    }
}
