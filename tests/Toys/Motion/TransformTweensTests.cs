using Mobbi.Tottle;
using Mobbi.Tottle.States;
using Toybox.Toys.Motion;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class TransformTweensTests
{
    sealed class Meadow : Scene
    {
        protected override void Build() => Add<Camera>(new(0, 2, -12)).IsMain = true;
    }

    public TransformTweensTests()
    {
        World.Start();
        Scenes.Open(new Meadow());
    }

    public static TheoryData<string> Tables => [.. controllers.Keys];

    static readonly Dictionary<string, AnimatorController> controllers = new AnimatorController[]
    {
        FigureControllers.Figure, FigureControllers.Flier, FigureControllers.InBed, FigureControllers.Quadruped, AnimalControllers.Animal,
        AnimalControllers.Person,
        AnimalControllers.Rabbit, ObjectControllers.Default, ObjectControllers.NextArrow, ObjectControllers.Sun, ObjectControllers.Balloon,
        ObjectControllers.MazePiece,
        ObjectControllers.ChargePanel,
    }.ToDictionary(controller => controller.Name);

    [Theory, MemberData(nameof(Tables))]
    public void No_movement_jumps_from_one_frame_to_the_next(string table)
    {
        Pose pose = new();
        Pose last = new();
        foreach (var clip in controllers[table].Layers.SelectMany(layer => layer.States).Select(state => state.Clip).Distinct())
        {
            last.Clear();
            clip.Apply(last, 0);
            for (float t = Time.FrameSeconds; t <= clip.Length * 2; t += Time.FrameSeconds)
            {
                pose.Clear();
                clip.Apply(pose, t);
                for (var joint = Joint.Root; joint < (Joint)Pose.JointCount; joint++)
                {
                    string where = $"{clip.Name}, {joint} at {t:0.00}";
                    float angle = MathF.Abs(Quaternion.Dot(pose.GetRotation(joint), last.GetRotation(joint)));
                    Assert.True(angle > MathF.Cos(float.DegreesToRadians(20)), where + " turns");
                    Assert.True(Vector3.Distance(pose.GetOffset(joint), last.GetOffset(joint)) < .2f, where + " moves");
                    var size = pose.GetScale(joint);
                    Assert.True(Vector3.Distance(size, last.GetScale(joint)) < .5f && size.Y > 0, where + " grows");
                }
                Assert.True(MathF.Abs(pose.SittingAmount - last.SittingAmount) < .25f, $"{clip.Name} at {t:0.00} sits down");
                last.CopyFrom(pose);
            }
        }
    }

    [Theory]
    [InlineData("Wobble")]
    [InlineData("Pulse")]
    public void A_house_that_is_touched_leaves_nothing_behind_that_hangs_on_it(string movement)
    {
        float Reach(float size)
        {
            var house = new SceneObject("House");
            house.Add<ModelRenderer>(renderer => renderer.Model = Model.Create(mesh => mesh.AddBox(new(2), .1f)));
            house.Transform.LocalScale = new(size);
            house.TriggerAnimation(movement);
            float max = 0;
            for (int frame = 0; frame < 60; frame++)
            {
                World.Step();
                max = MathF.Max(max, Vector3.Distance(house.Transform.PointToWorld(Vector3.One), size * Vector3.One));
            }
            return max;
        }

        float cup = Reach(1);
        float house = Reach(6);
        Assert.InRange(house, .1f * cup, cup);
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
    public void A_figure_does_what_fits_all_that_is_said_of_it(string said, string state)
    {
        var figure = Figure();
        foreach (string word in said.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (word == "WalkSpeed") figure.SetFloat(word, 1);
            else figure.SetBool(word, true);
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
    public void Each_trigger_plays_its_state_for_the_length_that_is_listed(string trigger, string standing, string sitting)
    {
        foreach (var (state, sits) in new[] { (standing, false), (sitting, true) })
        {
            if (state.Length == 0) continue;
            var figure = Figure();
            figure.SetBool("IsSitting", sits);
            World.Step();
            figure.SetTrigger(trigger);
            World.Step();
            Assert.Equal(state, figure.CurrentState()!.Name);
            var info = figure.GetStateInfo(state);
            Assert.True(info is { Length: > 0, Speed: > 0 });
            if (info.Loops) continue;
            World.Simulate(info.Length / info.Speed - .05f);
            Assert.Equal(state, figure.CurrentState()!.Name);
            figure.SetBool("IsIdle", true);
            World.Step();
            Assert.Equal(sits ? "Sitting-Idling" : "Idling", figure.CurrentState()!.Name);
        }
    }

    [Fact]
    public void A_drag_ends_everything_but_a_meal()
    {
        var figure = Figure();
        figure.SetTrigger("Celebrate");
        World.Simulate(.2f);
        figure.SetBool("IsDragged", true);
        figure.SetBool("IsInAir", true);
        World.Step();
        Assert.Equal("Hanging", figure.CurrentState()!.Name);

        var eater = Figure();
        eater.SetTrigger("Eat");
        World.Simulate(.2f);
        eater.SetBool("IsDragged", true);
        World.Step();
        Assert.Equal("Eating", eater.CurrentState()!.Name);
    }

    [Fact]
    public void Hops_are_in_the_air_while_play_code_turns_the_figure()
    {
        var clip = FigureClips.Hopping;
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
    public void An_animal_on_a_seat_is_seen_to_sit()
    {
        var dog = Toy.AnimalFigure("dog").Instantiate().Get<Animator>()!;
        dog.SetBool("IsIdle", true);
        float Hips()
        {
            World.Simulate(.5f);
            return dog.Get<RiggedModelRenderer>()![Joint.Hips]!.LocalPosition.Y;
        }
        float standing = Hips();
        dog.SetBool("IsSitting", true);
        Assert.True(Hips() < .9f * standing);
        // A sitting dog waves without standing up.
        dog.SetTrigger("Wave");
        Assert.True(Hips() < .9f * standing);
    }

    [Fact]
    public void A_long_gown_lies_on_the_seat()
    {
        var queen = Toy.Person(Characters.Queen).Instantiate().Get<Animator>()!;
        queen.SetBool("IsIdle", true);
        queen.SetBool("IsSitting", true);
        World.Simulate(.5f);
        var look = queen.Get<RiggedModelRenderer>()!;
        var skirt = look.RiggedModel.Parts.First(part => part.Joint == Joint.Skirt).Model[DetailLevel.Middle].Bounds;
        float hem = skirt.Min.Y * look.RiggedModel.FindBone(Joint.Skirt).Scale.Y * look.RiggedModel.UnitSize;
        Assert.True(look[Joint.Skirt]!.PointToWorld(new(0, hem, 0)).Y > -.1f);
    }

    [Fact]
    public void Whoever_lifts_a_thing_with_both_hands_is_seen_to_wave()
    {
        var figure = Figure();
        figure.SetBool("IsIdle", true);
        figure.SetFloat("RightArmLiftAmount", .6f);
        figure.SetFloat("LeftArmLiftAmount", .6f);
        World.Simulate(.5f);
        var root = figure.Get<RiggedModelRenderer>()![Joint.Root]!;
        float max = root.LocalPosition.Y;
        float standing = max;
        figure.SetTrigger("Wave");
        for (int frame = 0; frame < 60; frame++)
        {
            World.Step();
            max = MathF.Max(max, root.LocalPosition.Y);
        }
        Assert.True(max > standing + .05f);
    }

    [Fact]
    public void An_animal_tells_that_it_sets_off_and_where_its_feet_come_down()
    {
        var dog = Toy.Animal("dog").Instantiate().Get<Animator>()!;
        int steps = 0;
        dog.EventReached += mark => steps += mark == FigureClips.Step ? 1 : 0;
        World.Simulate(1);
        Assert.True(dog.IsInState("Idle"));
        Assert.Equal(0, steps);
        dog.SetFloat("walkSpeed", 2);
        World.Step();
        Assert.True(dog.IsInState("Walk") && dog.IsTakingTransition("ToWalk"));
        World.Simulate(1.6f);
        // The legs of the dog are short, so it takes more steps than the animation clip has.
        Assert.InRange(steps, 5, 8);
    }

    [Theory]
    [InlineData("Person", false)]
    [InlineData("Person", true)]
    [InlineData("Animal", false)]
    public void Each_trigger_of_the_older_line_plays_the_state_of_its_name_and_ends_at_rest(string table, bool sits)
    {
        var animator = (table == "Person" ? Toy.RoundPerson(Characters.Mei) : Toy.Animal("dog")).Instantiate().Get<Animator>()!;
        animator.SetBool("isSitting", sits);
        foreach (string trigger in controllers[table].Layers[0].States.Select(row => row.Trigger).OfType<string>().Distinct())
        {
            World.Simulate(.1f);
            animator.SetTrigger(trigger);
            World.Simulate(.3f);
            Assert.Equal(trigger, animator.CurrentState()!.Name);
            if (animator.CurrentState()!.Clip.Loops) animator.SetTrigger("Idle");
            World.Simulate(3.2f);
            Assert.Equal(sits ? "Sit" : "Idle", animator.CurrentState()!.Name);
        }
    }

    [Fact]
    public void A_small_figure_lets_go_of_what_it_throws_when_its_arms_are_stretched()
    {
        Scenes.Active.Add(Toy.Person(Characters.Leo), name: "Leo").AddFigure<MobbiTottle>();
        World.Simulate(.1f);
        var leo = Scenes.FindAll<MobbiTottle>().Single();
        double begun = Time.Now;
        double letGo = 0;
        float reach = 0;
        float Reach() => leo.Transform.PointFromWorld(leo.Object.Find(HoldSockets.RightHand)!.Transform.Position).Z;
        float before = Reach();
        leo.TrySetState(new ThrowingState(new IdleState(), () => (letGo, reach) = (Time.Now, Reach())));
        World.Simulate(1.2f);
        Assert.Equal(.4, letGo - begun, .05);
        Assert.True(reach > before + .2f && leo.IsIdle);
    }

    [Fact]
    public void An_arm_can_be_lifted_by_a_number_whatever_the_rest_does()
    {
        var mei = Toy.RoundPerson(Characters.Mei).Instantiate();
        var animator = mei.Get<Animator>()!;
        animator.Controller = AnimalControllers.Person.With(ArmClips.RightArm("armLift"));
        animator.SetFloat("walkSpeed", 1);
        float Hand()
        {
            World.Simulate(.5f);
            return mei.Find(HoldSockets.RightHand)!.Transform.Position.Y;
        }
        float hanging = Hand();
        animator.SetFloat("armLift", 1);
        animator.SetLayerWeight(animator.Controller.Layers.Count - 1, 1);
        Assert.True(Hand() > hanging + .5f && animator.IsInState("Walk"));
    }

    [Fact]
    public void An_older_person_waves_while_walking_on_and_tells_of_each_bite()
    {
        var mei = Toy.RoundPerson(Characters.Mei).Instantiate().Get<Animator>()!;
        mei.SetFloat("walkSpeed", 1);
        mei.SetTrigger("Wave");
        World.Simulate(.5f);
        Assert.True(mei.IsInState("Walk") && mei.IsInState("Wave", layer: 2));

        List<string> told = [];
        mei.SetFloat("walkSpeed", 0);
        mei.EventReached += told.Add;
        mei.SetTrigger("Eat");
        World.Simulate(3);
        Assert.Equal("Bite Chew Bite Chew Bite Chew Eaten", string.Join(' ', told));
    }

    static Animator Figure() => Toy.Person(Characters.Leo).Instantiate().Get<Animator>()!;
}
