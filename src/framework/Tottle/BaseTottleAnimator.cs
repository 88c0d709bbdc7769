namespace Mobbi.Tottle;

/// <summary>Controls a figure's animations by setting the triggers and parameters of its animator. Used by the figure's states.</summary>
public class BaseTottleAnimator : Component
{
    const int RightArmLayer = 1;
    const int LeftArmLayer = 2;

    /// <summary>Animator of the figure. Defaults to the one on the same object.</summary>
    public Animator animator = null!;

    /// <summary>
    /// Custom information about states of the figure's animator, such as their duration. For other states, the animator itself is queried.
    /// </summary>
    public List<StateInfo> animatorStates = [];

    readonly ArmLift leftArm;
    readonly ArmLift rightArm;

    public BaseTottleAnimator()
    {
        leftArm = new(this, LeftArmLayer, AnimationId.LeftArmLiftAmountId);
        rightArm = new(this, RightArmLayer, AnimationId.RightArmLiftAmountId);
    }

    public bool IsSitting
    {
        get => GetBool(AnimationId.IsSittingId);
        set => SetBool(AnimationId.IsSittingId, value);
    }

    public bool IsDragged
    {
        get => GetBool(AnimationId.IsDraggedId);
        set => SetBool(AnimationId.IsDraggedId, value);
    }

    public bool IsInAir
    {
        get => GetBool(AnimationId.IsInAirId);
        set => SetBool(AnimationId.IsInAirId, value);
    }

    public bool IsIdle
    {
        get => GetBool(AnimationId.IsIdleId);
        set => SetBool(AnimationId.IsIdleId, value);
    }

    /// <summary>Whether the figure plays the animation for holding a two-handed item.</summary>
    public bool IsHoldingItem
    {
        get => GetBool(AnimationId.IsHoldingItemId);
        set => SetBool(AnimationId.IsHoldingItemId, value);
    }

    /// <summary>Playback speed of the figure's walk animation: 1 for walking, 2.5 for running.</summary>
    public float WalkingSpeed
    {
        get => GetFloat(AnimationId.WalkSpeedId);
        set => SetFloat(AnimationId.WalkSpeedId, value);
    }

    // This component must be created before the figure, which uses it in its own initialisation.
    protected override int Order => -50;

    protected override void OnCreated() => animator ??= this.Require<Animator>();

    // The coroutines that move the arms end when the object is deactivated.
    protected override void OnEnabled()
    {
        leftArm.Resume();
        rightArm.Resume();
    }

    /// <summary>
    /// Returns information about a state of the figure's animator, such as its duration. All values are 0 if there is no such state.
    /// </summary>
    public StateInfo GetStateInfo(int stateHash, int layer)
    {
        foreach (var info in animatorStates)
            if (info.NameHash == stateHash && info.Layer == layer) return info;
        var state = animator.GetStateInfo(stateHash, layer);
        return new(state.Loops, state.Length, state.Speed, state.Hash, state.Layer);
    }

    public void SetBool(int hash, bool value) => animator.SetBool(hash, value);

    public bool GetBool(int hash) => animator.GetBool(hash);

    public void SetFloat(int hash, float value) => animator.SetFloat(hash, value);

    public float GetFloat(int hash) => animator.GetFloat(hash);

    public void SetInteger(int hash, int value) => animator.SetInt(hash, value);

    public int GetInteger(int hash) => animator.GetInt(hash);

    public void SetLayerWeight(int layer, float weight) => animator.SetLayerWeight(layer, weight);

    /// <summary>Sets a trigger of the figure's animator.</summary>
    /// <param name="autoReset">Whether to reset the trigger after <paramref name="resetTime"/> seconds, so that an unused trigger does not
    /// fire late.</param>
    public void SetTrigger(int hash, bool autoReset = false, float resetTime = .15f)
    {
        animator.SetTrigger(hash);
        if (autoReset) After(resetTime, () => animator.ResetTrigger(hash));
    }

    public void Fall() => SetTrigger(AnimationId.FallTrigger);

    public void Land() => SetTrigger(AnimationId.LandTrigger);

    public void StandUp() => SetTrigger(AnimationId.StandUpTrigger);

    public void Hop() => SetTrigger(AnimationId.HopTrigger);

    public void Jump() => SetTrigger(AnimationId.JumpTrigger);

    public void Wave() => SetTrigger(AnimationId.WaveTrigger);

    public void Freak() => SetTrigger(AnimationId.FreakTrigger);

    public void Fart() => SetTrigger(AnimationId.FartTrigger);

    public void Laugh() => SetTrigger(AnimationId.LaughTrigger);

    public void PickUp() => SetTrigger(AnimationId.PickUpTrigger);

    public void Eat() => SetTrigger(AnimationId.EatTrigger);

    public void Drink() => SetTrigger(AnimationId.DrinkTrigger);

    public void Celebrate() => SetTrigger(AnimationId.CelebrateTrigger);

    public void Fret() => SetTrigger(AnimationId.FretTrigger);

    /// <summary>Raises or lowers the figure's left arm, from 0 (down) to 1 (up).</summary>
    public void SetLeftArmLiftAmount(float value) => leftArm.MoveTo(value);

    /// <summary>Raises or lowers the figure's right arm, from 0 (down) to 1 (up).</summary>
    public void SetRightArmLiftAmount(float value) => rightArm.MoveTo(value);

    /// <summary>Raises or lowers both arms of the figure, from 0 (down) to 1 (up).</summary>
    public void LiftArms(float value)
    {
        SetLeftArmLiftAmount(value);
        SetRightArmLiftAmount(value);
    }
}
