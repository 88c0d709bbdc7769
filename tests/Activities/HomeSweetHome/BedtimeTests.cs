using Mobbi.Tottle;
using Xunit;

namespace Mobbi.HomeSweetHome.Tests;

public sealed class BedtimeTests
{
    [Theory]
    [InlineData(3, 0, 60, 8.324f)]
    [InlineData(3, 0, 45, 7.746f)]
    [InlineData(0, -2, 60, 0)]
    public void The_launch_speed_of_a_throw_depends_on_its_distance_and_angle(float distance, float height, float degrees, float speed) =>
        Assert.Equal(speed, FunBall.GetLaunchVelocity(new(distance, height, 0), degrees).Length(), .01f);

    [Fact]
    public void A_sleeping_child_takes_the_teddy_bear()
    {
        HomeSweetHomeSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("HomeSweetHome/Bedtime")).Wait(1);
        var home = SceneController_GBTB.Instance;
        play.WaitUntil(() => home.kid2.IsAsleep).Drag("Teddy bear", to: home.kid2.HeadTransform.Position).Wait(.5f);
        Assert.Equal(home.bear, home.kid2.Toy);
    }

    [Fact]
    public void Tapping_the_face_of_a_sleeping_child_selects_the_child_and_not_the_bed()
    {
        HomeSweetHomeSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("HomeSweetHome/Bedtime")).Wait(1);
        var kid = SceneController_GBTB.Instance.kid2;
        play.WaitUntil(() => kid.IsAsleep);
        play.Press(Camera.Main!.ToScreen(kid.Require(Joint.Head).PointToWorld(new(0, .5f, 0))).AsVector2());
        Assert.Equal(kid.Object, Pointers.Fingers.Single().Pressed);
    }

    [Fact]
    public void A_toy_at_the_edge_of_the_screen_rolls_back()
    {
        HomeSweetHomeSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("HomeSweetHome/Bedtime")).Wait(1);
        var bear = SceneController_GBTB.Instance.bear;
        bear.ReappearAt(bear.Transform.Position with { X = 4.7f }, default);

        play.Wait(3);

        Assert.InRange(Camera.Main!.ToViewport(bear.Transform.Position).X, .04f, .96f);
    }

    [Fact]
    public void A_falling_child_that_is_hit_by_a_ball_lands_on_the_ground()
    {
        HomeSweetHomeSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("HomeSweetHome/Bedtime")).Wait(1);
        var ball = SceneController_GBTB.Instance.ball;
        var kid = SceneController_GBTB.Instance.kid2;
        play.WaitUntil(() => kid is { IsDraggable: true, IsIdle: true })
            .Drag(kid.Name, to: kid.Transform.Position.Add(x: -1, y: -2)).Wait(2);
        int pointerId = play.Press(kid.Name);
        play.Move(pointerId, play.GetTouchPoint(kid.Name) + new Vector2(0, 220), seconds: .3f);
        ball.ThrowTo(kid.Transform.Position, 0);
        play.Wait(.2f).Release(pointerId).Wait(2);
        Assert.Equal(kid.groundLevel, kid.Transform.Position.Y, .01f);
    }

    [Fact]
    public void A_child_picked_up_while_it_goes_to_bed_ends_up_in_bed()
    {
        HomeSweetHomeSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("HomeSweetHome/Bedtime")).Wait(1);
        var kid = SceneController_GBTB.Instance.kid2;
        play.WaitUntil(() => kid is { IsDraggable: true, IsIdle: true });
        kid.Do(GoToBed);
        play.Drag(kid.Name, to: kid.Transform.Position.Add(x: -1, y: -2)).Wait(2);
        Assert.True(kid is { IsInBed: true, IsIdle: true, IsAttached: true });

        IEnumerator<Wait> GoToBed(FigureTask task)
        {
            try { yield return Wait.Seconds(60); }
            finally { kid.PutInBed(); }
        }
    }
}
