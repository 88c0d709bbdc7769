namespace Mobbi.Tottle;

/// <summary>All that the states of a small figure say to its animator.</summary>
public class BaseTottleAnimator : Component
{
    const int RightArmLayer = 1;
    const int LeftArmLayer = 2;

    // Seconds for an arm to go all the way up.
    const float LiftTime = .2f;

    /// <summary>The one beside it, if the scene names no other.</summary>
    public Animator animator = null!;

    /// <summary>How long everything lasts. What is not told here is asked of the animator itself.</summary>
    public List<StateInfo> animatorStates = [];

    Coroutine? rightArmMove;
    Coroutine? leftArmMove;

    // How far up they are, or soon will be.
    float rightLift;
    float leftLift;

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

    /// <summary>Something for which it takes both hands.</summary>
    public bool IsHoldingItem
    {
        get => GetBool(AnimationId.IsHoldingItemId);
        set => SetBool(AnimationId.IsHoldingItemId, value);
    }

    /// <summary>1 walks, 2.5 runs.</summary>
    public float WalkingSpeed
    {
        get => GetFloat(AnimationId.WalkSpeedId);
        set => SetFloat(AnimationId.WalkSpeedId, value);
    }

    /// <summary>All zero for a state that the figure does not have.</summary>
    public StateInfo GetStateInfo(int stateHash, int layer)
    {
        foreach (var info in animatorStates)
            if (info.NameHash == stateHash && info.Layer == layer) return info;
        return animator.InfoOf(stateHash, layer) is { } own ? new(own.Loops, own.Length, own.Speed, own.Hash, own.Layer) : default;
    }

    public void SetBool(int hash, bool value) => animator.SetBool(hash, value);

    public bool GetBool(int hash) => animator.GetBool(hash);

    public void SetFloat(int hash, float value) => animator.SetFloat(hash, value);

    public float GetFloat(int hash) => animator.GetFloat(hash);

    public void SetInteger(int hash, int value) => animator.SetInt(hash, value);

    public int GetInteger(int hash) => animator.GetInt(hash);

    public void SetLayerWeight(int layer, float weight) => animator.SetLayerWeight(layer, weight);

    /// <param name="autoReset">Takes the trigger back after <paramref name="resetTime"/> seconds, so that it does not fire late.</param>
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

    /// <summary>0 lets the arm hang, 1 stretches it up.</summary>
    public void SetLeftArmLiftAmount(float value) =>
        LiftArm(ref leftArmMove, AnimationId.LeftArmLiftAmountId, LeftArmLayer, leftLift = Math.Clamp(value, 0, 1));

    /// <inheritdoc cref="SetLeftArmLiftAmount"/>
    public void SetRightArmLiftAmount(float value) =>
        LiftArm(ref rightArmMove, AnimationId.RightArmLiftAmountId, RightArmLayer, rightLift = Math.Clamp(value, 0, 1));

    /// <summary>Both arms at once, as for whatever takes two hands.</summary>
    public void LiftArms(float value)
    {
        SetLeftArmLiftAmount(value);
        SetRightArmLiftAmount(value);
    }

    // It is created before the figure, which needs it from the beginning.
    protected override int Order => -50;

    protected override void OnCreated() => animator ??= this.Require<Animator>();

    // While it was switched off, no arm has moved.
    protected override void OnEnabled()
    {
        if (GetFloat(AnimationId.LeftArmLiftAmountId) != leftLift) SetLeftArmLiftAmount(leftLift);
        if (GetFloat(AnimationId.RightArmLiftAmountId) != rightLift) SetRightArmLiftAmount(rightLift);
    }

    // Whatever it was doing, the arm goes on from where it is.
    void LiftArm(ref Coroutine? arm, int amount, int layer, float value)
    {
        SetLayerWeight(layer, 1);
        float start = GetFloat(amount);
        Over(ref arm, MathF.Abs(value - start) * LiftTime, progress => SetFloat(amount, float.Lerp(start, value, progress)), () =>
        {
            if (value == 0) SetLayerWeight(layer, 0);
        });
    }
}
