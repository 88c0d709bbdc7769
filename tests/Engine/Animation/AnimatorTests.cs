using static Toybox.AnimatorState;

namespace Toybox.Engine.Tests;

public sealed class AnimatorTests
{
    static readonly Clip rest = Clip.Loop("Resting", seconds: 1, (pose, _) => pose.Move(Joint.Body, y: 1));
    static readonly Clip walk =
        Clip.Loop("Walking", seconds: 1, (pose, t) => pose.Move(Joint.Body, x: t)) with { Events = [(.25f, "Left"), (.75f, "Right", 2)] };
    static readonly Clip wave = Clip.Once("Waving", seconds: .5f, (pose, _) => pose.Rotate(Joint.ArmRight, z: 90));
    static readonly Clip sittingWave = wave with { Name = "Sitting-Waving" };
    static readonly Clip fall = Clip.Loop("Falling", seconds: .4f, (pose, _) => pose.Move(Joint.Body, y: 5));
    static readonly Clip lift =
        Clip.Once("Lifting", seconds: 1, (pose, t) => { pose.Rotate(Joint.ArmLeft, z: 100 * t); pose.Move(Joint.Body, z: 9); });
    static readonly Clip blink = Clip.Once("Blinking", seconds: .2f, (pose, _) => pose.Scale(Joint.EyeRight, 1, .5f, 1));

    /// <summary>Animator controller with a body layer, an arm layer with an adjustable weight, and an additive eye layer.</summary>
    static readonly AnimatorController controller = new("Toy",
        new("Body",
            WhenTriggered("Fall", fall),
            WhenTriggered("Wave", sittingWave, condition: "IsSitting"),
            WhenTriggered("Wave", wave),
            While("Speed > .1", walk) with { SpeedParameter = "Speed" },
            Else(rest))
        {
            DefaultExitCondition = "IsIdle",
            Transitions = [new("Setting off", "Resting", "Walking") { BlendSeconds = .5f }],
        },
        new("Arm", Else(lift) with { TimeParameter = "Lift" }) { Joints = [Joint.ArmLeft], Weight = 0 },
        new("Eyes", WhenTriggered("Blink", blink) with { BlendSeconds = 0 }) { IsAdditive = true })
    {
        Bools = ["IsSitting", "IsIdle"],
        Ints = ["Count = 3"],
        Floats = ["Speed", "Lift"],
        Triggers = ["Wave", "Fall", "Blink"],
        FallbackClips = [Clip.Once("Dancing", seconds: 1, (_, _) => { })],
    };

    readonly Animator animator;
    readonly List<string> log = [];

    sealed class EmptyScene : Scene
    {
        protected override void Build() { }
    }

    sealed class ClipEventLog : Component, IClipEventListener
    {
        public readonly List<string> events = [];

        void IClipEventListener.OnClipEvent(string name) => events.Add(name);
    }

    public AnimatorTests()
    {
        World.Start();
        Scenes.Open(new EmptyScene());
        animator = CreateRig().Add<Animator>(static animator => animator.Controller = controller);
        World.Step();
    }

    static SceneObject CreateRig()
    {
        var model = new RiggedModel { UnitSize = 1 };
        model.AddBone(Joint.Body, Joint.Root, default);
        model.AddBone(Joint.ArmRight, Joint.Body, default);
        model.AddBone(Joint.ArmLeft, Joint.Body, default);
        model.AddBone(Joint.EyeRight, Joint.Body, default);
        var sceneObject = new SceneObject(name: "Toy");
        sceneObject.Add<RiggedModelRenderer>().CreateJoints(model);
        return sceneObject;
    }

    Transform FindJoint(Joint joint) => animator.Get<RiggedModelRenderer>()![joint]!;

    void AddLine(Log.Line line) => log.Add(line.Text);

    [Fact]
    public void Parameters_select_the_state()
    {
        Assert.True(animator.IsInState("Resting"));
        Assert.Equal(1, FindJoint(Joint.Body).LocalPosition.Y);

        animator.SetFloat("Speed", 1);
        World.Step();
        Assert.True(animator.IsInState(Animator.Hash("Walking")));

        World.Simulate(.6f);
        Assert.Equal(.62f, animator.GetProgress(), .02f);
        Assert.Equal(0, FindJoint(Joint.Body).LocalPosition.Y);

        animator.SetFloat("Speed", 0);
        World.Step();
        Assert.True(animator.IsInState("Resting"));
    }

    [Fact]
    public void Named_transition_is_reported_while_it_blends()
    {
        animator.SetFloat("Speed", 1);
        World.Step();
        Assert.True(animator.IsTakingTransition("Setting off"));
        Assert.True(animator.IsTakingTransition(Animator.Hash("Setting off")));

        World.Simulate(.6f);
        Assert.False(animator.IsInTransition());
        Assert.False(animator.IsTakingTransition("Setting off"));
    }

