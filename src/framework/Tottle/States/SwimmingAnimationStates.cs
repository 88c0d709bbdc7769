namespace Mobbi.Tottle.States;

/// <summary>States and animator parameters of swimming figures.</summary>
public class SwimmingAnimationStates : Component
{
    public static readonly int IsSwimming = Animator.Hash("IsSwimming");
    public static readonly int isInAir = Animator.Hash("IsInAir");

    /// <summary>Idle state of a swimming figure, which treads water and turns to the camera.</summary>
    public class SwimmingIdleState : IdleState
    {
        const float smoothRotationRate = .5f;

        // Value of the animator's walking speed below which the figure floats in place.
        const float MinSwimmingSpeed = .1f;

        float rotationVelocity;

        // A figure that falls into the water swims immediately.
        protected internal override bool RequiresGround => false;

        protected override void HandleEnter()
        {
            animator.IsIdle = true;
            animator.IsSitting = false;
            animator.SetBool(IsSwimming, true);
            tottle.CanLookAround = true;
        }

        protected override void HandleUpdate(float deltaTime)
        {
            if (animator.WalkingSpeed >= MinSwimmingSpeed) return;
            var body = tottle.Transform;
            body.Rotation = GeometryClasses.SmoothDampRotation(body.Rotation, MobbiTottle.FacingCamera, ref rotationVelocity,
                smoothRotationRate);
        }

        protected override void HandleExit() => animator.IsIdle = false;

        protected override void HandleDragBegin(PointerEvent? pointer)
        {
            animator.SetBool(IsSwimming, false);
            ExitWith(tottle.NewDraggingState());
        }
    }

    public class SwimmingWavingState(ITottleState? nextState) : SwimmingOneShotState(nextState)
    {
        static readonly int swimmingWave = Animator.Hash("Swimming-Wave");

        protected override void HandleEnter() => PlaySwimmingAnimation(swimmingWave, animator.Wave);
    }

    public class SwimmingLaughngState(ITottleState? nextState) : SwimmingOneShotState(nextState)
    {
        static readonly int swimmingLaugh = Animator.Hash("Swimming-Laugh");

        protected override void HandleEnter() => PlaySwimmingAnimation(swimmingLaugh, animator.Laugh);
    }

    public class SwimmingSplashState(ITottleState? nextState) : SwimmingOneShotState(nextState)
    {
        static readonly int splashID = Animator.Hash("Swimming-Splash");
        static readonly int splash = Animator.Hash("Splash");

        protected override void HandleEnter() => PlaySwimmingAnimation(splashID, () => animator.SetTrigger(splash));
    }

    /// <summary>
    /// Base class for states in which a swimming figure plays an animation once, such as waving. The figure can look around during the
    /// animation.
    /// </summary>
    public abstract class SwimmingOneShotState(ITottleState? nextState) : OneShotState(nextState)
    {
        /// <summary>Plays the animation of the state. The figure can look around during the animation.</summary>
        /// <param name="animatorState">Hash of the animator state that determines the duration.</param>
        /// <param name="startAnimation">Triggers the animation.</param>
        protected void PlaySwimmingAnimation(int animatorState, Action startAnimation)
        {
            duration = GetDuration(animatorState);
            startAnimation();
        }
    }
}
