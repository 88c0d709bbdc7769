using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>
/// Figure that can be frightened at almost any time, but not while it is dragged or falling. It can also turn while standing on an attach
/// point.
/// </summary>
public class SkittishTottle : MobbiTottle
{
    // Duration of the frightened figure's jump to safety, in seconds.
    const float EscapeDuration = .4f;

    // Duration for which the frightened figure looks at the cause of its fright, in seconds.
    const float StareDuration = 8;

    /// <summary>
    /// Frightens the figure: it waves its arms, jumps to safety, and stares at the threat. If the refuge is occupied, it gets down to the
    /// ground instead.
    /// </summary>
    /// <param name="refuge">Attach point where the figure is safe.</param>
    /// <param name="threat">What frightens the figure.</param>
    public virtual void Alarm(AttachPoint refuge, Transform threat)
    {
        ClearExpressions();
        Freak();
        StartTask(task => Flee(task, refuge, threat));
    }

    IEnumerator<Wait> Flee(FigureTask task, AttachPoint refuge, Transform threat)
    {
        yield return task.WaitUntilReady();
        bool hasJumped = JumpToAttachPoint(refuge, EscapeDuration, Utils.JumpCurve, curveMultiplier: 1,
            () => SetTemporaryObjectOfInterest(threat, StareDuration, overrideCurrent: true));
        if (!hasJumped) StandUp();
    }

    /// <summary>Makes the figure leave its attach point and get down to the ground.</summary>
    public virtual void StandUp()
    {
        Detach();
        animator.IsSitting = false;
        if (Transform.Position.Y > MinFallY)
        {
            TrySetState(new FallingState(FacingCamera));
            return;
        }
        Transform.Position = Transform.Position with { Y = groundLevel };
        TrySetState(new StandUpState());
    }

    public void TurnToCamera()
    {
        if (Camera.Main is { } camera) TurnTo(camera.Transform);
    }

    public void SetGroundLevel(float level) => groundLevel = level;

    public override bool CanEnterState(ITottleState? state) => state switch
    {
        FreakingState => true,
        TurnToObjectState => !IsDragging && !IsSitting,
        _ => base.CanEnterState(state),
    };
}
