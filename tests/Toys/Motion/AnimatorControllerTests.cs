using Mobbi.Tottle;
using Mobbi.Tottle.States;
using Toybox.Toys.Motion;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class AnimatorControllerTests
{
    sealed class Meadow : Scene
    {
        protected override void Build() => Add<Camera>(new(0, 2, -12)).IsMain = true;
    }

    public AnimatorControllerTests()
    {
        World.Start();
        Scenes.Open(new Meadow());
    }

    public static TheoryData<string> ControllerNames => [.. controllers.Keys];

    static readonly Dictionary<string, AnimatorController> controllers = new AnimatorController[]
    {
        FigureControllers.Figure, FigureControllers.Flier, FigureControllers.InBed, FigureControllers.Quadruped,
        AnimalControllers.Animal, AnimalControllers.Person, AnimalControllers.Rabbit,
        ObjectControllers.Default, ObjectControllers.NextArrow, ObjectControllers.Sun, ObjectControllers.Balloon,
        ObjectControllers.MazePiece, ObjectControllers.ChargePanel,
    }.ToDictionary(controller => controller.Name);

    [Theory]
    [MemberData(nameof(ControllerNames))]
    public void Animations_are_continuous(string controller)
    {
        Pose pose = new();
        Pose last = new();
        var states = controllers[controller].Layers.SelectMany(static layer => layer.States);
        foreach (var clip in states.Select(static state => state.Clip).Distinct())
        {
            last.Clear();
            clip.Apply(last, 0);
            for (float t = Time.FrameSeconds; t <= clip.Length * 2; t += Time.FrameSeconds)
            {
                pose.Clear();
                clip.Apply(pose, t);
                AssertContinuous(last, pose, $"{clip.Name} at {t:0.00}");
                last.CopyFrom(pose);
            }
        }
    }

    /// <summary>Asserts that no joint jumps between the poses of two consecutive frames.</summary>
    static void AssertContinuous(Pose previous, Pose pose, string moment)
    {
        const float MaxRotation = 40;
        for (var joint = Joint.Root; joint < (Joint)Pose.JointCount; joint++)
        {
            string message = $"{moment}: {joint}";
            Assert.True(Angle.Between(pose.GetRotation(joint), previous.GetRotation(joint)) < MaxRotation, message + " turns");
            Assert.True(Vector3.Distance(pose.GetOffset(joint), previous.GetOffset(joint)) < .2f, message + " moves");
            var scale = pose.GetScale(joint);
            Assert.True(Vector3.Distance(scale, previous.GetScale(joint)) < .5f && scale.Y > 0, message + " grows");
        }
        Assert.True(MathF.Abs(pose.SittingAmount - previous.SittingAmount) < .25f, moment + " sits down");
    }

    [Theory]
    [InlineData("Wobble")]
    [InlineData("Pulse")]
    public void Touched_house_moves_less_than_a_small_object(string animation)
    {
        float smallMovement = MeasureMovement(scale: 1);
        float houseMovement = MeasureMovement(scale: 6);

        Assert.InRange(houseMovement, .1f * smallMovement, smallMovement);

        // Returns the maximum distance that a corner of an animated object moves.
        float MeasureMovement(float scale)
        {
            var house = new SceneObject(name: "House");
            house.Add<ModelRenderer>(static renderer => renderer.Model = Model.Create(static mesh => mesh.AddBox(new(2), edgeRadius: .1f)));
            house.Transform.LocalScale = new(scale);
            house.TriggerAnimation(animation);
            float max = 0;
            for (int frame = 0; frame < 60; frame++)
            {
                World.Step();
                max = MathF.Max(max, Vector3.Distance(house.Transform.PointToWorld(Vector3.One), scale * Vector3.One));
            }
            return max;
        }
    }

    [Theory]
    [InlineData("IsIdle", "Idling")]
    [InlineData("", "Walking")]
    [InlineData("WalkSpeed", "Walking")]
    [InlineData("WalkSpeed IsHoldingItem", "Walking-Holding")]
    [InlineData("IsDragged IsInAir", "Hanging")]
    [InlineData("IsDragged IsInAir IsHoldingItem", "Hanging-Holding")]
    [InlineData("IsIdle IsSitting", "Sitting-Idling")]
    [InlineData("IsIdle IsSitting IsDragged IsInAir", "Sitting-Idling")]
    [InlineData("IsIdle IsSitting IsHoldingItem", "Sitting-Holding")]
    [InlineData("IsPlayingGuitar", "PlayingGuitar")]
    [InlineData("IsPlayingGuitar IsSitting", "Sitting-PlayingGuitar")]
    [InlineData("IsSwimming IsIdle", "Treading")]
    [InlineData("IsSwimming WalkSpeed", "Swimming")]
    [InlineData("IsSleeping", "Sleeping")]
    [InlineData("NeedToPee IsIdle", "Need-To-Pee")]
    [InlineData("NeedToPee WalkSpeed", "Walking")]
    public void Parameters_determine_the_state_of_a_figure(string parameters, string state)
    {
        var figure = CreateFigure();
        foreach (string parameter in parameters.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (parameter == "WalkSpeed") figure.SetFloat(parameter, 1);
            else figure.SetBool(parameter, true);
        }
        World.Step();

        Assert.Equal(state, figure.CurrentState()!.Name);
    }

    [Theory]
    [InlineData("Hop", "Hopping", "")]
    [InlineData("Jump", "Jumping", "")]
    [InlineData("Land", "Landing", "")]
    [InlineData("StandUp", "StandingUp", "")]
    [InlineData("Fall", "Falling", "")]
    [InlineData("Freak", "Freaking", "")]
    [InlineData("Wave", "Waving", "Sitting-Waving")]
    [InlineData("Celebrate", "Celebrating", "Sitting-Celebrating")]
    [InlineData("Fret", "Fretting", "Sitting-Fretting")]
    [InlineData("Eat", "Eating", "Sitting-Eating")]
    [InlineData("Drink", "Sitting-Drinking", "Sitting-Drinking")]
    [InlineData("Laugh", "Laughing", "Sitting-Laughing")]
    [InlineData("PickUp", "PickingUp", "")]
    [InlineData("Fart", "Farting", "")]
    [InlineData("Climb", "Climbing", "")]
    [InlineData("Catch", "Catching", "Catching")]
    [InlineData("Happy", "Happy", "Happy")]
    [InlineData("Spin", "Spinning", "")]
    [InlineData("Sleep", "FallingAsleep", "FallingAsleep")]
    [InlineData("WakeUp", "WakingUp", "WakingUp")]
    [InlineData("Brush", "Brushing", "")]
    [InlineData("Shake", "Shaking", "")]
    [InlineData("Flying", "Flying", "")]
    [InlineData("CelebrateInTrain", "", "Sitting-Celebrating-Train")]
    [InlineData("LaughCelebrateInTrain", "", "Sitting-LaughCelebrating-Train")]
    [InlineData("FretInTrain", "", "Sitting-Fretting-Train")]
    public void Trigger_plays_its_state_for_the_length_of_the_clip(string trigger, string standingState, string sittingState)
    {
        if (standingState.Length > 0) AssertPlays(trigger, standingState, isSitting: false);
        if (sittingState.Length > 0) AssertPlays(trigger, sittingState, isSitting: true);
    }

    static void AssertPlays(string trigger, string state, bool isSitting)
    {
        var figure = CreateFigure();
        figure.SetBool("IsSitting", isSitting);
        World.Step();

        figure.SetTrigger(trigger);
        World.Step();
        Assert.Equal(state, figure.CurrentState()!.Name);
        var info = figure.GetStateInfo(state);
        Assert.True(info is { Length: > 0, Speed: > 0 });
        if (info.Loops) return;

        World.Simulate(info.Length / info.Speed - .05f);
        Assert.Equal(state, figure.CurrentState()!.Name);

        figure.SetBool("IsIdle", true);
        World.Step();
        Assert.Equal(isSitting ? "Sitting-Idling" : "Idling", figure.CurrentState()!.Name);
    }

    [Fact]
    public void Drag_interrupts_a_celebration()
    {
        var figure = CreateFigure();
        figure.SetTrigger("Celebrate");
        World.Simulate(.2f);

        figure.SetBool("IsDragged", true);
        figure.SetBool("IsInAir", true);
        World.Step();

        Assert.Equal("Hanging", figure.CurrentState()!.Name);
    }

    [Fact]
    public void Drag_does_not_interrupt_eating()
    {
        var figure = CreateFigure();
        figure.SetTrigger("Eat");
        World.Simulate(.2f);

        figure.SetBool("IsDragged", true);
        World.Step();

        Assert.Equal("Eating", figure.CurrentState()!.Name);
    }

    [Fact]
    public void Hop_is_in_the_air_while_the_game_turns_the_figure()
    {
        var clip = JumpingClips.Hopping;
        var pose = new Pose();
        Assert.True(clip.Length >= .55f);

        for (float t = .25f; t < .53f; t += Time.FrameSeconds)
        {
            pose.Clear();
            clip.Apply(pose, t);
            Assert.True(pose.GetOffset(Joint.Root).Y > 0);
        }
    }

    [Fact]
    public void Sitting_animal_has_lower_hips()
    {
        var dog = Toy.AnimalFigure("dog").Instantiate().Get<Animator>()!;
        dog.SetBool("IsIdle", true);
        float standingHeight = MeasureHipHeight();

        dog.SetBool("IsSitting", true);
        Assert.True(MeasureHipHeight() < .9f * standingHeight);

        // The animal stays seated while it waves.
        dog.SetTrigger("Wave");
        Assert.True(MeasureHipHeight() < .9f * standingHeight);

        float MeasureHipHeight()
        {
            World.Simulate(.5f);
            return dog.Get<RiggedModelRenderer>()![Joint.Hips]!.LocalPosition.Y;
        }
    }

    [Fact]
    public void Long_skirt_does_not_reach_through_the_seat()
    {
        var queen = Toy.Person(Characters.Queen).Instantiate().Get<Animator>()!;
        queen.SetBool("IsIdle", true);
        queen.SetBool("IsSitting", true);
        World.Simulate(.5f);

        var renderer = queen.Get<RiggedModelRenderer>()!;
        var skirt = renderer.RiggedModel.Parts.First(static part => part.Joint == Joint.Skirt).Model[DetailLevel.Middle].Bounds;
        float hem = skirt.Min.Y * renderer.RiggedModel.FindBone(Joint.Skirt).Scale.Y * renderer.RiggedModel.UnitSize;
        Assert.True(renderer[Joint.Skirt]!.PointToWorld(new(0, hem, 0)).Y > -.1f);
    }

    [Fact]
    public void Waving_is_visible_while_both_arms_are_raised()
    {
        var figure = CreateFigure();
        figure.SetBool("IsIdle", true);
        figure.SetFloat("RightArmLiftAmount", .6f);
        figure.SetFloat("LeftArmLiftAmount", .6f);
        World.Simulate(.5f);
        var root = figure.Get<RiggedModelRenderer>()![Joint.Root]!;
        float standingHeight = root.LocalPosition.Y;

        figure.SetTrigger("Wave");
        float maxHeight = standingHeight;
        for (int frame = 0; frame < 60; frame++)
        {
            World.Step();
            maxHeight = MathF.Max(maxHeight, root.LocalPosition.Y);
        }

        Assert.True(maxHeight > standingHeight + .05f);
    }

    [Fact]
    public void Animal_reports_the_start_of_walking_and_each_step()
    {
        var dog = Toy.Animal("dog").Instantiate().Get<Animator>()!;
        int steps = 0;
        dog.EventReached += animationEvent =>
        {
            if (animationEvent == FigureClips.Step) steps++;
        };
        World.Simulate(1);
        Assert.True(dog.IsInState("Idle"));
        Assert.Equal(0, steps);

        dog.SetFloat("walkSpeed", 2);
        World.Step();
        Assert.True(dog.IsInState("Walk"));
        Assert.True(dog.IsTakingTransition("ToWalk"));

        World.Simulate(1.6f);
        // The animation of an animal with short legs is faster, so there are more steps than in the clip.
        Assert.InRange(steps, 5, 8);
    }

    [Theory]
    [InlineData("Person", false)]
    [InlineData("Person", true)]
    [InlineData("Animal", false)]
    public void Trigger_plays_the_state_of_the_same_name_and_returns_to_idle(string controller, bool isSitting)
    {
        var toy = controller == "Person" ? Toy.RoundPerson(Characters.Mei) : Toy.Animal("dog");
        var animator = toy.Instantiate().Get<Animator>()!;
        animator.SetBool("isSitting", isSitting);
        var states = controllers[controller].Layers[0].States;
        foreach (string trigger in states.Select(static state => state.Trigger).OfType<string>().Distinct())
        {
            World.Simulate(.1f);
            animator.SetTrigger(trigger);
            World.Simulate(.3f);
            Assert.Equal(trigger, animator.CurrentState()!.Name);
            if (animator.CurrentState()!.Clip.Loops) animator.SetTrigger("Idle");
            World.Simulate(3.2f);
            Assert.Equal(isSitting ? "Sit" : "Idle", animator.CurrentState()!.Name);
        }
    }

    [Fact]
    public void Figure_releases_a_thrown_object_when_its_arm_is_stretched()
    {
        Scenes.Active.Add(Toy.Person(Characters.Leo), name: "Leo").AddFigure<MobbiTottle>();
        World.Simulate(.1f);
        var leo = Scenes.FindAll<MobbiTottle>().Single();
        double startTime = Time.Now;
        double releaseTime = 0;
        float releaseZ = 0;
        float initialZ = GetHandZ();

        leo.TrySetState(new ThrowingState(new IdleState(), HandleRelease));
        World.Simulate(1.2f);

        Assert.Equal(.4, releaseTime - startTime, .05);
        Assert.True(releaseZ > initialZ + .2f);
        Assert.True(leo.IsIdle);

        void HandleRelease()
        {
            releaseTime = Time.Now;
            releaseZ = GetHandZ();
        }

        float GetHandZ() => leo.Transform.PointFromWorld(leo.Object.Find(HoldSockets.RightHand)!.Transform.Position).Z;
    }

    [Fact]
    public void Arm_can_be_raised_by_a_parameter_in_any_state()
    {
        var mei = Toy.RoundPerson(Characters.Mei).Instantiate();
        var animator = mei.Get<Animator>()!;
        animator.Controller = AnimalControllers.Person.With(ArmClips.CreateRightArmLayer("armLift"));
        animator.SetFloat("walkSpeed", 1);
        float initialHeight = MeasureHandHeight();

        animator.SetFloat("armLift", 1);
        animator.SetLayerWeight(animator.Controller.Layers.Count - 1, 1);

        Assert.True(MeasureHandHeight() > initialHeight + .5f);
        Assert.True(animator.IsInState("Walk"));

        float MeasureHandHeight()
        {
            World.Simulate(.5f);
            return mei.Find(HoldSockets.RightHand)!.Transform.Position.Y;
        }
    }

    [Fact]
    public void Round_person_can_wave_while_walking()
    {
        var mei = Toy.RoundPerson(Characters.Mei).Instantiate().Get<Animator>()!;
        mei.SetFloat("walkSpeed", 1);

        mei.SetTrigger("Wave");
        World.Simulate(.5f);

        Assert.True(mei.IsInState("Walk"));
        Assert.True(mei.IsInState("Wave", layer: 2));
    }

    [Fact]
    public void Round_person_reports_each_bite()
    {
        var mei = Toy.RoundPerson(Characters.Mei).Instantiate().Get<Animator>()!;
        List<string> animationEvents = [];
        mei.EventReached += animationEvents.Add;

        mei.SetTrigger("Eat");
        World.Simulate(3);

        Assert.Equal("Bite Chew Bite Chew Bite Chew Eaten", string.Join(' ', animationEvents));
    }

    static Animator CreateFigure() => Toy.Person(Characters.Leo).Instantiate().Get<Animator>()!;
}
