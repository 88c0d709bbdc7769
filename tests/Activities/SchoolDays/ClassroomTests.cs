using Mobbi.Props;
using Toybox.Toys.Practices;

namespace Mobbi.SchoolDays.Tests;

public sealed class ClassroomTests
{
    readonly PlaySession play;

    public ClassroomTests()
    {
        SchoolDaysSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SchoolDays/Class")).Wait(3);
    }

    [Fact]
    public void A_child_hidden_by_the_teacher_steps_out_from_behind_him()
    {
        const float MinPixelDistance = 60;
        List<Tottle_CLAS> figures = SceneController_CLAS.Instance.figs;
        var teacher = figures[0];
        var child = figures[^1];

        play.Drag(teacher.Object.Name, to: child.Transform.Position.Add(y: 1, z: -2.3f)).Wait(5);

        Assert.True(MathF.Abs(GetPixelX(child) - GetPixelX(teacher)) > MinPixelDistance);

        static float GetPixelX(Component figure) => Camera.Main!.ToScreen(figure.Transform.Position).X;
    }

    [Fact]
    public void The_closed_cupboard_covers_every_object_that_waits_inside()
    {
        var game = SceneController_CLAS.Instance.counting;
        var waiting = game.WaitingObject!;
        foreach (var kind in game.countingObjects)
        {
            waiting.Detach();
            waiting.Object.Destroy();
            waiting = kind.Object.Copy(isActive: true).Require<BaseProp>();
            waiting.Object.Name = "Waiting";
            waiting.AttachToPoint(game.templateOriginalPoint);
            play.Wait(.1f);
            AssertIsCoveredBy("Leaf", "Waiting");
        }
    }

    [Fact]
    public void The_teacher_gets_up_when_the_player_takes_the_book_away_from_him()
    {
        var teacher = SceneController_CLAS.Instance.figs[0];
        play.Tap("Story book").WaitUntil(() => teacher.IsAttached).Wait(1);

        play.Drag("Story book", to: teacher.Transform.Position.Add(x: 2)).Wait(2);

        Assert.False(teacher.IsAttached);
    }

    [Fact]
    public void The_teacher_lands_when_the_story_is_stopped_while_he_hops_off_the_rocking_horse()
    {
        var teacher = SceneController_CLAS.Instance.figs[0];
        teacher.AttachToPoint(SceneController_CLAS.Instance.rockingHorse.attachPoint);
        play.Tap("Story book").WaitUntil(() => !teacher.IsAttached);

        play.Tap("Story book").Wait(1);

        Assert.False(teacher.IsInAir);
    }

    [Fact]
    public void The_kid_from_the_wheelchair_moves_with_the_rocking_horse_from_the_first_ride()
    {
        var kid = SceneController_CLAS.Instance.wheelChairFig;
        kid.AttachToPoint(kid.WheelChairSpot);

        play.Tap("Rocking horse").Wait(.5f);

        Assert.IsType<RockingState>(kid.rider.CurrentState);
    }

    [Fact]
    public void The_kid_in_the_wheelchair_can_ride_after_being_dropped_on_the_rocking_horse()
    {
        var kid = SceneController_CLAS.Instance.wheelChairFig;
        play.Drag(kid.Object.Name, to: kid.RockingHorseAP.Transform.Position).Wait(2);

        play.Tap("Rocking horse").Wait(.5f);

        Assert.True(kid.IsRiding);
    }

    [Fact]
    public void The_teacher_walks_to_the_stool_without_passing_through_a_seated_child()
    {
        const float BodyWidth = .6f;
        List<Tottle_CLAS> figures = SceneController_CLAS.Instance.figs;
        var teacher = figures[0];
        play.Tap("Story book");

        play.WaitUntil(() =>
        {
            foreach (var child in figures.Skip(1))
                Assert.True(Vector3.Distance(child.Transform.Position, teacher.Transform.Position) > BodyWidth, child.Object.Name);
            return teacher.IsAttached;
        });
    }

    void AssertIsCoveredBy(string cover, string name)
    {
        var error = Assert.Throws<PlayException>(() => play.GetTouchPoint(name));
        Assert.Contains($"means \"{cover}\"", error.Message);
    }
}
