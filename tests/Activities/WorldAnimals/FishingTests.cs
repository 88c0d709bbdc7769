using Toybox.Toys.Angling;
using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

public sealed class FishingTests
{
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
    public void The_crocodile_that_visits_the_fisherman_is_not_covered_by_his_boat()
    {
        var crocodile = Scenes.FindAll<CameoCroc>()[0];
        for (int visit = 0; visit < 10; visit++)
        {
            WaitForVisit(crocodile);
            play.WaitUntil(() => crocodile.peekValue == 1);

            AssertTouchable("crocodile");

            crocodile.OnClick();
            play.Wait(1);
        }
    }

    [Fact]
    public void The_fisherman_looks_at_a_crocodile_that_appears()
    {
        var crocodile = Scenes.FindAll<CameoCroc>()[0];
        var head = Boat.fisherman.HeadTransform;
        play.WaitUntil(HasBite).Wait(6);
        var initialRotation = head.LocalRotation;

        crocodile.ShowCroc();
        play.Wait(2);

        Assert.True(Angle.Between(initialRotation, head.LocalRotation) > 20);
    }

    [Fact]
    public void A_crocodile_appears_clear_of_the_arrow_buttons()
    {
        var crocodile = Scenes.FindAll<CameoCroc>()[0];
        play.WaitUntil(HasBite).Wait(6);

        crocodile.ShowCroc();
        play.Wait(2);

        var eyes = PixelOf(crocodile.eyesRefTransform.Position);
        Assert.All(["Left arrow", "Right arrow"], arrow => Assert.True(Vector2.Distance(eyes, play.GetTouchPoint(arrow)) > 100));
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

        Assert.True(PixelOf(Boat.CurrentCatch!.Transform.Position).X > play.GetTouchPoint("Left arrow").X + 50);
    }

    void AssertTouchable(string name) => Assert.Null(Record.Exception(() => play.GetTouchPoint(name)));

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

    void WaitForVisit(CameoCroc crocodile)
    {
        while (!crocodile.IsVisible)
        {
            // The crocodile only appears while the diver is under water.
            crocodile.chanceOfAppearance = 1;
            crocodile.CheckForAppearance();
            play.Wait(.5f);
        }
    }
}
