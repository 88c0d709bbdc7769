using Mobbi.AttachPoints;
using Mobbi.Props;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Something from the counter. What nobody takes hops back to the shelf and is gone, and so is what is thrown away.</summary>
public class Dish : BaseProp, IInFrontOfTrain
{
    public FoodCounter_PSTP counter = null!;

    public Dish()
    {
        returnToOrigin = false;
        // It is carried in front of everybody.
        draggingPlane = new(0, 0, -5);
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        // Hands squash and stretch, and would leave that behind.
        Transform.LocalScale = Vector3.One;
        if (point == counter.target)
            Vanish(point.Transform, () => PlaySoundOnTransform(SFX.rem_mobbi_item_transition, counter.Transform));
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        Detach();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (!IsAttached) Vanish(counter.spawnPoint!.Transform);
        else if (this is Juice_TSG && AttachPoint!.GetAbove<TSG_Tottle>() is { } guest) counter.SeatTottleAtChair(guest);
    }

    void Vanish(Transform target, Action? whenGone = null)
    {
        IsTouchable = false;
        Tweening.Sequence(Transform)
            .Append(Transform.JumpTo(target.Position, 1.5f, .5f))
            .Append(Transform.ScaleTo(0, .3f).Eased(Ease.InBack))
            .WhenDone(whenGone + Object.Destroy);
    }
}
