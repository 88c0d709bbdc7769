namespace Mobbi.SpringToLife;

/// <summary>Comes running when the garden is in full bloom. Nobody carries it to where the flowers are.</summary>
public sealed class Tottle_SPUP : MobbiTottle
{
    const float LeftTottleDragBounds = -1;

    bool dragEnded;

    /// <summary>Runs to a place, turns to the viewer and is glad.</summary>
    /// <param name="onComplete">As soon as it is glad, whatever has come of the way.</param>
    public void SeekAndCelebrate(Transform target, Transform camera, Action onComplete)
    {
        Do(Arrive);

        IEnumerator<Wait> Arrive(FigureTask task)
        {
            try
            {
                yield return task.Seek(target, .5f, doRun: true);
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
        if ((dragEnded || IsDragging) && Transform.Position is { X: < LeftTottleDragBounds } position)
            Transform.Position = position with { X = LeftTottleDragBounds };
    }
}
