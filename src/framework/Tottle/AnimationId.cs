namespace Mobbi.Tottle;

/// <summary>The numbers of all that the animators of small figures know by name.</summary>
public static class AnimationId
{
    public static readonly int
        HopTrigger = Animator.Hash("Hop"),
        JumpTrigger = Animator.Hash("Jump"),
        LandTrigger = Animator.Hash("Land"),
        StandUpTrigger = Animator.Hash("StandUp"),
        FallTrigger = Animator.Hash("Fall"),
        FreakTrigger = Animator.Hash("Freak"),
        WaveTrigger = Animator.Hash("Wave"),
        CelebrateTrigger = Animator.Hash("Celebrate"),
        EatTrigger = Animator.Hash("Eat"),
        DrinkTrigger = Animator.Hash("Drink"),
        LaughTrigger = Animator.Hash("Laugh"),
        FretTrigger = Animator.Hash("Fret"),
        PickUpTrigger = Animator.Hash("PickUp"),
        ClimbTrigger = Animator.Hash("Climb"),
        ThrowTrigger = Animator.Hash("Throw"),
        FartTrigger = Animator.Hash("Fart");

    /// <summary>Settings that stay. The last two go from 0 to 1, on layers of their own.</summary>
    public static readonly int
        WalkSpeedId = Animator.Hash("WalkSpeed"),
        IsIdleId = Animator.Hash("IsIdle"),
        IsInAirId = Animator.Hash("IsInAir"),
        IsDraggedId = Animator.Hash("IsDragged"),
        IsSittingId = Animator.Hash("IsSitting"),
        IsHoldingItemId = Animator.Hash("IsHoldingItem"),
        IsPlayingGuitarId = Animator.Hash("IsPlayingGuitar"),
        RightArmLiftAmountId = Animator.Hash("RightArmLiftAmount"),
        LeftArmLiftAmountId = Animator.Hash("LeftArmLiftAmount");

    public static readonly int
        HangState = Animator.Hash("Hanging"),
        FallState = Animator.Hash("Falling"),
        LandState = Animator.Hash("Landing"),
        StandUpState = Animator.Hash("StandingUp"),
        WalkState = Animator.Hash("Walking"),
        HopState = Animator.Hash("Hopping"),
        JumpState = Animator.Hash("Jumping"),
        IdleState = Animator.Hash("Idling"),
        WaveState = Animator.Hash("Waving"),
        FreakState = Animator.Hash("Freaking"),
        HappyState = Animator.Hash("Laughing"),
        PickUpState = Animator.Hash("PickingUp"),
        ThrowState = Animator.Hash("ThrowItem"),
        SittingIdlingState = Animator.Hash("Sitting-Idling"),
        SittingWavingState = Animator.Hash("Sitting-Waving"),
        SittingHoldingState = Animator.Hash("Sitting-Holding"),
        WalkingHoldingState = Animator.Hash("Walking-Holding"),
        HangingHoldingState = Animator.Hash("Hanging-Holding"),
        EatingState = Animator.Hash("Eating"),
        SittingEatingState = Animator.Hash("Sitting-Eating"),
        PlayingGuitarState = Animator.Hash("PlayingGuitar"),
        SittingPlayingGuitarState = Animator.Hash("Sitting-PlayingGuitar"),
        SittingDrinkingState = Animator.Hash("Sitting-Drinking"),
        CelebratingState = Animator.Hash("Celebrating"),
        SittingCelebratingState = Animator.Hash("Sitting-Celebrating"),
        FrettingState = Animator.Hash("Fretting"),
        SittingFrettingState = Animator.Hash("Sitting-Fretting"),
        FartState = Animator.Hash("Farting");
}
