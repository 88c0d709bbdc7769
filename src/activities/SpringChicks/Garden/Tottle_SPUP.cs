namespace Mobbi.SpringToLife;

/// <summary>
/// Component for a figure that runs into the garden when all plants are complete. The player cannot drag it in front of the plants.
/// </summary>
public sealed class Tottle_SPUP : MobbiTottle
{
    /// <summary>Minimum x position to which the player can drag the figure, in world space.</summary>
    const float MinX = -1;

    /// <summary>Whether the figure has been dragged at least once.</summary>
    bool dragEnded;

    /// <summary>Makes the figure run to a target, turn to the camera and celebrate.</summary>
    /// <param name="onComplete">Called when the celebration starts, or when the figure is interrupted before that.</param>
    public void SeekAndCelebrate(Transform target, Transform camera, Action onComplete)
    {
        StartTask(RunAndCelebrate);

        IEnumerator<Wait> RunAndCelebrate(FigureTask task)
        {
            try
            {
                yield return task.Seek(target, stoppingDistance: .5f, doRun: true);
                yield return task.TurnTo(camera);
                Celebrate();
            }
            finally { onComplete(); }
        }
    }

    protected override void HandleDragEnd(PointerEvent eventData)
    {
        base.HandleDragEnd(eventData);
        dragEnded = true;
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        bool hasBeenDragged = dragEnded || IsDragging;
        if (hasBeenDragged && Transform.Position.X < MinX)
            Transform.Position = Transform.Position with { X = MinX };
    }
}
