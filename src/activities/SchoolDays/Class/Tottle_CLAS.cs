namespace Mobbi.SchoolDays;

/// <summary>Classroom figure with its own seat for story time.</summary>
public class Tottle_CLAS : Tottle_SD
{
    public enum FigType { Child, Adult }

    /// <summary>Attach point of the figure's story-time seat.</summary>
    public AttachPoint assemblePoint = null!;

    /// <summary>Attach point where the figure goes after a toilet visit.</summary>
    public AttachPoint toiletJumpPoint = null!;

    /// <summary>Type of the figure: a kid or the teacher.</summary>
    public FigType TottleType;

    // Keeps the figure rocking if it got on the rocking horse in its first frame.
    protected override void SetInitialState()
    {
        if (CurrentState is null) base.SetInitialState();
    }

    /// <summary>Makes the figure walk to its story-time seat and sit down.</summary>
    /// <param name="seated">Called once the figure is seated.</param>
    public void SitDownForStory(Action seated) => StartTask(task => SitDown(task, seated));

    IEnumerator<Wait> SitDown(FigureTask task, Action seated)
    {
        if (AttachPoint is { } currentPlace)
        {
            Detach();
            TrySetState(new IdleState());
            if (currentPlace.shouldTriggerSit)
            {
                // A tween, because the teacher cannot enter the jumping state while holding the book. It continues if the story is stopped.
                var hop = Transform.JumpTo(GetFloorPosition(x: 0, z: -.6f), height: .4f, seconds: .3f)
                    .While(() => !IsDragging && !IsAttached);
                yield return Wait.Until(() => hop.IsDone);
            }
        }
        yield return task.Seek(assemblePoint.Transform, stoppingDistance: 0);
        AttachToPoint(assemblePoint);
        ResetNeck();
        seated();
    }

    /// <summary>Makes the figure get up from its story-time seat. If it is not sitting there, only stops its current task.</summary>
    public void GetUpAfterStory()
    {
        StopTask();
        if (AttachPoint == assemblePoint) StartTask(GetUp);
    }

    IEnumerator<Wait> GetUp(FigureTask task)
    {
        // If the player pulls the book out of the teacher's hands, they are not free before the next frame.
        yield return Wait.While(() => IsHoldingProp);
        // Figures in a wheelchair cannot hop.
        if (assemblePoint.shouldTriggerSit) yield return HopTo(task, () => GetFloorPosition(x: 0, z: -.4f), seconds: .25f, height: .4f);
        else Detach();
        yield return task.TurnTo(Viewer);
    }

    /// <summary>Sets the figure down beside the toilet after a visit.</summary>
    public virtual void JumpOffToilet()
    {
        Detach();
        Transform.Position = toiletJumpPoint.Transform.Position;
        TrySetState(new IdleState());
        AttachToPoint(toiletJumpPoint);
    }
}
