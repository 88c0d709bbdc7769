namespace Mobbi.SchoolDays;

/// <summary>Somebody of the class, with a seat on the story rug.</summary>
public class Tottle_CLAS : Tottle_SD
{
    public enum FigType { Child, Adult }

    /// <summary>The seat on the rug, and the spot beside the toilet.⧉2</summary>
    public AttachPoint assemblePoint = null!;
    public AttachPoint toiletJumpPoint = null!;

    /// <summary>The one who is grown up reads the story.</summary>
    public FigType TottleType;

    /// <summary>Goes to the rug and sits down to listen, or to read.</summary>
    public void JoinCircle(Action seated) => Do(task => SitDown(task, seated));

    /// <summary>Gets up from the rug, or down from the stool.</summary>
    public void LeaveCircle()
    {
        StopTask();
        if (AttachPoint == assemblePoint) Do(GetUp);
    }

    /// <summary>Is set down beside the toilet.</summary>
    public virtual void JumpOffToilet()
    {
        Detach();
        Transform.Position = toiletJumpPoint.Transform.Position;
        TrySetState(new IdleState());
        AttachToPoint(toiletJumpPoint);
    }

    IEnumerator<Wait> SitDown(FigureTask task, Action seated)
    {
        // Nobody hops with a book in both hands.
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
        // A wheelchair does not hop.
        if (assemblePoint.shouldTriggerSit) yield return HopTo(task, () => FloorAt(0, -.4f), .25f, .4f);
        else Detach();
        yield return task.TurnTo(Viewer);
    }
}
