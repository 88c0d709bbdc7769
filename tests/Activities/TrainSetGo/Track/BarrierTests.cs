using Mobbi.TrainSetGo;
using static Toybox.Activities.Tests.Journey;

namespace Toybox.Activities.Tests;

/// <summary>Whatever a child does at a level crossing, the journey goes on.</summary>
public sealed class BarrierTests
{
    const int CrossingStretch = Wayside.FarmCrossing;

    readonly PlaySession play = Open("Way").Run(.1f);

    static float Engine => OpenLine.EngineOffsetFrom(CrossingStretch);

    Barrier_TSG Barrier => play.Find("Farm crossing").GetBelow<Barrier_TSG>()!;

    bool IsUp => Barrier.movablePart!.Right.Y < -.99f;

    bool IsDown => MathF.Abs(Barrier.movablePart!.Right.Y) < .001f;

    PlaySession Approach(int direction, float seconds)
    {
        play.StandAt(CrossingStretch, -direction * 40).RunUntil(() =>
        {
            Train.sSpeed = direction * Train.sMaxSpeed;
            return !TheLine.IsDrivingInterfaceShown;
        });
        return play.Run(seconds);
    }

    PlaySession TapBoom() => play.Tap(OnScreen(Barrier.Transform.Position + new Vector3(0, 2, 0)));

    [Theory]
    [InlineData(1, 3)]
    [InlineData(-1, 3)]
    [InlineData(1, .7f)]
    public void A_tap_lets_the_train_through_also_while_it_still_parks_and_the_boom_comes_down_behind_it(int direction, float tapAfter)
    {
        Approach(direction, tapAfter);
        Assert.True(Engine * direction < 0 && !IsUp);
        TapBoom().RunUntil(() => Engine * direction > 2, 6);
        Assert.True(IsUp && TheLine.IsDrivingInterfaceShown);
        Barrier.HandleTap();
        Assert.True(Sound.IsPlaying(Audio_TrainSetGo.SFX.rem_mobbi_prompt_01));
        play.DriveTo(CrossingStretch, direction * 40).Run(2.1f);
        Assert.True(IsDown);
        Approach(-direction, 2.5f);
        Assert.True(Engine * direction > 0 && Train.sSpeed == 0);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void No_cart_can_be_pushed_through_the_boom_but_the_train_may_back_away(int direction)
    {
        Approach(direction, 2.5f);
        Train.sSpeed = direction * Train.sMaxSpeed;
        play.Run(1);
        Assert.All(Train.ActiveTrainCarts,
            cart => Assert.True((cart.Transform.Position.X - Railway.MiddleOf(CrossingStretch)) * direction < -5));
        play.DriveTo(CrossingStretch, -direction * 40);
        Assert.True(TheLine.IsDrivingInterfaceShown);
        Approach(direction, 3);
        TapBoom().RunUntil(() => Engine * direction > 2, 6);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void However_far_the_train_backs_away_the_barrier_holds_it_again(int direction)
    {
        foreach (float away in (float[])[18, 23, 28, 33])
        {
            Approach(direction, 2.5f).DriveTo(CrossingStretch, -direction * away).Run(.1f);
            play.RunUntil(() =>
            {
                Train.sSpeed = direction * Train.sMaxSpeed;
                return !TheLine.IsDrivingInterfaceShown;
            }, 8);
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void Wherever_the_train_is_left_the_child_can_drive_or_sees_the_barrier(int direction)
    {
        Approach(direction, 2.5f);
        for (float away = 16; away < 34; away++)
        {
            play.DriveTo(CrossingStretch, -direction * away).Run(2);
            float x = OnScreen(Barrier.Transform.Position).X / Screen.Width;
            Assert.True(TheLine.IsDrivingInterfaceShown || x is > .05f and < .95f, $"At {away} the barrier is at {x} of the picture.");
        }
    }

    [Theory]
    [InlineData(Railway.MakeYourTrain, false)]
    [InlineData(Railway.StationStop, true)]
    [InlineData(Railway.RailStation, true)]
    [InlineData(Railway.TrainWash, false)]
    public void A_jump_from_the_barrier_ends_at_the_station_without_the_desk(int station, bool whileItOpens)
    {
        Approach(1, 3);
        if (whileItOpens) TapBoom();
        Train.TeleportAndPark(Train.GetClosestDistanceOnTrack(new(BareLine.ParkingAt(station), 0, Railway.RailsZ)));
        play.UntilParked().Run(2);
        Assert.Equal(StationGround.EngineX, OpenLine.EngineOffsetFrom(station), .2f);
        Assert.True(IsDown && !TheLine.IsDrivingInterfaceShown);
    }

    [Fact]
    public void One_barrier_does_not_lift_the_limit_of_the_other()
    {
        Approach(1, 3).StandAt(Wayside.BeachCrossing, -15).Run(2.5f);
        Train.sSpeed = Train.sMaxSpeed;
        play.Run(1);
        Assert.True(OpenLine.EngineOffsetFrom(Wayside.BeachCrossing) < 0);
    }

    [Fact]
    public void It_only_wobbles_for_no_train_and_asks_an_idle_child_for_a_tap()
    {
        Barrier.HandleTap();
        play.Run(2);
        Assert.True(IsDown);
        Approach(1, 4);
        Assert.True(IsDown);
        play.RunUntil(() => !IsDown, 8);
    }
}
