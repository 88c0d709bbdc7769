namespace Mobbi.SpringToLife;

/// <summary>Figure that runs into the garden when all plants are fully grown. The player cannot drag it in front of the plants.</summary>
public sealed class Tottle_SPUP : MobbiTottle
{
    /// <summary>Left limit for dragging the figure, as a world-space x coordinate.</summary>
    const float MinX = -1;

    /// <summary>Whether the player has dragged the figure at least once.</summary>
    bool dragEnded;

    /// <summary>Makes the figure run to the target, turn to the camera and celebrate.</summary>
    /// <param name="onComplete">Called when the celebration starts, or earlier if the figure is interrupted.</param>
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
