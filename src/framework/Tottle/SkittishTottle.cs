using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>
/// A small figure that takes fright at any moment, unless a finger has it or it falls. It also turns round on whatever it stands, though
/// not on a seat.
/// </summary>
public class SkittishTottle : MobbiTottle
{
    // Seconds that the jump to safety takes, and for which it then keeps an eye on what has frightened it.
    const float EscapeDuration = .4f;
    const float StareDuration = 8;

    /// <summary>
    /// Takes fright: it throws its arms about, jumps to safety, and keeps an eye on what has frightened it. If there is no room in safety,
    /// it gets down from where it is.
    /// </summary>
    public virtual void Alarmed(AttachPoint jumpTo, Transform watch)
    {
        ClearExpressions();
        Freak();
        Do(task => Flee(task, jumpTo, watch));
    }

    /// <summary>Leaves its seat, down to the floor.</summary>
    public virtual void StandUp()
    {
        Detach();
        animator.IsSitting = false;
        if (Transform.Position.Y > groundLevel + dragHengHeight)
        {
            TrySetState(new FallingState(FacingCamera));
            return;
        }
        Transform.Position = Transform.Position with { Y = groundLevel };
        TrySetState(new StandUpState());
    }

    public void TurnToCamera()
    {
        if (Camera.Main is { } viewer) TurnTo(viewer.Transform);
    }

    public void SetGroundLevel(float level) => groundLevel = level;

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        FreakingState => true,
        TurnToObjectState => !IsDragging && !IsSitting,
        _ => base.CanEnterState(state),
    };

    IEnumerator<Wait> Flee(FigureTask task, AttachPoint jumpTo, Transform watch)
    {
        yield return task.Idle();
        if (!JumpToAttachPoint(jumpTo, EscapeDuration, Utils.JumpCurve, 1,
            () => SetTemporaryObjectOfInterest(watch, StareDuration, true))) StandUp();
    }
}