    [Fact]
    public void Trigger_stays_set_until_a_state_consumes_it()
    {
        animator.IsEnabled = false;
        animator.SetTrigger("Wave");
        World.Simulate(1);

        animator.IsEnabled = true;
        World.Step();
        Assert.True(animator.IsInState("Waving"));

        World.Simulate(.25f);
        Assert.Equal(90, FindJoint(Joint.ArmRight).LocalEulerAngles.Z, .1f);

        World.Simulate(.3f);
        Assert.True(animator.IsInState("Resting"));
    }

    [Fact]
    public void Trigger_and_conditions_select_the_first_matching_state()
    {
        animator.SetBool("IsSitting", true);
        animator.SetTrigger(Animator.Hash("Wave"));

        World.Step();

        Assert.True(animator.IsInState("Sitting-Waving"));
    }

    [Fact]
    public void Trigger_has_no_effect_after_a_reset()
    {
        animator.SetTrigger("Fall");
        animator.ResetTrigger("Fall");

        World.Simulate(1);

        Assert.True(animator.IsInState("Resting"));
    }

    [Fact]
    public void Triggers_set_in_the_same_frame_are_consumed_one_after_the_other()
    {
        animator.StateEntered += state => log.Add(state.Name);
        animator.SetTrigger("Wave");
        animator.SetTrigger("Fall");
        World.Simulate(.1f);
        Assert.Equal(["Falling", "Waving"], log);

        // The first trigger restarts the current state, and the second one starts another state afterwards.
        animator.SetTrigger("Fall");
        World.Step();
        animator.SetTrigger("Fall");
        animator.SetTrigger("Wave");
        World.Simulate(.1f);
        Assert.True(animator.IsInState("Waving"));
    }

    [Fact]
    public void Transition_can_wait_for_the_end_of_the_clip()
    {
        var layer = new AnimatorLayer("All", Else(walk), OnRequest(fall), OnRequest(wave))
        {
            Transitions =
            [
                new("Next", "Walking", "Falling") { WaitsForClipEnd = true },
                new("Last", "Falling", "Waving") { Condition = "IsLate" },
            ],
        };
        animator.Controller = new("Door", layer) { Bools = ["IsLate = 1"] };

        World.Simulate(.9f);
        Assert.True(animator.IsInState("Walking"));

        World.Simulate(.15f);
        Assert.True(animator.IsInState("Waving"));
    }

    [Fact]
    public void End_condition_must_become_true_after_the_state_has_begun()
    {
        animator.SetBool("IsIdle", true);
        animator.SetTrigger("Fall");

        World.Simulate(3);
        Assert.True(animator.IsInState("Falling"));

        animator.SetBool("IsIdle", false);
        World.Step();
        Assert.True(animator.IsInState("Falling"));

        animator.SetBool("IsIdle", true);
        World.Step();
        Assert.True(animator.IsInState("Resting"));
    }

    [Fact]
    public void Layer_replaces_only_the_pose_of_its_own_joints()
    {
        animator.SetFloat("Lift", .5f);
        World.Step();
        Assert.Equal(0, FindJoint(Joint.ArmLeft).LocalEulerAngles.Z, .1f);

        animator.SetLayerWeight(1, 1);
        animator.SetTrigger("Wave");
        World.Simulate(.3f);
        Assert.Equal(50, FindJoint(Joint.ArmLeft).LocalEulerAngles.Z, .1f);
        Assert.Equal(90, FindJoint(Joint.ArmRight).LocalEulerAngles.Z, .1f);
        Assert.Equal(0, FindJoint(Joint.Body).LocalPosition.Z);
    }

    [Fact]
    public void Additive_layer_changes_the_pose_only_during_its_clip()
    {
        animator.SetTrigger("Blink");
        World.Step();
        Assert.Equal(.5f, FindJoint(Joint.EyeRight).LocalScale.Y);

        World.Simulate(.5f);
        Assert.Equal(1, FindJoint(Joint.EyeRight).LocalScale.Y);
    }

    [Fact]
    public void Play_finds_the_state_with_the_most_similar_name()
    {
        Log.LineWritten += AddLine;

        animator.Play("Waving", startProgress: .5f);
        World.Step();
        Assert.True(animator.IsInState("Waving"));
        Assert.True(animator.GetProgress() > .5f);

        animator.Play("ani_Sitting_Wave_Happily");
        Assert.True(animator.IsInState("Sitting-Waving"));

        // "Dancing" is one of the controller's fallback clips. The second call does not log the wrong name again.
        animator.SetTrigger("IsDancing");
        animator.SetTrigger("IsDancing");
        Assert.True(animator.IsInState("Dancing"));

        animator.Play("Zzxq");
        Assert.True(animator.IsInState("Dancing"));

        Log.LineWritten -= AddLine;
        Assert.Equal(3, log.Count);
    }

