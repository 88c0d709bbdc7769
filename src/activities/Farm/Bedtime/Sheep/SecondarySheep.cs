using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Sheep that waits at the fence of the bedtime scene and jumps over it when tapped. The player can also drag it across. Once in the field,
/// it grazes and then leaves.
/// </summary>
public sealed class SecondarySheep : FieldAnimal
{
    /// <summary>Particle system for the glitter at the peak of the sheep's jump.</summary>
    public ParticleSystem glitterParticle = null!;

    /// <summary>Particle system for the ring that expands at the peak of the sheep's jump.</summary>
    public ParticleSystem jumpRingParticle = null!;

    public EatingParticles eatingParticle = null!;

    readonly SheepMeal meal;

    public SecondarySheep() => meal = new(this);

    public enum Behaviour { Null, Idle, Dragging, Running, Jumping, Waiting, Collected, Exiting }

    public Behaviour CurrentBehaviour { get; private set; }

    public bool IsInteractable => CurrentBehaviour != Behaviour.Exiting;

    public bool IsInField => Field.IsInField(Transform);

    bool IsAtFence =>
        Vector3.Distance(Transform.Position, Field.fencePosition.Position) <= SecondaryCharacterController.JumpTriggerDistance;

    bool IsOccupied => !CanWalk() || CurrentBehaviour == Behaviour.Jumping;

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.EventReached += animationEvent =>
        {
            if (animationEvent == HandClips.Bite) meal.Bite();
        };
    }

    public void EnterScene(bool isDogChasing, SecondaryCharacterController controller)
    {
        if (IsInField || IsOccupied) return;
        walkMaxSpeed = isDogChasing ? 2 : 1.5f;
        if (isDogChasing) WalkToPosition(controller.fenceJumpPoint.Position, () => JumpOverFence(isPlayerInteraction: false));
        else if (IsAtFence) WaitingAtFence();
        else WalkToPosition(controller.fenceJumpPoint.Position, WaitingAtFence);
    }

    protected override void WalkToPosition(Vector3 target, Action callback)
    {
        if (isDragged || CurrentBehaviour == Behaviour.Jumping) return;
        SwitchTo(CurrentBehaviour == Behaviour.Exiting ? Behaviour.Exiting : Behaviour.Running);
        base.WalkToPosition(target, callback);
    }

    void WaitingAtFence()
    {
        SwitchTo(Behaviour.Waiting);
        if (Field.IsPugActive)
        {
            JumpOverFence(isPlayerInteraction: false);
            return;
        }

        if (IsBehind(Field.fencePosition.Position)) TurnTo(Field.fencePosition.Position, seconds: .5f, Signal);
        else Signal();
        Field.SetWaitingSheep(this);
    }

    /// <summary>Makes the sheep bleat if it is waiting at the fence.</summary>
    public void Signal()
    {
        if (CurrentBehaviour != Behaviour.Waiting) return;
        Bedtime.PlayVO(AudioVO.Lamb_Call);
        animator.SetTrigger("TapReaction");
    }

    public override void OnTap(PointerEvent eventData)
    {
        if (IsJumpReady()) JumpOverFence(isPlayerInteraction: true);
        else Signal();
    }

    public bool IsJumpReady()
    {
        bool wantsToJump = CurrentBehaviour is Behaviour.Waiting or Behaviour.Running;
        return wantsToJump && IsAtFence && !IsInField;
    }

    void JumpOverFence(bool isPlayerInteraction)
    {
        if (!IsJumpReady()) return;
        SwitchTo(Behaviour.Jumping);
        Field.RemoveWaitingSheep();
        Bedtime.PlayVO(AudioVO.Lamb_Call);
        StartTask(_ => JumpOverFenceCoroutine(showsOff: isPlayerInteraction && GameRandom.Happens(.5f)));
    }

    IEnumerator<Wait> JumpOverFenceCoroutine(bool showsOff)
    {
        yield return Wait.For(new FenceJump(this).Run(Field.fenceJumpPoint.Position, showsOff));
        InsideField();
    }

    void InsideField()
    {
        CurrentBehaviour = Behaviour.Collected;
        if (Field.GrazingSpots.TryReserve(this) is { } target) WalkToPosition(target.Position, StartEating);
        else ExitScene();
        Field.InsideField();
    }

    public void StartEating()
    {
        if (IsOccupied) return;
        SwitchTo(Behaviour.Idle);
        meal.Begin();
    }

    /// <summary>Makes the sheep walk off-screen to the right, and frees its grazing spot.</summary>
    internal void ExitScene()
    {
        CurrentBehaviour = Behaviour.Exiting;
        Field.RemoveActiveSheep(this);
        Field.GrazingSpots.Release(this);
        WalkOffScreenTo(Field.OffScreenRight);
    }

    // Stops the sheep's walking and grazing, and sets its new behaviour.
    void SwitchTo(Behaviour newBehaviour)
    {
        meal.Stop();
        Motions.Stop();
        StopWalking();
        CurrentBehaviour = newBehaviour;
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        if (!IsInteractable || eventData != touchEventData) return;
        SwitchTo(Behaviour.Dragging);
        base.OnBeginDrag(eventData);
        Field.StopPug();
        Field.GrazingSpots.Release(this);
        Field.RemoveWaitingSheep();
    }

    public override void DragEnd(PointerEvent eventData)
    {
        Field.MoveSheepToFence();
        Field.StartPug();
        base.DragEnd(eventData);
    }

    public override void Land()
    {
        if (isDragged) return;
        if (IsInField)
        {
            InsideField();
            return;
        }

        // An idle sheep walks to the fence, unless another sheep waits there.
        CurrentBehaviour = Behaviour.Idle;
        Field.RemoveWaitingSheep();
        base.Land();
    }
}
