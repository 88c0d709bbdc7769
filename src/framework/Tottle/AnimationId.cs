namespace Mobbi.Tottle;

/// <summary>Hashes of the animator triggers, parameters and states of figures. See <see cref="Animator.Hash"/>.</summary>
public static class AnimationId
{
    public static readonly int HopTrigger = Animator.Hash("Hop");
    public static readonly int JumpTrigger = Animator.Hash("Jump");
    public static readonly int LandTrigger = Animator.Hash("Land");
    public static readonly int StandUpTrigger = Animator.Hash("StandUp");
    public static readonly int FallTrigger = Animator.Hash("Fall");
    public static readonly int FreakTrigger = Animator.Hash("Freak");
    public static readonly int WaveTrigger = Animator.Hash("Wave");
    public static readonly int CelebrateTrigger = Animator.Hash("Celebrate");
    public static readonly int EatTrigger = Animator.Hash("Eat");
    public static readonly int DrinkTrigger = Animator.Hash("Drink");
    public static readonly int LaughTrigger = Animator.Hash("Laugh");
    public static readonly int FretTrigger = Animator.Hash("Fret");
    public static readonly int PickUpTrigger = Animator.Hash("PickUp");
    public static readonly int ClimbTrigger = Animator.Hash("Climb");
    public static readonly int ThrowTrigger = Animator.Hash("Throw");
    public static readonly int FartTrigger = Animator.Hash("Fart");

    public static readonly int WalkSpeedId = Animator.Hash("WalkSpeed");
    public static readonly int IsIdleId = Animator.Hash("IsIdle");
    public static readonly int IsInAirId = Animator.Hash("IsInAir");
    public static readonly int IsDraggedId = Animator.Hash("IsDragged");
    public static readonly int IsSittingId = Animator.Hash("IsSitting");
    public static readonly int IsHoldingItemId = Animator.Hash("IsHoldingItem");
    public static readonly int IsPlayingGuitarId = Animator.Hash("IsPlayingGuitar");

    /// <summary>Animator parameter for raising the right arm, from 0 (down) to 1 (up). Has its own animation layer.</summary>
    public static readonly int RightArmLiftAmountId = Animator.Hash("RightArmLiftAmount");

    /// <summary>Animator parameter for raising the left arm, from 0 (down) to 1 (up). Has its own animation layer.</summary>
    public static readonly int LeftArmLiftAmountId = Animator.Hash("LeftArmLiftAmount");

    public static readonly int HangState = Animator.Hash("Hanging");
    public static readonly int FallState = Animator.Hash("Falling");
    public static readonly int LandState = Animator.Hash("Landing");
    public static readonly int StandUpState = Animator.Hash("StandingUp");
    public static readonly int WalkState = Animator.Hash("Walking");
    public static readonly int HopState = Animator.Hash("Hopping");
    public static readonly int JumpState = Animator.Hash("Jumping");
    public static readonly int IdleState = Animator.Hash("Idling");
    public static readonly int WaveState = Animator.Hash("Waving");
    public static readonly int FreakState = Animator.Hash("Freaking");
    public static readonly int HappyState = Animator.Hash("Laughing");
    public static readonly int PickUpState = Animator.Hash("PickingUp");
    public static readonly int ThrowState = Animator.Hash("ThrowItem");
    public static readonly int SittingIdlingState = Animator.Hash("Sitting-Idling");
    public static readonly int SittingWavingState = Animator.Hash("Sitting-Waving");
    public static readonly int SittingHoldingState = Animator.Hash("Sitting-Holding");
    public static readonly int WalkingHoldingState = Animator.Hash("Walking-Holding");
    public static readonly int HangingHoldingState = Animator.Hash("Hanging-Holding");
    public static readonly int EatingState = Animator.Hash("Eating");
    public static readonly int SittingEatingState = Animator.Hash("Sitting-Eating");
    public static readonly int PlayingGuitarState = Animator.Hash("PlayingGuitar");
    public static readonly int SittingPlayingGuitarState = Animator.Hash("Sitting-PlayingGuitar");
    public static readonly int SittingDrinkingState = Animator.Hash("Sitting-Drinking");
    public static readonly int CelebratingState = Animator.Hash("Celebrating");
    public static readonly int SittingCelebratingState = Animator.Hash("Sitting-Celebrating");
    public static readonly int FrettingState = Animator.Hash("Fretting");
    public static readonly int SittingFrettingState = Animator.Hash("Sitting-Fretting");
    public static readonly int FartState = Animator.Hash("Farting");
}
