using Mobbi.AttachPoints;
using Mobbi.Props;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// What children do with food and juice, and how all of it goes away again.
public partial class FoodCounter_PSTP
{
    readonly List<BaseProp> trackedFoodItems = [];

    /// <summary>Clears away all that the counter has made, out of hands too.</summary>
    public void CleanupFoodEvents()
    {
        foreach (var item in trackedFoodItems.Where(static item => item.IsAlive))
        {
            Unsubscribe(item);
            item.Detach();
            item.Object.Destroy();
        }
        trackedFoodItems.Clear();
        currentFoodInstance = null;
        waiting.Stop(this);
    }

    void SetConsumableAttachPoints(BaseProp item)
    {
        item.AddAttachPoint(target!);
        foreach (var tottle in sceneController.Tottles)
            if (HandFor(item, tottle) is { } hand) item.AddAttachPoint(hand);
    }

    void TrackFood(BaseProp item)
    {
        // What has been eaten has told nobody.
        trackedFoodItems.RemoveAll(static eaten => !eaten.IsAlive);
        trackedFoodItems.Add(item);
        item.OnAttached += HandlePropAttached;
        item.OnDragBegin += HandleDragBegin;
        item.OnDragEnd += HandleDragEnd;
    }

    void Unsubscribe(BaseProp item)
    {
        item.OnAttached -= HandlePropAttached;
        item.OnDragBegin -= HandleDragBegin;
        item.OnDragEnd -= HandleDragEnd;
    }

    void HandleDragBegin(ITouchable touchable, PointerEvent eventData)
    {
        sceneController.ResetTimeout();
        (touchable as BaseProp)?.Detach();
    }

    void HandleDragEnd(ITouchable touchable, PointerEvent eventData)
    {
        if (touchable is not BaseProp item) return;
        if (item == currentFoodInstance) currentFoodInstance = null;
        if (!item.IsAttached) Discard(item, spawnPoint!.Transform);
        else if (IsJuice(item) && item.AttachPoint!.GetAbove<TSG_Tottle>() is { } guest) SeatTottleAtChair(guest);
    }

    void HandlePropAttached(IAttachable attachable, AttachPoint point)
    {
        // Hands squash and stretch, and would leave that behind.
        attachable.transform.LocalScale = Vector3.One;
        if (point != target || attachable is not BaseProp item) return;
        Discard(item, point.Transform, () => PlaySoundOnTransform(SFX.rem_mobbi_item_transition, Transform));
    }

    void Discard(BaseProp item, Transform at, Action? whenGone = null)
    {
        if (item == currentFoodInstance) currentFoodInstance = null;
        Unsubscribe(item);
        item.IsTouchable = false;
        Glides.Row(item.Transform)
            .Append(item.Transform.JumpTo(at.Position, 1.5f, .5f))
            .Append(item.Transform.ScaleTo(0, .3f).Eased(Ease.InBack))
            .WhenDone(whenGone + item.Object.Destroy);
    }
}
