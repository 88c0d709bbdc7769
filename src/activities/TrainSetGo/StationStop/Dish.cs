using Mobbi.AttachPoints;
using Mobbi.Props;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Food or drink from the café. Disappears when the player drops it into the bin or anywhere except on a figure.</summary>
public class Dish : BaseProp, ITouchedBeforeTrain
{
    public FoodCounter_PSTP counter = null!;

    public Dish()
    {
        returnToOrigin = false;
        // Dishes are dragged in front of all figures.
        draggingPlane = new(0, 0, -5);
    }

    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        // The scale is reset, because hands are squashed and stretched as they move.
        Transform.LocalScale = Vector3.One;
        if (point == counter.target)
            JumpAndVanish(point.Transform, () => PlaySoundOnTransform(SFX.rem_mobbi_item_transition, counter.Transform));
    }

    void JumpAndVanish(Transform target, Action? onComplete = null)
    {
        IsTouchable = false;
        Tweening.Sequence(Transform)
            .Append(Transform.JumpTo(target.Position, height: 1.5f, seconds: .5f))
            .Append(Transform.ScaleTo(0, seconds: .3f).WithEase(Ease.InBack))
            .WhenDone(() =>
            {
                onComplete?.Invoke();
                Object.Destroy();
            });
    }

    protected override void HandleDragBegin(PointerEvent eventData)
    {
        Detach();
        base.HandleDragBegin(eventData);
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        if (IsAttached) HandleServed(AttachPoint!);
        else JumpAndVanish(counter.spawnPoint!.Transform);
    }

    /// <summary>Handles the moment when the player drops the dish on an attach point, such as a figure's hand.</summary>
    protected virtual void HandleServed(AttachPoint point) { }
}