    [Fact]
    public void Unknown_parameters_are_logged_once_and_ignored()
    {
        Log.LineWritten += AddLine;
        animator.SetBool("Qrst", true);
        animator.SetBool("Qrst", true);
        Assert.False(animator.GetBool("Qrst"));

        animator.SetFloat(12345, 1);
        Log.LineWritten -= AddLine;

        Assert.Equal(2, log.Count);
        Assert.True(animator.HasParameter("Speed"));
        Assert.False(animator.HasParameter("Qrst"));
    }

    [Fact]
    public void Parameter_can_have_an_initial_value() => Assert.Equal(3, animator.GetInt("Count"));

    [Fact]
    public void Clip_information_is_available_without_playing()
    {
        Assert.Equal(new("Waving", Animator.Hash("Waving"), 0, .5f, 1, Loops: false), animator.GetStateInfo("Waving"));
        Assert.Equal(default, animator.GetStateInfo("Waving", layer: 1));
        Assert.Equal(["Falling", "Sitting-Waving", "Waving", "Walking", "Resting", "Lifting", "Blinking"],
            controller.States.Select(static state => state.Name));
    }

    [Fact]
    public void Number_of_steps_per_second_is_limited_at_high_speed()
    {
        var layer = new AnimatorLayer("Body", Else(walk with { Gait = new(rest) }) with { SpeedParameter = "Speed" });
        animator.Controller = new("Runner", layer) { Floats = ["Speed"] };
        animator.SetFloat("Speed", 60);
        var clipEvents = animator.Object.Add<ClipEventLog>();

        World.Simulate(1);

        Assert.InRange(clipEvents.events.Count, 6, 8);
    }

    [Fact]
    public void Clip_events_and_state_changes_are_reported()
    {
        var clipEvents = animator.Object.Add<ClipEventLog>();
        var eventNumbers = new List<float>();
        animator.StateEntered += state => log.Add("in " + state.Name);
        animator.StateExited += state => log.Add("out " + state.Name);
        animator.ClipEventReached += clipEvent => eventNumbers.Add(clipEvent.Number);

        animator.SetFloat("Speed", 1);
        World.Simulate(2);

        Assert.Equal([0, 2, 0, 2], eventNumbers);
        Assert.Equal(["Left", "Right", "Left", "Right"], clipEvents.events);
        Assert.Equal(["out Resting", "in Walking"], log);
    }

    [Fact]
    public void New_controller_keeps_the_values_of_common_parameters()
    {
        animator.SetFloat("Speed", 1);
        animator.SetBool("IsSitting", true);
        World.Simulate(1);

        var dive = While("IsDiving, Depth > 2", rest);
        var floating = While("IsSitting", fall, name: "Floating");
        animator.Controller = controller.With("Swimmer", dive, floating);
        Assert.True(animator.HasParameter("IsDiving"));
        Assert.True(animator.HasParameter("Depth"));

        World.Step();
        Assert.True(animator.IsInState("Floating"));
        Assert.Equal(1, animator.GetFloat("Speed"));
        Assert.InRange(FindJoint(Joint.Body).LocalPosition.Y, 0, 1);

        World.Simulate(.5f);
        Assert.Equal(5, FindJoint(Joint.Body).LocalPosition.Y);
    }

    [Fact]
    public void Copied_animators_are_independent()
    {
        var copy = animator.Object.Copy().Get<Animator>()!;

        copy.SetTrigger("Wave");
        World.Simulate(.3f);

        Assert.True(copy.IsInState("Waving"));
        Assert.True(animator.IsInState("Resting"));
        Assert.Equal(0, FindJoint(Joint.ArmRight).LocalEulerAngles.Z, .1f);
        Assert.Equal(90, copy.Require(Joint.ArmRight).LocalEulerAngles.Z, .1f);
    }

    [Fact]
    public void Animation_of_an_object_without_joints_is_added_to_its_movement()
    {
        var shrinkAndRise = Clip.Once("Shrinking", seconds: 1, static (pose, t) =>
        {
            pose.Scale(Joint.Body, 1 - t, 1 - t, 1 - t);
            pose.Move(Joint.Body, y: t);
        });
        var still = Clip.Loop("Rest", seconds: 1, static (_, _) => { });
        var layer = new AnimatorLayer("All", WhenTriggered("Shrink", shrinkAndRise), Else(still));
        var balloon = new SceneObject(name: "Balloon");
        balloon.Add<Animator>(animator => animator.Controller = new("Balloon", layer) { Triggers = ["Shrink"] }).SetTrigger("Shrink");
        const int FramesToMiddle = 31;
        const int FramesToEnd = 90;

        MoveRight(FramesToMiddle);
        Assert.InRange(balloon.Transform.Position.Y, .4f, .6f);

        MoveRight(FramesToEnd - FramesToMiddle);
        Assert.Equal(9, balloon.Transform.Position.X, .001f);
        Assert.Equal(0, balloon.Transform.Position.Y, .001f);
        Assert.Equal(Vector3.One, balloon.Transform.LocalScale);

        void MoveRight(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                balloon.Transform.Position += new Vector3(.1f, 0, 0);
                World.Step();
            }
        }
    }
}
