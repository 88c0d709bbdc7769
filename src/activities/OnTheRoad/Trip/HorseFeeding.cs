namespace Mobbi.OnTheRoad;

/// <summary>Lets travellers feed the horse beside a food stand.</summary>
sealed class HorseFeeding(RoadFoodStand stand)
{
    /// <summary>Called when the player touches the horse. Sends a traveller who is holding food to feed it.</summary>
    public void HandleHorseTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap || stand.horse is not { } horse) return;
        horse.PlayCall();
        var feeders = stand.Visitors.FindAll(static visitor => visitor.IsHoldingProp && !visitor.IsSitting && !visitor.IsBusy);
        if (feeders.RandomElement() is { } feeder) stand.FeedAnimal(feeder, horse);
        else horse.Tap(resetTrigger: true);
    }

    /// <summary>Coroutine that makes a traveller walk to an animal and feed it the food in the traveller's hand.</summary>
    public IEnumerator<Wait> Feed(FigureTask task, RoadFig visitor, RoadAnimal animal)
    {
        yield return task.TurnTo(animal.Transform);
        yield return task.Seek(animal.Transform, stand.stopDistance);
        if (visitor.HoldPoint.Attached is not BaseProp foodProp || foodProp.Get<Food>() is not { } food) yield break;
        animal.Eat(food.color1, food.color2);
        Sound.PlayIfIdle(VO.default_pug_eat_munch, animal.Transform);
        yield return Wait.Seconds(stand.eatDuration);
        // The player may have taken the food away in the meantime.
        if (visitor.HoldPoint.Attached != (IAttachable)foodProp) yield break;
        foodProp.Detach();
        foodProp.Object.Destroy();
        yield return task.TurnTo(Camera.GetCameraOf(stand).Transform);
    }
}
