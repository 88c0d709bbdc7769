using Mobbi.Tottle;
using Xunit;

namespace Mobbi.HomeSweetHome.Tests;

public sealed class BedtimeTests
{
    public BedtimeTests() => HomeSweetHomeSet.Register();

    static SceneController_GBTB Home => SceneController_GBTB.Instance;

    [Theory]
    [InlineData(3, 0, 60, 8.324f)]
    [InlineData(3, 0, 45, 7.746f)]
    [InlineData(0, -2, 60, 0)]
    public void The_launch_speed_of_a_throw_depends_on_its_distance_and_angle(float distance, float height, float degrees, float speed) =>
        Assert.Equal(speed, FunBall.GetLaunchVelocity(new(distance, height, 0), degrees).Length(), .01f);

    [Fact]
    public void A_sleeping_child_takes_the_teddy_bear()
    {
        var play = OpenScene();
        var kid = Home.kid2;
        play.WaitUntil(() => kid.IsAsleep);

        play.Drag("Teddy bear", to: kid.HeadTransform.Position).Wait(.5f);

        Assert.Equal(Home.bear, kid.HeldBall);
    }

    [Fact]
    public void Tapping_the_face_of_a_sleeping_child_selects_the_child_and_not_the_bed()
    {
        var play = OpenScene();
        var kid = Home.kid2;
        play.WaitUntil(() => kid.IsAsleep);
        var face = kid.Require(Joint.Head).PointToWorld(new(0, .5f, 0));

        play.Touch(face);

        Assert.Equal(kid.Object, Pointers.Fingers.Single().Pressed);
    }

    [Fact]
    public void A_toy_at_the_edge_of_the_screen_rolls_back()
    {
        var play = OpenScene();
        var bear = Home.bear;
        bear.ReappearAt(bear.Transform.Position with { X = 4.7f }, default);

        play.Wait(3);

        Assert.InRange(Camera.Main!.ToViewport(bear.Transform.Position).X, .04f, .96f);
    }

    [Fact]
    public void The_teddy_bear_stands_in_its_place_on_every_visit()
    {
        var play = OpenScene();
        var transitions = TransitionSystem.Instance!;
        transitions.StartTransitionRight();
        play.Wait(5);
        transitions.StartTransitionLeft();
        play.Wait(2);

        Assert.Equal(Home.bearPlace.Position.X, Home.bear.Transform.Position.X, .05f);
    }

    [Fact]
    public void A_falling_child_that_is_hit_by_a_ball_lands_on_the_ground()
    {
        var play = OpenScene();
        var kid = Home.kid2;
        WaitUntilAwake(play, kid);
        DragToFloor(play, kid);
        var finger = play.Touch(kid.Name).MoveTo(play.GetTouchPoint(kid.Name) + new Vector2(0, 220), seconds: .3f);

        Home.ball.ThrowTo(kid.Transform.Position, chanceOfMisthrow: 0);
        finger.Wait(.2f).Lift().Wait(2);

        Assert.Equal(kid.groundLevel, kid.Transform.Position.Y, .01f);
    }

    [Fact]
    public void A_child_picked_up_while_it_goes_to_bed_ends_up_in_bed()
    {
        var play = OpenScene();
        var kid = Home.kid2;
        WaitUntilAwake(play, kid);
        kid.StartTask(GoToBed);

        DragToFloor(play, kid);

        Assert.True(kid is { IsInBed: true, IsIdle: true, IsAttached: true });

        IEnumerator<Wait> GoToBed(FigureTask task)
        {
            try { yield return Wait.Seconds(60); }
            finally { kid.PutInBed(); }
        }
    }

    static PlaySession OpenScene() => PlaySession.Open(PlaySet.PrepareEntryScene("HomeSweetHome/Bedtime")).Wait(1);

    static void DragToFloor(PlaySession play, Child_GBTB kid) =>
        play.Drag(kid.Name, to: kid.Transform.Position.Add(x: -1, y: -2)).Wait(2);

    static void WaitUntilAwake(PlaySession play, Child_GBTB kid) => play.WaitUntil(() => kid is { IsDraggable: true, IsIdle: true });
}
