namespace Mobbi.Tottle.States;

/// <summary>What figures do in the water.</summary>
public class SwimmingAnimationStates : Component
{
    public static readonly int IsSwimming = Animator.Hash("IsSwimming");
    public static readonly int isInAir = Animator.Hash("IsInAir");

    /// <summary>Treads water and turns to its viewer.</summary>
    public class SwimmingIdleState : IdleState
    {
        const float smoothRotationRate = .5f;

        float rotationVelocity;

        // Whoever falls into the water swims at once.
        protected internal override bool RequiresGround => false;

        protected override void HandleEnter()
        {
            animator.IsIdle = true;
            animator.IsSitting = false;
            animator.SetBool(IsSwimming, true);
            tottle.head.CanLookAround = true;
        }

        protected override void HandleUpdate(float deltaTime)
        {
            if (animator.WalkingSpeed < .1f)
                tottle.Transform.Rotation = GeometryClasses.SmoothDampRotation(tottle.Transform.Rotation, MobbiTottle.FacingCamera,
                    ref rotationVelocity, smoothRotationRate);
        }

        protected override void HandleExit() => animator.IsIdle = false;

        protected override void HandleDragBegin(PointerEvent? touchData)
        {
            animator.SetBool(IsSwimming, false);
            ExitWith(tottle.NewDraggingState());
        }
    }

    public class SwimmingWavingState(ITottleState? nextState) : SwimmingOneShotState(nextState)
    {
        static readonly int swimmingWave = Animator.Hash("Swimming-Wave");

        protected override void HandleEnter() => PlayInWater(swimmingWave, animator.Wave);
    }

    public class SwimmingLaughngState(ITottleState? nextState) : SwimmingOneShotState(nextState)
    {
        static readonly int swimmingLaugh = Animator.Hash("Swimming-Laugh");

        protected override void HandleEnter() => PlayInWater(swimmingLaugh, animator.Laugh);
    }

    public class SwimmingSplashState(ITottleState? nextState) : SwimmingOneShotState(nextState)
    {
        static readonly int splashID = Animator.Hash("Swimming-Splash");
        static readonly int splash = Animator.Hash("Splash");

        protected override void HandleEnter() => PlayInWater(splashID, () => animator.SetTrigger(splash));
    }

    /// <summary>
    /// The base of waving, laughing and splashing in the water: the head stays free, and the figure says how it is carried away.
    /// </summary>
    public abstract class SwimmingOneShotState(ITottleState? nextState) : OneShotState(nextState)
    {
        protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(tottle.NewDraggingState());

        protected void PlayInWater(int movement, Action start)
        {
            duration = DurationOf(movement);
            start();
        }
    }
}
