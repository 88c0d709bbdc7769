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

    [Theory, MemberData(nameof(Kinds))]
    public void An_errand_leads_to_the_seat_that_was_kept_for_it(string kind, float size)
    {
        var figure = Add(kind, size);
        var chair = AddChair();
        var other = Farm.Add<Human>("Other", -4);
        var task = figure.Do(task => TakeSeat(task, chair));
        play.Wait(.3f);
        Assert.False(other.Reserve(chair));
        play.WaitUntil(() => !task.IsRunning, 8);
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

    [Theory, MemberData(nameof(Kinds))]
    public void A_finger_at_any_moment_leaves_nothing_taken_and_the_figure_on_its_feet(string kind, float size)
    {
        var figure = Add(kind, size);
        var chair = AddChair();
        for (float moment = .1f; moment < 3.2f; moment += .15f)
        {
            bool isBusy = true;
            figure.Transform.Position = default;
            figure.Reservations.Reserve("busy", () => isBusy = false);
            figure.Do(task => TakeSeat(task, chair));
            play.Wait(moment);
            int pointerId = play.Press("Figure");
            play.Move(pointerId, Camera.Main!.ToScreen(new(-2, 3, 0)).AsVector2(), .3f);
            Assert.True(figure.IsDragged && figure.IsInAir, $"at {moment}");
            float above = figure.Transform.Position.X;
            play.Release(pointerId);
            play.Wait(2.5f);
            Assert.Null(chair.AttachedItem);
            Assert.False(isBusy || figure.IsBusy || figure.IsInAir, $"at {moment}");
            Assert.Equal(0, figure.Transform.Position.Y);
            Assert.Equal(above, figure.Transform.Position.X, .01f);
        }
    }

    [Theory]
    [InlineData(1, .75f)]
    [InlineData(2, 1.1f)]
    public void Whoever_is_put_down_on_somebody_steps_aside_and_the_others_stay(float breadth, float apart)
    {
        AbstractCharacter[] crowd = [Farm.Add<Human>("Leo", 3), Farm.Add<Human>("Mia"), Farm.Add<Human>("Sitter"), Farm.Add<Human>("Tom")];
        crowd[1].Require<BoxCollider>().Size = new(breadth, 1, breadth);
        crowd[2].SitOn(AddChair());
        List<Vector3> places = [.. Places()];
        int pointerId = play.Press("Leo");
        play.Move(pointerId, FlatTestScene.PixelAt(0, .3f), .5f).Wait(1);
        Assert.Equal(places, Places());
        Assert.Equal(0, crowd[0].Transform.Position.X, .5f);

        play.Release(pointerId).Wait(3);

        Assert.Equal(places, Places());
        Assert.True(MathF.Abs(crowd[0].Transform.Position.X) >= apart);

        IEnumerable<Vector3> Places() => crowd[1..].Select(static character => character.Transform.Position);
    }

    [Theory]
    [InlineData("Sitter")]
    [InlineData("Bucket")]
    public void Whoever_is_put_down_before_somebody_on_a_seat_or_before_what_somebody_holds_steps_aside(string hidden)
    {
        var stool = Farm.CreatePeg<BaseSnapPeg>("Stool", -2, 0);
        stool.IsSitPegForHuman = true;
        stool.Transform.Position = new(-2, 0, 1.5f);
        Farm.Add<Human>("Sitter").SitOn(stool);
        var mia = Farm.Add<Human>("Mia", configure: static mia => mia.Transform.Position = new(1, 0, 1.5f));
        var bucket = FlatTestScene.AddBox("Bucket", parent: mia.Transform).Add<DraggableItem>().Transform;
        bucket.Position = new(1.6f, .3f, 1.5f);
        bucket.LocalScale = new(.4f);
        play.Wait(1);
        var leo = Farm.Add<Human>("Leo", 4);
        int pointerId = play.Press("Leo");
        play.Move(pointerId, FlatTestScene.PixelAt(hidden == "Sitter" ? -2 : 1.9f, .3f), .5f).Release(pointerId).Wait(3);

        play.GetTouchPoint(hidden);
        Assert.True(MathF.Abs(leo.Transform.Position.X - (hidden == "Sitter" ? -2 : 1.9f)) > .2f);
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, .6f, false)]
    [InlineData(-30, 0, false)]
    public void Whoever_walks_into_somebody_steps_out_of_him_but_may_stand_close_and_wait_beside_the_picture(float other, float sideOffset,
        bool stepsAside)
    {
        var leo = Farm.Add<Human>("Leo", other + 3);
        var mia = Farm.Add<Human>("Mia", other);
        new SceneObject("Place").Add<CrowdAvoidance>();
        play.Wait(1);

        leo.Do(task => Stroll(task, other + sideOffset));
        // For a while, no finger can have him.
        leo.Require<BoxCollider>().IsEnabled = false;
        play.Wait(7);
        leo.Require<BoxCollider>().IsEnabled = true;
        play.Wait(3);

        Assert.Equal(other, mia.Transform.Position.X);
        Assert.Equal(stepsAside, MathF.Abs(leo.Transform.Position.X - other) >= .75f);

        static IEnumerator<Wait> Stroll(CharacterTask task, float goal)
        {
            yield return task.GoTo(new(goal, 0, 0));
            yield return Wait.Seconds(1);
        }
    }

    [Fact]
    public void Whoever_a_narrower_window_leaves_outside_comes_in_unless_he_sits_there_or_had_left()
    {
        Screen.Resize(1680, 720);
        Human[] people =
        [
            Farm.Add<Human>("Leo", 8.3f), Farm.Add<Human>("Mia", 4), Farm.Add<Human>("Guest", 9), Farm.Add<Human>("Sitter"),
            Farm.Add<Human>("Tom", 5.5f),
        ];
        var bench = Farm.CreatePeg<BaseSnapPeg>("Bench", -8, 0);
        bench.IsSitPegForHuman = true;
        people[3].SitOn(bench);
        var cup = FlatTestScene.AddBox("Cup", -2, -3).Add<BaseProp>(static cup => cup.returnToOrigin = false);
        new SceneObject("Place").Add<OffscreenRecovery>();
        play.Wait(1);
        int pointerId = play.Press("Cup");
        play.Move(pointerId, FlatTestScene.PixelAt(-5, -3), .5f).Release(pointerId).Wait(1);
        var facing = people[0].Transform.Rotation;
        people[4].Motions.GoTo(new(11, 0, 0));

        Screen.Resize(960, 720);
        play.Wait(5);

        Assert.InRange(people[0].Transform.Position.X, 3, 4.6f);
        Assert.Equal(0, Angle.Between(facing, people[0].Transform.Rotation), 1f);
        Assert.Equal([4, 9, -8, 11], people[1..].Select(static human => MathF.Round(human.Transform.Position.X, 1)));
        Assert.Equal(-3.8f, cup.Transform.Position.X, .1f);
    }

    [Fact]
    public void Whoever_waits_beside_the_picture_stays_out_of_sight_in_every_window()
    {
        var guest = Farm.Add<Human>("Guest");
        var mark = new SceneObject("Way out").Transform;
        new SceneObject("Place").Add<OffscreenRecovery>();
        OffscreenMarker.PlaceRight(mark, beyond: 1);
        guest.Transform.Position = mark.Position;
        foreach (int width in (int[])[1680, 960, 1680, 1280])
        {
            Screen.Resize(width, 720);
            play.Wait(3);
            Assert.Equal(width / 200f + 1, guest.Transform.Position.X, .01f);
        }
    }

    [Theory]
    [InlineData("Wall")]
    [InlineData("Basket")]
    public void Whoever_is_put_down_behind_what_nobody_can_take_away_comes_out(string cover)
    {
        var leo = Farm.Add<Human>("Leo", 3);
        var sceneObject = FlatTestScene.AddBox(cover);
        sceneObject.Transform.SetPose(new(0, .5f, -2), Quaternion.Identity);
        if (cover == "Basket") sceneObject.Add<DraggableItem>();
        else sceneObject.Add<TapRelay>();
        int pointerId = play.Press("Leo");

        play.Move(pointerId, FlatTestScene.PixelAt(0, .3f), .5f).Release(pointerId).Wait(2);

        Assert.Equal(cover == "Wall", MathF.Abs(leo.Transform.Position.X) > .5f || leo.Transform.Position.Z < -2);
    }

    [Fact]
    public void Whoever_is_put_down_far_back_stays_there_before_the_sky()
    {
        new SceneObject("Sky").Add<SwipeArea>();
        var leo = Farm.Add<Human>("Leo", 3, configure: static leo => leo.Transform.Position = new(3, 0, 2));
        int pointerId = play.Press("Leo");

        play.Move(pointerId, FlatTestScene.PixelAt(0, .3f), .5f).Release(pointerId).Wait(3);

        Assert.Equal(2, leo.Transform.Position.Z);
    }

    [Theory]
    [InlineData("Gap")]
    [InlineData("Pond")]
    [InlineData("Table")]
    [InlineData("Fence")]
    public void Whoever_steps_aside_steps_neither_off_the_ground_nor_onto_water_nor_into_a_table_nor_through_a_fence(string left)
    {
        var leo = Farm.Add<Human>("Leo", 3);
        Farm.Add<Human>("Mia");
        if (left == "Table") FlatTestScene.AddBox(left, -2.5f).Require<BoxCollider>().Size = new(3, 1, 20);
        else if (left == "Fence") FlatTestScene.AddBox(left, -.45f).Require<BoxCollider>().Size = new(.05f, 1, 20);
        else
        {
            var there = new SceneObject(left) { Transform = { Position = new(-2.5f, 0, 0) } };
            if (left == "Pond") there.AddRenderer(Model.Create(static mesh => mesh.AddBoxTop(4, 20, .01f)), RenderRole.Water);
            else there.Add<Obstacle>().Size = new(3, 20);
            new SceneObject("Ground").Add<WalkArea>();
        }
        int pointerId = play.Press("Leo");

        play.Move(pointerId, FlatTestScene.PixelAt(0, .3f), .5f).Release(pointerId).Wait(3);

        Assert.InRange(leo.Transform.Position.X, .75f, 3);
    }

    [Fact]
    public void Whoever_has_fallen_on_somebody_gets_up_before_he_steps_aside()
    {
        var leo = Farm.Add<Human>("Leo", 3);
        Farm.Add<Human>("Mia");
        int pointerId = play.Press("Leo");
        play.Move(pointerId, FlatTestScene.PixelAt(0, 2), .5f).Release(pointerId).WaitUntil(() => leo.animator.IsInState("Land"));
        float under = leo.Transform.Position.X;

        play.WaitUntil(() => !leo.animator.IsInState("Land"));

        Assert.Equal(under, leo.Transform.Position.X);
        play.WaitUntil(() => MathF.Abs(leo.Transform.Position.X) > .7f, 4);
    }

    [Fact]
    public void Whoever_has_left_the_picture_after_he_was_put_down_is_not_called_back()
    {
        var leo = Farm.Add<Human>("Leo", 3);
        var outside = Camera.Main!.GetLeftEdge(default, beyond: 2);
        int pointerId = play.Press("Leo");
        play.Move(pointerId, FlatTestScene.PixelAt(0, 2), .5f).Release(pointerId).Wait(.1f);

        leo.Transform.Position = outside;
        play.Wait(5);

        Assert.Equal(outside.X, leo.Transform.Position.X);
    }

    [Fact]
    public void Nobody_makes_room_for_what_a_finger_has_carried_off_from_somebody()
    {
        var leo = Farm.Add<Human>("Leo", 3);
        var mia = Farm.Add<Human>("Mia", -3);
        var balloon = FlatTestScene.AddBox("Balloon", parent: mia.Transform).Add<DraggableItem>().Transform;
        balloon.Position = new(1.5f, .3f, 0);
        balloon.LocalScale = new(.4f);
        int pointerId = play.Press("Leo");

        play.Move(pointerId, FlatTestScene.PixelAt(-.5f, .3f), .5f).Release(pointerId).Wait(3);

        Assert.InRange(Vector3.Distance(new(-.5f, 0, 0), leo.Transform.Position), 0, .2f);
    }

    [Fact]
    public void An_errand_that_is_stopped_in_a_hop_frees_other_pegs_and_still_lands()
    {
        var figure = Add("person", 1);
        var chair = AddChair();
        var next = Farm.CreatePeg<BaseSnapPeg>("Next", -3);
        figure.Do(task => TakeSeat(task, chair)).Reserve(next);
        play.WaitUntil(() => figure.Motions.IsHopping, 5);
        figure.StopTask();
        Assert.Null(next.AttachedItem);
        Assert.Same(figure, chair.AttachedItem);
        play.Wait(1);
        Assert.Same(chair, figure.Seat);
    }

    [Fact]
    public void The_newest_held_face_wins_and_ends_in_a_smile()
    {
        var mei = Farm.Add<Human>("Mei", configure: mei => mei.faceExpressionTracker = mei.Object.AddChild("Mark").Transform);
        mei.ExpressionChange(HumanExpression.Singing, 1);
        play.Wait(.5f);
        mei.ExpressionChange(HumanExpression.Screaming, 1);
        play.Wait(.9f);
        Assert.Equal(HumanExpression.Screaming, mei.faceExpressionTracker!.LocalPosition);
        play.Wait(.2f);
        Assert.Equal(HumanExpression.Smiling, mei.faceExpressionTracker.LocalPosition);
    }

    [Fact]
    public void Spellings_reach_parameters_and_states_and_a_wrong_one_is_told()
    {
        var animator = Farm.Add<Human>("Mei").animator!;
        animator.Controller = animator.Controller.WithAliases("IsSitting = isSitting", "Sitting = Sit", "DoWave = Wave");
        animator.SetBool("IsSitting", true);
        play.Wait(.1f);
        Assert.True(animator.IsInState("Sitting") && animator.IsInState("Sit"));
        animator.SetTrigger("DoWave");
        play.Wait(.1f);
        Assert.True(animator.IsInState("Wave") && !animator.IsInState("Sitting"));
        Assert.Throws<ArgumentException>(() => animator.Controller.WithAliases("DoWave = Waev").States);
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
        var chair = Farm.CreatePeg<BaseSnapPeg>("Chair", 3);
        chair.IsSitPegForHuman = true;
        return chair;
    }

    static AbstractCharacter Add(string kind, float size)
    {
        AbstractCharacter figure = kind switch
        {
            "person" => Farm.Add<Human>("Figure"),
            "walker" => Farm.Add<ComplexCharacter>("Figure", configure: character => character.Object.Add<Walker>()),
            _ => Farm.Add<DraggableCharacter>("Figure", configure: character => character.Object.Add<DraggableItem>()),
        };
        figure.Transform.LocalScale = new(size);
        return figure;
    }
}
