using Toybox.Toys.Angling;
using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

public sealed class FishingTests
{
    /// <summary>Distance between the centre of an arrow button and its edge, in pixels.</summary>
    const float ArrowRadius = 50;

    readonly PlaySession play = Open("Fishing");

    static BoatAndFisherman Boat => BoatAndFisherman.Instance!;

    [Fact]
    public void The_fisherman_first_catches_a_fish_and_then_one_of_the_first_two_pieces_of_junk()
    {
        var firstCatch = CatchAndThrowIntoBin();
        Boat.FakePointerClick();
        var secondCatch = CatchAndThrowIntoBin();

        Assert.Same(Boat.fish, firstCatch);
        Assert.Contains(secondCatch, Boat.junks[..2]);
    }

    [Fact]
    public void Positions_for_divers_beside_the_boat_are_in_the_picture()
    {
        for (int i = 0; i < 200; i++)
        {
            var head = PixelOf(Boat.Surroundings.PickPosition(static _ => false) with { Y = .6f });
            Assert.InRange(head.X, 0, Screen.Width);
            Assert.InRange(head.Y, 0, Screen.Height);
        }
    }

    [Fact]
    public void Positions_for_divers_are_not_at_the_edge_of_a_close_up()
    {
        // Half the width of the diver's head in the close-up, in pixels.
        const float HeadRadius = 70;
        Boat.CloseUp.Begin(distance: 7, duration: 15, smoothTime: .2f);
        play.Wait(2);
        for (int i = 0; i < 200; i++)
        {
            var head = PixelOf(Boat.Surroundings.PickPosition(static _ => false) with { Y = .6f });
            Assert.InRange(head.X, HeadRadius, Screen.Width - HeadRadius);
        }
    }

    [Fact]
    public void A_tapped_diver_waves_above_the_water_and_beside_his_head()
    {
        var diver = Scenes.FindAll<Diver>()[0];
        diver.PopUp();

        play.Wait(1.5f).Tap(diver.headTransform.Position).Wait(.6f);

        var hand = diver.Object.Require(Joint.HandRight).Position;
        Assert.True(hand.Y > LakeSurface.Instance!.waterLevel + .2f);
        Assert.True(hand.X < diver.headTransform.Position.X - .4f);
    }

    [Fact]
    public void The_float_is_in_the_picture_even_when_the_boat_points_at_the_camera()
    {
        Boat.Transform.EulerAngles = new(0, 180, 0);

        play.WaitUntil(HasBite).Wait(1);

        Assert.InRange(PixelOf(Scenes.FindAll<FishingFloat>()[0].Transform.Position).Y, 0, Screen.Height);
    }

    [Fact]
    public void A_tap_on_the_float_pulls_in_the_catch()
    {
        play.WaitUntil(HasBite).Wait(1);
        play.Tap("Float").WaitUntil(() => Boat.CurrentCatch!.Object.IsActive, timeout: 4);
    }

    [Fact]
    public void The_catch_is_clear_of_the_arrow_button_even_in_a_narrow_window()
    {
        Screen.Resize(width: 960, height: 720);
        play.WaitUntil(HasBite).Wait(2);

        Boat.FakePointerClick();
        play.Wait(3);

        Assert.True(PixelOf(Boat.CurrentCatch!.Transform.Position).X > play.GetTouchPoint("Left arrow").X + ArrowRadius);
    }

    [Fact]
    public void The_catch_is_clear_of_the_arrow_button_even_when_the_boat_points_to_the_right()
    {
        const float FishRadius = 60;
        play.WaitUntil(HasBite);
        Boat.Transform.EulerAngles = new(0, 110, 0);

        Boat.FakePointerClick();
        play.Wait(3);

        Assert.True(PixelOf(Boat.CurrentCatch!.Transform.Position).X < play.GetTouchPoint("Right arrow").X - ArrowRadius - FishRadius);
    }

    static bool HasBite() => Boat.IsInAnyState(BoatAndFisherman.FishermanHasBiteHash);

    Catch CatchAndThrowIntoBin()
    {
        play.WaitUntil(HasBite);
        var caught = Boat.CurrentCatch!;
        Boat.FakePointerClick();
        play.WaitUntil(() => caught.Object.IsActive).Wait(4);
        Boat.FakePointerClick();
        play.Wait(2);
        Assert.False(caught.Object.IsActive);
        return caught;
    }
}
