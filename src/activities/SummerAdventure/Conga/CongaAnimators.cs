using Mobbi.Paths;
using Toybox.Toys.Motion;
using static Toybox.AnimatorState;
using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.SummerAdventure;

/// <summary>States and animations of the conga dancers in the line and on the vine, for bipeds and quadrupeds.</summary>
static class CongaAnimators
{
    static readonly int isDancing = Animator.Hash("IsDancing");
    static readonly int isCongaLeftBool = Animator.Hash("IsCongaLeft");
    static readonly int isCongaRightBool = Animator.Hash("IsCongaRight");
    static readonly int isOnVine = Animator.Hash("IsOnVine");
    static readonly int attachedTrigger = Animator.Hash("Attached");
    static readonly int swingOnVine = Animator.Hash("SwingOnVine");

    /// <summary>Duration of a dance step, in seconds. Equal to the time between two hops of the conga line.</summary>
    const float Step = 1.27f;

    /// <summary>Scale of the arms of dancers on the vine. Their hands have to reach past their large heads.</summary>
    const float LongArm = 1.8f;

    static readonly Clip hanging = Clip.Loop("Hanging on a vine", seconds: 2.8f, static (pose, t) =>
        Hang(pose, kick: SineWave(t, 1 / 1.4f), sway: SineWave(t, 1 / 2.8f), fright: 0));

    static readonly Clip arriving = Clip.Once("Swinging onto a vine", seconds: 1.1f, static (pose, t) =>
        Hang(pose, kick: 3.6f * DampedOscillation(t, frequency: 2, damping: 3), sway: 0, fright: InterpolateKeys(t, (0, 1), (.9f, 0))));

    static readonly Clip frightened = Clip.Once("SwingOnVine", seconds: 1.4f, static (pose, t) =>
    {
        float amount = InterpolateKeys(t, (0, 0), (.1f, 1), (1.1f, 1), (1.4f, 0));
        Hang(pose, kick: 3 * SineWave(t, 3) * amount, sway: SineWave(t, 2) * amount, fright: amount);
    });

    static readonly Clip stepLeft = CreateStepping("Conga to the left", side: -1);
    static readonly Clip stepRight = CreateStepping("Conga to the right", side: 1);

    // Must be declared below the clips, because static fields are initialised in this order.
    static readonly AnimatorController bipedController = AddCongaMoves(FigureControllers.Figure);
    static readonly AnimatorController quadrupedController = AddCongaMoves(FigureControllers.Quadruped);

    /// <summary>State in which the conga dancer steps to one side.</summary>
    public abstract class CongaState(int sideParameter) : AbstractTottleState
    {
        protected override void HandleEnter()
        {
            animator.WalkingSpeed = 0;
            animator.IsIdle = false;
            tottle.CanLookAround = false;
            animator.SetBool(isDancing, true);
            animator.SetBool(sideParameter, true);
        }

        protected override void HandleUpdate(float deltaTime) { }

        protected override void HandleExit()
        {
            animator.SetBool(isDancing, false);
            animator.SetBool(sideParameter, false);
        }

        protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(tottle.NewDraggingState());
    }

    public sealed class CongaLeftState() : CongaState(isCongaLeftBool);

    public sealed class CongaRightState() : CongaState(isCongaRightBool);

    /// <summary>State in which the conga dancer hangs on the vine and looks around.</summary>
    public sealed class AttachedVineState : AbstractTottleState
    {
        protected override void HandleEnter()
        {
            animator.WalkingSpeed = 0;
            animator.IsIdle = false;
            tottle.CanLookAround = true;
            animator.SetBool(isOnVine, true);
            animator.SetTrigger(attachedTrigger);
        }

        protected override void HandleUpdate(float deltaTime) { }

        protected override void HandleExit() => animator.SetBool(isOnVine, false);

        protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(tottle.NewDraggingState());
    }

    /// <summary>State in which the conga dancer kicks and wriggles on the vine after a tap.</summary>
    public sealed class AttachedVineFreakState() : OneShotState(new AttachedVineState())
    {
        protected override void HandleEnter()
        {
            animator.SetBool(isOnVine, true);
            PlayAnimation(swingOnVine, animator.Freak);
        }

        protected override void HandleExit() => animator.SetBool(isOnVine, false);
    }

    /// <summary>State in which the conga dancer cheers repeatedly until the line continues.</summary>
    public sealed class CongaAnimalCelebratingState : AbstractTottleState
    {
        const float Pause = 2.3f;

        float time;

        protected override bool RequiresGround => true;

        protected override void HandleEnter()
        {
            tottle.CanLookAround = false;
            animator.Celebrate();
        }

        protected override void HandleUpdate(float deltaTime)
        {
            time += deltaTime;
            if (time < Pause) return;
            time = 0;
            animator.Celebrate();
        }

        protected override void HandleExit() { }

        protected override void HandleDragBegin(PointerEvent? touchData) => ExitWith(tottle.NewDraggingState());
    }

    public sealed class FollowPathSlidingState(WayPath path, Action doOnComplete) : SlideAlongPathState(path, duration: .95f, doOnComplete);

