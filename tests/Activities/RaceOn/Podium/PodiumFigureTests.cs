namespace Mobbi.RacingCars.Tests;

public sealed class PodiumFigureTests : PodiumFixture
{
    [Fact]
    public void A_figure_behind_the_radio_can_be_tapped_on_its_face()
    {
        play.Wait(5);
        var radioPosition = play.Find("Radio").Transform.Position;
        var head = party.brickHeads.MinBy(head => Vector3.Distance(head.Transform.Position, radioPosition))!;

        play.Touch(head.Transform.Position.Add(y: .6f));

        Assert.Equal(head.Name, Pointers.Fingers[0].ObjectUnderPointer?.Name);
    }

    [Fact]
    public void Figures_dance_until_the_radio_is_off_and_can_then_be_touched_again()
    {
        play.WaitUntil(() => party.brickHeads.All(static head => head is { IsWalking: false, IsDancing: false }));
        play.Tap("Radio").Wait(1);
        Assert.True(Sound.IsPlaying(Audio_RacingCars.SFX.rcrs_boombox_disco));

        PutCarOnPodium(car: 0, place: 0);
        play.Wait(36);
        Assert.All(party.brickHeads, static head => Assert.True(head is { IsDancing: true, IsWalking: false }));

        play.Tap("Radio").Wait(.5f);
        Assert.All(party.brickHeads, static head =>
        {
            Assert.True(head is { IsDancing: false, IsTouchable: true });
            Assert.Equal(head.walkTarget, head.Transform.Position);
            Assert.NotSame(HeadPrefab.Jumping, head.faceExpression.Decal);
        });
    }

    [Fact]
    public void Figures_never_walk_into_the_podium_or_off_the_screen()
    {
        const float Duration = 60;
        const float Interval = .2f;
        var podium = play.Wait(10).Find("Podium").Require<BoxCollider>().Bounds;
        for (float seconds = 0; seconds < Duration; seconds += Interval)
        {
            play.Wait(Interval);
            Assert.All(party.brickHeads, head =>
            {
                Assert.True(podium.DistanceTo(head.Transform.Position with { Y = .1f }) > .3f);
                Assert.True(Camera.Main!.IsInView(head.Transform.Position, margin: .3f));
            });
        }
    }

    [Fact]
    public void A_figure_dropped_on_a_car_rides_on_it()
    {
        var head = DropFigureOnFirstCar();
        Assert.Same(party.cars[0].carComponentBuilder.Body.attachPoint, head.AttachPoint);
    }

    [Fact]
    public void Figures_that_jump_for_joy_keep_their_size_also_on_a_car()
    {
        DropFigureOnFirstCar();
        float[] initialScales = [.. party.brickHeads.Select(static figure => figure.Transform.Scale.X)];

        PutCarOnPodium(car: 0, place: 0);

        Assert.All(party.brickHeads, (figure, i) => Assert.Equal(initialScales[i], figure.Transform.Scale.X, .01f));
    }

    [Fact]
    public void A_figure_in_mid_air_falls_down_before_it_cheers_again()
    {
        play.WaitUntil(() => party.brickHeads.All(static head => !head.IsWalking));
        var head = party.brickHeads[0];
        head.BobUpAndDown(bobHeight: 1);
        play.WaitUntil(() => head.Transform.Position.Y > .9f);

        var car = party.cars[0].carProp;
        car.Detach();
        car.AttachToPoint(party.podiumPoints[0]);
        play.Wait(Time.FrameSeconds);

        Assert.InRange(head.Transform.Position.Y, .6f, 1);
    }

    BrickHead DropFigureOnFirstCar()
    {
        play.WaitUntil(() => party.brickHeads.All(static head => !head.IsWalking));
        var head = party.brickHeads[0];
        play.Drag(head.Object.Name, to: party.cars[0].carComponentBuilder.Body.attachPoint.Transform.Position).Wait(1);
        return head;
    }
}
