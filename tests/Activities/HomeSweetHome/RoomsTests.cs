using static Mobbi.HomeSweetHome.Audio_HomeSweetHome;

namespace Mobbi.HomeSweetHome.Tests;

public sealed class RoomsTests
{
    public RoomsTests() => HomeSweetHomeSet.Register();

    [Fact]
    public void The_cat_that_scares_the_bird_is_not_heard_downstairs()
    {
        var play = OpenHouse().Tap("Roof button").Wait(2.5f).Tap("Kitchen button");
        var bird = play.Find<Bird_ROOM>("toucan");

        play.WaitUntil(() =>
        {
            Assert.False(Sound.IsPlaying(SFX.hh_cat_correct));
            return bird is { CurrentPosition: Bird_ROOM.HousePosition.Garden, IsFlying: false };
        });
    }

    [Theory]
    [InlineData(.1f)]
    [InlineData(.6f)]
    public void Leaving_the_bathroom_calls_back_the_boy_on_his_way_to_the_toilet(float secondsAfterTap)
    {
        var play = OpenBathroom();
        var toilet = Scenes.FindAll<Toilet_ROOM>()[0];

        play.Tap(toilet.Name).Wait(secondsAfterTap).Tap("Kitchen button").Wait(4);
        Assert.False(toilet.IsStoryRunning || toilet.toiletAttachpoint.IsOccupiedBy(toilet.kid));

        play.Tap("Bathroom button").Wait(1).Tap(toilet.Name).WaitUntil(() => toilet.IsStoryRunning);
    }

    [Fact]
    public void Confetti_in_the_bathroom_also_falls_from_the_ceiling()
    {
        OpenBathroom();
        var confetti = Scenes.FindAll<Toilet_ROOM>()[0].confetti;

        confetti.HandleOnTransitionComplete();

        Assert.InRange(Camera.Main!.ToViewport(confetti.confettiCenter.Transform.Position).Y, 1, 1.2f);
    }

    [Fact]
    public void A_figure_under_the_shower_can_be_dragged_out()
    {
        var play = OpenBathroom();
        var shower = Scenes.FindAll<Shower_ROOM>()[0];
        var tray = shower.showerAP.Transform.Position;
        play.Drag("Mom", to: tray.Add(y: 1)).Wait(1);
        Assert.True(shower.IsWaterOn);

        play.Drag("Mom", to: tray.Add(x: -1.2f)).Wait(1);

        Assert.False(shower.IsWaterOn);
    }

    [Fact]
    public void A_kid_who_is_dragged_along_the_floor_sits_down_on_the_toilet()
    {
        var play = OpenBathroom();
        var toilet = Scenes.FindAll<Toilet_ROOM>()[0];
        var grip = play.GetTouchPoint("Son");

        play.Touch(grip).MoveTo(grip with { X = play.GetTouchPoint(toilet.Name).X }).Lift();

        Assert.True(toilet.toiletAttachpoint.IsOccupiedBy(toilet.kid));
    }

    [Fact]
    public void A_dropped_figure_does_not_make_room_for_figures_on_other_floors()
    {
        var play = OpenHouse();
        var dad = play.Find("Dad").Transform;

        play.Drag("Dad", to: new(.3f, .5f, -.5f)).Wait(3);

        Assert.InRange(Vector3.Distance(new(.3f, 0, -.5f), dad.Position), 0, .5f);
    }

    [Fact]
    public void The_girl_does_not_fetch_a_book_that_is_being_dragged()
    {
        var play = OpenBedroom();
        var book = Scenes.FindAll<Wrenna_ROOM>()[0].book;
        play.Tap(book.Name).Wait(.1f);

        play.Touch(book.Name).MoveTo(play.GetTouchPoint(book.Name) + new Vector2(0, 150)).Wait(3);

        Assert.False(book.IsAttached);
    }

    [Fact]
    public void The_girl_does_not_fetch_the_book_while_the_camera_shows_another_room()
    {
        var play = OpenBedroom();
        var book = Scenes.FindAll<Wrenna_ROOM>()[0].book;

        play.Tap(book.Name).Tap("Kitchen button").Wait(5);

        Assert.False(book.IsAttached);
    }

    [Fact]
    public void The_girl_gets_off_her_bed_to_fetch_the_book()
    {
        var play = OpenBedroom();
        var girl = Scenes.FindAll<Wrenna_ROOM>()[0];
        play.Drag(girl.Name, onto: "Bed").Wait(2);
        Assert.True(girl.IsSitting);

        play.Tap(girl.book.Name).WaitUntil(() => girl.hands.IsOccupiedBy(girl.book));

        Assert.False(girl.IsAttached);
    }

    static PlaySession OpenHouse() => PlaySession.Open(PlaySet.PrepareEntryScene("HomeSweetHome/Rooms")).Wait(2);

    static PlaySession OpenBathroom() => OpenHouse().Tap("Bathroom button").Wait(2.5f);

    static PlaySession OpenBedroom() => OpenHouse().Tap("Bedroom button").Wait(3);
}