    /// <summary>
    /// State in which the conga dancer bounces at the end of the slide and turns to the left. In a high bounce, the dancer spins in the
    /// opposite direction.
    /// </summary>
    public sealed class ButtBounce(Vector3 end, KeyframeCurve curve, bool isHigh, Action doOnComplete)
        : BounceOnButtState(end, curve, isHigh ? 2 : 1, doOnComplete, Seconds)
    {
        const float Seconds = .45f;
        const float LeftYaw = 270;

        float startYaw;
        float time;

        protected override void HandleEnter()
        {
            startYaw = tottle.Transform.EulerAngles.Y;
            base.HandleEnter();
        }

        protected override void HandleUpdate(float deltaTime)
        {
            base.HandleUpdate(deltaTime);
            time += deltaTime;
            float endYaw = isHigh ? LeftYaw - 360 : LeftYaw;
            float yaw = float.Lerp(startYaw, endYaw, MathF.Min(time / Seconds, 1));
            tottle.Transform.Rotation = Angle.Euler(0, yaw, 0);
        }
    }

    /// <summary>Dragging state in which the dancer hangs directly below the pointer, wherever the player grabbed it.</summary>
    public sealed class CongaAnimalDraggingState : DraggingState
    {
        protected override bool KeepsPointerOffset => false;
    }

    /// <summary>State in which the conga dancer plays the falling animation without gravity, while code moves the dancer.</summary>
    public sealed class LettingGoState : FallingState
    {
        public LettingGoState() : base(MobbiTottle.FacingCamera) => g = 0;
    }

    public static AnimatorController GetController(SceneObject dancer) =>
        dancer.Require<RiggedModelRenderer>().RiggedModel.HasJoint(ElbowRight) ? bipedController : quadrupedController;

    /// <summary>Creates a controller with the animations of a figure and those of the conga.</summary>
    static AnimatorController AddCongaMoves(AnimatorController controller) => controller.With(
        $"{controller.Name} in a conga",
        WhenTriggered("Freak", frightened, condition: "IsOnVine", name: "SwingOnVine")
            with { ExitCondition = "!IsOnVine", BlendSeconds = .08f },
        WhenTriggered("Attached", arriving) with { ExitCondition = "!IsOnVine", BlendSeconds = .08f },
        While("IsOnVine", hanging) with { BlendSeconds = .2f },
        While("IsDancing, IsCongaLeft", stepLeft) with { BlendSeconds = .08f },
        While("IsDancing, IsCongaRight", stepRight) with { BlendSeconds = .08f });

    /// <summary>Poses a dancer who hangs on the vine. Quadrupeds lay their paws on it and show their bellies.</summary>
    /// <param name="kick">Angle of the legs, which move in opposite directions.</param>
    /// <param name="fright">Amount of fright from 0 to 1. Above one half, the dancer screams.</param>
    static void Hang(Pose pose, float kick, float sway, float fright)
    {
        pose.RotatePair(ArmRight, x: -6, z: 118 + 3 * sway);
        pose.RotatePair(ElbowRight, z: 32);
        pose.Scale(ArmRight, 1.1f, LongArm, 1.1f);
        pose.Scale(ArmLeft, 1.1f, LongArm, 1.1f);
        pose.Rotate(Hips, z: 5 * sway + 1.5f * kick);
        pose.Rotate(LegRight, x: -14 + 9 * kick, z: 4);
        pose.Rotate(LegLeft, x: -14 - 9 * kick, z: -4);
        pose.RotatePair(ForelegRight, x: -155, z: 16);
        pose.Rotate(HindlegRight, x: 26 + 9 * kick);
        pose.Rotate(HindlegLeft, x: 26 - 9 * kick);
        pose.Rotate(Head, x: -4, y: 8 * sway, z: -4 * sway - 2 * kick);
        pose.Rotate(Tail, y: 14 * kick);
        pose.Face = fright > .5f ? Face.Screaming : null;
    }

    /// <summary>Creates the animation clip of a dance step: a hop, followed by two wiggles with one leg stretched out.</summary>
    /// <param name="side">Side of the outstretched leg: 1 for the right side, -1 for the left side.</param>
    static Clip CreateStepping(string name, int side)
    {
        bool isRight = side > 0;
        var kickingLeg = isRight ? LegRight : LegLeft;
        var kickingHindleg = isRight ? HindlegRight : HindlegLeft;
        var liftedForeleg = isRight ? ForelegLeft : ForelegRight;
        return Clip.Loop(name, Step, (pose, t) =>
        {
            float air = Arc(t, .04f, .57f);
            float kick = InterpolateKeys(t, (.57f, 0), (.68f, 1.1f), (.78f, 1), (1.08f, 1), (Step, 0));
            float wiggle = SineWave(t - .57f, 1 / .35f) * kick;
            pose.Squash(Root, .14f * DampedOscillation(t - .57f, frequency: 3, damping: 9) - .06f * air);
            pose.Move(Hips, x: side * .1f * kick);
            pose.Rotate(Hips, y: 14 * wiggle, z: side * 9 * kick);
            pose.Rotate(Joint.Body, z: side * -13 * kick, y: -10 * wiggle);
            pose.Rotate(kickingLeg, x: -12 * kick, z: side * 34 * kick);
            pose.Rotate(kickingHindleg, x: 30 * kick, z: side * 26 * kick);
            pose.Rotate(liftedForeleg, x: -34 * kick);
            pose.RotatePair(ArmRight, x: -30 - 20 * air, z: 46 + 34 * air + 16 * wiggle);
            pose.RotatePair(ElbowRight, x: -34, z: 26);
            pose.Rotate(Joint.Neck, y: side * 10 * kick);
            pose.Rotate(Head, x: -6 * air, z: side * 12 * kick - 4 * wiggle);
            pose.Rotate(Tail, y: 30 * wiggle);
            pose.RotatePair(EarRight, z: 10 * wiggle);
            pose.Rotate(Jaw, x: 14 * kick);
            pose.Face = kick > .5f ? Face.Singing : Face.Happy;
        });
    }
}
