using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Toybox.Toys.Practices;

/// <summary>Base class for figures in a doctor's practice. They can hop onto seats of any height and down again.</summary>
public abstract class PracticeFigure : MobbiTottle
{
    public KeyframeCurve jumpCurve = new((0, 0), (.25f, .70710677f), (.5f, 1), (.75f, .70710677f), (1, 0));

    Transform? jumpPoint;

    public static Transform Viewer => Camera.Main!.Transform;

    /// <summary>Marker at the landing position of the figure's jumps, moved before each jump.</summary>
    Transform JumpPoint => jumpPoint ??= Object.AddChild("Jump point").Transform;

    public override bool CanEnterState(ITottleState? state) =>
        state is JumpingState ? !IsHoldingProp && !IsDragging : base.CanEnterState(state);

    public Wait HopOnto(FigureTask task, AttachPoint seat, float seconds, float height) =>
        task.Step(onComplete => JumpToAttachPoint(seat, seconds, jumpCurve, height, onComplete));

    public Wait HopTo(FigureTask task, Func<Vector3> place, float seconds, float height) => task.HopTo(() =>
    {
        JumpPoint.Position = place();
        return JumpPoint;
    }, seconds, height);

    /// <summary>Returns a floor position at an offset from the figure.</summary>
    public Vector3 GetFloorPosition(float x, float z) => Transform.Position.Add(x: x, z: z) with { Y = groundLevel };

    /// <summary>Cancels the figure's current task and shows the figure at a position.</summary>
    public void AppearAt(Vector3 position)
    {
        Object.IsActive = true;
        ResetToIdle();
        Transform.Position = position;
    }
}
