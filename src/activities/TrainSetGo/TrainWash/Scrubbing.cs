using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Task for a figure with the brush: scrubbing a muddy train cart.</summary>
sealed class Scrubbing(SceneController_TWSH wash, TSG_Tottle scrubber)
{
    // Time between the start of the figure's animation and the first stroke of the brush, in seconds.
    const float StrokeDelay = .2f;

    static TrainController_TSG Train => TrainController_TSG.Instance;

    /// <summary>Coroutine that walks the figure to the nearest muddy cart and makes it scrub.</summary>
    public IEnumerator<Wait> SeekTrainWithBrush(FigureTask task)
    {
        int cartIndex = Train.GetClosestCart(scrubber.Transform.Position, index => !wash.MudControllers[index].IsClean);
        var target = wash.brushingPosition;
        target.Position = target.Position with { X = Train.GetCartTransform(cartIndex).Position.X };
        yield return task.Seek(target, stoppingDistance: .75f, cancelCondition: () => !scrubber.IsHoldingBrush);
        yield return task.TurnTo(Train.Transform);
        if (!scrubber.IsHoldingBrush) yield break;
        SetTouchable(false);
        scrubber.TrySetState(new BrushingState_TWSH(new IdleState(), doOnComplete: null, doAlways: () => SetTouchable(true)));
        yield return Wait.Seconds(StrokeDelay);
        wash.brush.CleanWithTottle(cartIndex);
    }

    // Sets whether the player can touch the figure and its brush.
    void SetTouchable(bool isTouchable)
    {
        scrubber.IsTouchable = isTouchable;
        wash.brush.IsTouchable = isTouchable;
    }
}
