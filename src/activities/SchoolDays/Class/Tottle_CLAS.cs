namespace Mobbi.SchoolDays;

/// <summary>Figure in the classroom, with its own seat for story time.</summary>
public class Tottle_CLAS : Tottle_SD
{
    public enum FigType { Child, Adult }

    /// <summary>Seat for story time.</summary>
    public AttachPoint assemblePoint = null!;

    /// <summary>Place where the figure is set down after a visit to the toilet.</summary>
    public AttachPoint toiletJumpPoint = null!;

    /// <summary>Whether the figure is a child or the teacher.</summary>
    public FigType TottleType;

    /// <summary>Makes the figure walk to its seat for story time and sit down.</summary>
    /// <param name="seated">Called when the figure sits.</param>
    public void JoinCircle(Action seated) => Do(task => SitDown(task, seated));

    /// <summary>Makes the figure get up from its seat, if it sits there.</summary>
    public void LeaveCircle()
    {
        StopTask();
        if (AttachPoint == assemblePoint) Do(GetUp);
    }

    /// <summary>Sets the figure down beside the toilet.</summary>
    public virtual void JumpOffToilet()
    {
        Detach();
        Transform.Position = toiletJumpPoint.Transform.Position;
        TrySetState(new IdleState());
        AttachToPoint(toiletJumpPoint);
    }

    IEnumerator<Wait> SitDown(FigureTask task, Action seated)
    {
        // The teacher cannot hop off a seat while holding the book, so the figure is set down directly.
        if (IsAttached)
        {
            Detach();
            TrySetState(new IdleState());
            Transform.Position = FloorAt(0, 0);
        }
        yield return task.Seek(assemblePoint.Transform, 0);
        AttachToPoint(assemblePoint);
        ResetNeck();
        seated();
    }

    IEnumerator<Wait> GetUp(FigureTask task)
    {
        // A wheelchair cannot hop.
        if (assemblePoint.shouldTriggerSit) yield return HopTo(task, () => FloorAt(0, -.4f), .25f, .4f);
        else Detach();
        yield return task.TurnTo(Viewer);
    }
}
