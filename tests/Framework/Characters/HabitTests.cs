using Mobbi;
using Mobbi.Props;

namespace Toybox.Framework.Tests;

public sealed class HabitTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    public static TheoryData<string, float> Kinds => new()
    {
        { "person", 1 }, { "person", .5f }, { "walker", 1 }, { "walker", .5f }, { "carried", 1 }, { "carried", .5f },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Task_leads_a_character_to_its_reserved_seat(string kind, float size)
    {
        var figure = AddFigure(kind, size);
        var chair = AddChair();
        var other = TestCharacters.Add<Human>("Other", -4);
        var task = figure.Do(task => TakeSeat(task, chair));

        play.Wait(.3f);
        Assert.False(other.TryReserve(chair));

        play.WaitUntil(() => !task.IsRunning, timeout: 8);
        Assert.Same(chair, figure.Seat);
        Assert.Same(figure, chair.AttachedItem);
        Assert.Equal(chair.Transform.Position, figure.Transform.Position);
        Assert.Equal(size, figure.Transform.Scale.Y, .001f);
        Assert.True(figure.animator!.IsInState("Sit"));

        figure.LetGo();
        play.Wait(1);
        Assert.Null(chair.AttachedItem);
        Assert.Equal(0, figure.Transform.Position.Y);
        Assert.False(figure.animator.IsInState("Sit"));
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Drag_at_any_moment_of_a_task_frees_the_seat_and_ends_with_the_character_on_its_feet(string kind, float size)
    {
        var figure = AddFigure(kind, size);
        var chair = AddChair();

        for (float moment = .1f; moment < 3.2f; moment += .15f)
        {
            bool isBusy = true;
            figure.Transform.Position = default;
            figure.Reservations.Reserve("busy", () => isBusy = false);
            figure.Do(task => TakeSeat(task, chair));
            play.Wait(moment);
            var finger = play.Touch("Figure").MoveTo(new Vector3(-2, 3, 0), seconds: .3f);
            Assert.True(figure.IsDragged, $"at {moment}");
            Assert.True(figure.IsInAir, $"at {moment}");
            float dropX = figure.Transform.Position.X;
            finger.Lift();
            play.Wait(2.5f);
            Assert.Null(chair.AttachedItem);
            Assert.False(isBusy, $"at {moment}");
            Assert.False(figure.IsBusy, $"at {moment}");
            Assert.False(figure.IsInAir, $"at {moment}");
            Assert.Equal(0, figure.Transform.Position.Y);
            Assert.Equal(dropX, figure.Transform.Position.X, .01f);
        }
    }

    [Theory]
    [InlineData(1, .75f)]
    [InlineData(2, 1.1f)]
    public void Character_that_is_dropped_on_another_one_steps_aside_and_the_others_stay(float width, float minDistance)
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        var mia = TestCharacters.Add<Human>("Mia");
        var sitter = TestCharacters.Add<Human>("Sitter");
        var tom = TestCharacters.Add<Human>("Tom");
        mia.Require<BoxCollider>().Size = new(width, 1, width);
        sitter.SitOn(AddChair());
        Human[] others = [mia, sitter, tom];
        List<Vector3> startPositions = [.. Positions()];
        var finger = play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(0, .3f), seconds: .5f).Wait(1);
        Assert.Equal(startPositions, Positions());
        Assert.Equal(0, leo.Transform.Position.X, .5f);

        finger.Lift().Wait(3);

        Assert.Equal(startPositions, Positions());
        Assert.True(MathF.Abs(leo.Transform.Position.X) >= minDistance);

        IEnumerable<Vector3> Positions() => others.Select(static character => character.Transform.Position);
    }

    [Theory]
    [InlineData("Sitter", -2)]
    [InlineData("Bucket", 1.9f)]
    public void Character_that_hides_a_sitting_one_or_a_held_item_steps_aside(string hidden, float dropX)
    {
        var stool = TestCharacters.CreatePeg<BaseSnapPeg>("Stool", -2, 0);
        stool.IsSitPegForHuman = true;
        stool.Transform.Position = new(-2, 0, 1.5f);
        TestCharacters.Add<Human>("Sitter").SitOn(stool);
        var mia = TestCharacters.Add<Human>("Mia", configure: static mia => mia.Transform.Position = new(1, 0, 1.5f));
        var bucket = FlatTestScene.AddBox("Bucket", parent: mia.Transform).Add<DraggableItem>().Transform;
        bucket.Position = new(1.6f, .3f, 1.5f);
        bucket.LocalScale = new(.4f);
        play.Wait(1);
        var leo = TestCharacters.Add<Human>("Leo", 4);
        play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(dropX, .3f), seconds: .5f).Lift().Wait(3);

        // Throws an exception if the object cannot be touched.
        play.GetTouchPoint(hidden);
        Assert.True(MathF.Abs(leo.Transform.Position.X - dropX) > .2f);
    }

    [Theory]
    [InlineData(0, 0, true)]
    // Leo stops right beside Mia.
    [InlineData(0, .6f, false)]
    // Both characters are outside the view.
    [InlineData(-30, 0, false)]
    public void Character_that_walks_into_another_one_steps_aside(float otherX, float sideOffset, bool stepsAside)
    {
        var leo = TestCharacters.Add<Human>("Leo", otherX + 3);
        var mia = TestCharacters.Add<Human>("Mia", otherX);

        new SceneObject(name: "Place").Add<CrowdAvoidance>();
        play.Wait(1);

        leo.Do(task => Stroll(task, otherX + sideOffset));
        // During the walk, Leo cannot be touched.
        leo.Require<BoxCollider>().IsEnabled = false;
        play.Wait(7);
        leo.Require<BoxCollider>().IsEnabled = true;
        play.Wait(3);

        Assert.Equal(otherX, mia.Transform.Position.X);
        Assert.Equal(stepsAside, MathF.Abs(leo.Transform.Position.X - otherX) >= .75f);

        static IEnumerator<Wait> Stroll(CharacterTask task, float targetX)
        {
            yield return task.GoTo(new(targetX, 0, 0));
            yield return Wait.Seconds(1);
        }
    }

    [Fact]
    public void Character_returns_into_a_narrower_window_unless_it_sits_or_was_already_outside()
    {
        Screen.Resize(width: 1680, height: 720);
        var figureCutOff = TestCharacters.Add<Human>("Leo", 8.3f);
        var insider = TestCharacters.Add<Human>("Mia", 4);
        var outsider = TestCharacters.Add<Human>("Guest", 9);
        var sitter = TestCharacters.Add<Human>("Sitter");
        var leaver = TestCharacters.Add<Human>("Tom", 5.5f);
        var bench = TestCharacters.CreatePeg<BaseSnapPeg>("Bench", -8, 0);
        bench.IsSitPegForHuman = true;
        sitter.SitOn(bench);
        var cup = FlatTestScene.AddBox("Cup", -2, -3).Add<BaseProp>(static cup => cup.returnToOrigin = false);
        new SceneObject(name: "Place").Add<OffscreenRecovery>();
        play.Wait(1);
        play.Touch("Cup").MoveTo(FlatTestScene.PixelAt(-5, -3), seconds: .5f).Lift().Wait(1);
        var startRotation = figureCutOff.Transform.Rotation;
        leaver.Motions.GoTo(new(11, 0, 0));

        Screen.Resize(width: 960, height: 720);
        play.Wait(5);

        Assert.InRange(figureCutOff.Transform.Position.X, 3, 4.6f);
        Assert.Equal(0, Angle.Between(startRotation, figureCutOff.Transform.Rotation), 1f);

        Human[] others = [insider, outsider, sitter, leaver];
        Assert.Equal([4, 9, -8, 11], others.Select(static human => MathF.Round(human.Transform.Position.X, 1)));
        Assert.Equal(-3.8f, cup.Transform.Position.X, .1f);
    }

    [Fact]
    public void Character_that_waits_outside_the_view_stays_outside_whatever_the_window_size()
    {
        var guest = TestCharacters.Add<Human>("Guest");
        var mark = new SceneObject(name: "Way out").Transform;

        new SceneObject(name: "Place").Add<OffscreenRecovery>();
        OffscreenMarker.PlaceRight(mark, distanceBeyond: 1);
        guest.Transform.Position = mark.Position;
        foreach (int width in (int[])[1680, 960, 1680, 1280])
        {
            Screen.Resize(width, height: 720);
            play.Wait(3);
            Assert.Equal(width / 200f + 1, guest.Transform.Position.X, .01f);
        }
    }

    [Theory]
    [InlineData("Wall")]
    [InlineData("Basket")]
    public void Character_comes_out_from_behind_an_object_unless_the_object_can_be_moved_away(string cover)
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        var sceneObject = FlatTestScene.AddBox(cover);

        sceneObject.Transform.SetPose(new(0, .5f, -2), Quaternion.Identity);
        if (cover == "Basket") sceneObject.Add<DraggableItem>();
        else sceneObject.Add<TapRelay>();
        var finger = play.Touch("Leo");

        finger.MoveTo(FlatTestScene.PixelAt(0, .3f), seconds: .5f).Lift().Wait(2);

        Assert.Equal(cover == "Wall", MathF.Abs(leo.Transform.Position.X) > .5f || leo.Transform.Position.Z < -2);
    }

    [Fact]
    public void Character_that_is_dropped_in_front_of_the_sky_stays_there()
    {
        new SceneObject(name: "Sky").Add<SwipeArea>();
        var leo = TestCharacters.Add<Human>("Leo", 3, configure: static leo => leo.Transform.Position = new(3, 0, 2));
        var finger = play.Touch("Leo");

        finger.MoveTo(FlatTestScene.PixelAt(0, .3f), seconds: .5f).Lift().Wait(3);

        Assert.Equal(2, leo.Transform.Position.Z);
    }

    [Theory]
    [InlineData("Gap")]
    [InlineData("Pond")]
    [InlineData("Table")]
    [InlineData("Fence")]
    public void Character_steps_aside_only_onto_free_ground(string obstacle)
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        TestCharacters.Add<Human>("Mia");

        AddObstacle(obstacle);
        var finger = play.Touch("Leo");

        finger.MoveTo(FlatTestScene.PixelAt(0, .3f), seconds: .5f).Lift().Wait(3);

        Assert.InRange(leo.Transform.Position.X, .75f, 3);
    }

    static void AddObstacle(string kind)
    {
        switch (kind)
        {
            case "Table":
                FlatTestScene.AddBox(kind, -2.5f).Require<BoxCollider>().Size = new(3, 1, 20);
                break;

            case "Fence":
                FlatTestScene.AddBox(kind, -.45f).Require<BoxCollider>().Size = new(.05f, 1, 20);
                break;

            case "Pond":
                var surface = Model.Create(static mesh => mesh.AddBoxTop(width: 4, depth: 20, edgeRadius: .01f));
                new SceneObject(kind) { Transform = { Position = new(-2.5f, 0, 0) } }.AddRenderer(surface, RenderRole.Water);
                new SceneObject(name: "Ground").Add<WalkArea>();
                break;

            case "Gap":
                new SceneObject(kind) { Transform = { Position = new(-2.5f, 0, 0) } }.Add<Obstacle>().Size = new(3, 20);
                new SceneObject(name: "Ground").Add<WalkArea>();
                break;

            default: throw new ArgumentException(kind);
        }
    }

    [Fact]
    public void Character_that_has_fallen_on_another_one_gets_up_before_it_steps_aside()
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        TestCharacters.Add<Human>("Mia");
        play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(0, 2), seconds: .5f).Lift().WaitUntil(() => leo.animator.IsInState("Land"));
        float landingX = leo.Transform.Position.X;

        play.WaitUntil(() => !leo.animator.IsInState("Land"));

        Assert.Equal(landingX, leo.Transform.Position.X);

        play.WaitUntil(() => MathF.Abs(leo.Transform.Position.X) > .7f, timeout: 4);
    }

    [Fact]
    public void Character_that_has_left_the_view_after_a_drag_is_not_called_back()
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        var outside = Camera.Main!.GetLeftEdge(default, distance: 2);

        play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(0, 2), seconds: .5f).Lift().Wait(.1f);

        leo.Transform.Position = outside;
        play.Wait(5);

        Assert.Equal(outside.X, leo.Transform.Position.X);
    }

    [Fact]
    public void Character_does_not_step_aside_for_an_item_that_was_taken_away_from_its_holder()
    {
        var leo = TestCharacters.Add<Human>("Leo", 3);
        var mia = TestCharacters.Add<Human>("Mia", -3);
        var balloon = FlatTestScene.AddBox("Balloon", parent: mia.Transform).Add<DraggableItem>().Transform;
        balloon.Position = new(1.5f, .3f, 0);
        balloon.LocalScale = new(.4f);

        var finger = play.Touch("Leo");

        finger.MoveTo(FlatTestScene.PixelAt(-.5f, .3f), seconds: .5f).Lift().Wait(3);

        Assert.InRange(Vector3.Distance(new(-.5f, 0, 0), leo.Transform.Position), 0, .2f);
    }

    [Fact]
    public void Task_that_is_stopped_during_a_hop_frees_the_other_pegs_and_the_character_still_lands()
    {
        var figure = AddFigure("person", size: 1);
        var chair = AddChair();
        var next = TestCharacters.CreatePeg<BaseSnapPeg>("Next", -3);

        figure.Do(task => TakeSeat(task, chair)).Reserve(next);
        play.WaitUntil(() => figure.Motions.IsHopping, timeout: 5);
        figure.StopTask();
        Assert.Null(next.AttachedItem);
        Assert.Same(figure, chair.AttachedItem);

        play.Wait(1);
        Assert.Same(chair, figure.Seat);
    }

    [Fact]
    public void Latest_expression_replaces_the_previous_one_and_ends_in_a_smile()
    {
        var mei = TestCharacters.Add<Human>("Mei",
            configure: static human => human.faceExpressionTracker = human.Object.AddChild("Mark").Transform);
        mei.ExpressionChange(HumanExpression.Singing, seconds: 1);
        play.Wait(.5f);
        mei.ExpressionChange(HumanExpression.Screaming, seconds: 1);
        play.Wait(.9f);
        Assert.Equal(HumanExpression.Screaming, mei.faceExpressionTracker!.LocalPosition);

        play.Wait(.2f);
        Assert.Equal(HumanExpression.Smiling, mei.faceExpressionTracker.LocalPosition);
    }

    [Fact]
    public void Aliases_work_for_parameters_and_states()
    {
        var animator = TestCharacters.Add<Human>("Mei").animator!;
        animator.Controller = animator.Controller.WithAliases("IsSitting = isSitting", "Sitting = Sit", "DoWave = Wave");

        animator.SetBool("IsSitting", true);
        play.Wait(.1f);
        Assert.True(animator.IsInState("Sitting"));
        Assert.True(animator.IsInState("Sit"));

        animator.SetTrigger("DoWave");
        play.Wait(.1f);
        Assert.True(animator.IsInState("Wave"));
        Assert.False(animator.IsInState("Sitting"));
    }

    [Fact]
    public void Misspelt_alias_throws()
    {
        var controller = TestCharacters.Add<Human>("Mei").animator!.Controller;
        Assert.Throws<ArgumentException>(() => controller.WithAliases("DoWave = Waev").States);
    }

    static IEnumerator<Wait> TakeSeat(CharacterTask task, BaseSnapPeg chair)
    {
        if (!task.Reserve(chair)) yield break;
        yield return task.GoTo(new(2, 0, 0));
        yield return task.TurnTo(Camera.Main!.Transform);
        yield return task.HopOnto(chair);
        yield return task.PlayAnimation("Wave");
    }

    static BaseSnapPeg AddChair()
    {
        var chair = TestCharacters.CreatePeg<BaseSnapPeg>("Chair", 3);
        chair.IsSitPegForHuman = true;
        return chair;
    }

    static AbstractCharacter AddFigure(string kind, float size)
    {
        AbstractCharacter figure = kind switch
        {
            "person" => TestCharacters.Add<Human>("Figure"),
            "walker" => TestCharacters.Add<ComplexCharacter>("Figure", configure: character => character.Object.Add<Walker>()),
            _ => TestCharacters.Add<DraggableCharacter>("Figure", configure: character => character.Object.Add<DraggableItem>()),
        };
        figure.Transform.LocalScale = new(size);
        return figure;
    }
}
