namespace Mobbi.OnTheRoad.Tests;

public sealed class CampTests
{
    readonly Play play;

    public CampTests()
    {
        OnTheRoadSet.Register();
        play = Play.Open(PlaySet.WayTo("OnTheRoad/Camp")).Run(10);
    }

    static StopForTheNightSceneController Camp => StopForTheNightSceneController.Instance;

    [Fact]
    public void On_the_next_visit_all_is_packed_again_and_nobody_jumps_out_of_the_moving_car()
    {
        play.Tap("Car").Run(3).Tap("Car").Run(8);
        Assert.True(!Camp.dulva.IsInCar && !Camp.lorvo.IsInCar);
        Assert.True(Camp.guitar.IsPlacedOnGround);
        play.Tap("Pot").Run(3);
        Assert.False(Camp.campfire.pot.IsPacked);

        Camp.HandleTransitionAway();
        Camp.HandleTransitionIn();
        Camp.HandleTransitionInComplete();
        play.Run(6).Tap("Car").Run(1);
        Assert.True(Camp.dulva.IsInCar && Camp.lorvo.IsInCar);
        Assert.All(Camp.items, static item => Assert.True(item.IsPacked));
        play.Run(4).Tap("Car").Run(2);
        Assert.False(Camp.dulva.IsInCar);
    }
}
