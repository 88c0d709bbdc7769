namespace Mobbi;

/// <summary>Base class that plays the animations of a character: standing, walking, hanging in mid-air and one-off gestures.</summary>
public abstract class AnimatedCharacter : Component
{
    protected static readonly int idleAnimatorStateHash = Animator.Hash("Idle");
    protected static readonly int walkAnimatorStateHash = Animator.Hash("Walk");
    protected static readonly int currentWalkSpeedHash = Animator.Hash("walkSpeed");
    protected static readonly int isInAirBoolHash = Animator.Hash("isInAir");
    protected static readonly int isDraggedBoolHash = Animator.Hash("isDragged");
    protected static readonly int landHash = Animator.Hash("Land");
    protected static readonly int jumpHash = Animator.Hash("Jump");

    /// <summary>Animator of the character. By default, the first one on the object or its children.</summary>
    public Animator animator = null!;

    protected float currentWalkSpeed;

    protected bool isInAir;

    /// <summary>Speed of the character's walk animation, in units per second.</summary>
    public virtual float CurrentWalkSpeed
    {
        get => currentWalkSpeed;
        set
        {
            currentWalkSpeed = value;
            animator?.SetFloat(currentWalkSpeedHash, value);
        }
    }

    /// <summary>Whether the character is airborne: hanging from the pointer or falling.</summary>
    public bool IsInAir
    {
        get => isInAir;
        set
        {
            isInAir = value;
            SetInAirAnimationState();
        }
    }

    protected override void OnCreated()
    {
        if (!animator.IsAlive()) animator = this.GetInChildren<Animator>(includeInactive: true)!;
    }

    /// <summary>Whether the character is standing still. Always true without an animator.</summary>
    public virtual bool IsIdle()
    {
        if (animator is null || animator.IsInState(idleAnimatorStateHash)) return true;
        bool isStandingInWalkState = animator.IsInState(walkAnimatorStateHash) && currentWalkSpeed == 0;
        return isStandingInWalkState;
    }

    /// <summary>Sets an animator trigger, and resets it after a delay in case no transition has consumed it.</summary>
    /// <param name="resetAfter">Delay in seconds.</param>
    public void SetTriggerBriefly(string trigger, float resetAfter) => SetTriggerBriefly(Animator.Hash(trigger), resetAfter);

    /// <inheritdoc cref="SetTriggerBriefly(string, float)"/>
    public void SetTriggerBriefly(int hashId, float resetAfter)
    {
        animator?.SetTrigger(hashId);
        ResetTrigger(hashId, resetAfter);
    }

    /// <summary>Resets an animator trigger after a delay in seconds, so that it does not fire late.</summary>
    public void ResetTrigger(string trigger, float delay) => ResetTrigger(Animator.Hash(trigger), delay);

    /// <inheritdoc cref="ResetTrigger(string, float)"/>
    public void ResetTrigger(int hashId, float delay)
    {
        if (animator is not null) RunCoroutine(Utils.ResetTrigger(animator, hashId, delay));
    }

    protected virtual void SetInAirAnimationState() => animator?.SetBool(isInAirBoolHash, isInAir);
}
