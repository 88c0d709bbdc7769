namespace Mobbi.HomeSweetHome.Tests;

public sealed class DayTests
{
    [Fact]
    public void At_noon_the_pets_run_one_after_the_other_and_then_go_back_to_sleep()
    {
        HomeSweetHomeSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("HomeSweetHome/Day")).Wait(2);
        var home = SceneController_ADAY.Instance;
        for (int i = 0; i < 2; i++) play.Tap("Alarm clock").WaitUntil(() => home.alarm.IsTouchable);
        int pointerId = play.Press("Dog");
        var bed = home.pets.dog.Transform.Position;
        play.Move(pointerId, new Vector2(.62f, .6f) * Screen.Size).Wait(4);
        Assert.True(Vector3.Distance(bed, home.pets.dog.Transform.Position) > 1);
        Assert.False(home.pets.cat.IsAsleep);
        Assert.InRange(MathF.Abs(home.pets.cat.Transform.Position.X - home.pets.dog.Transform.Position.X), 0, 1.1f);
        play.Release(pointerId).WaitUntil(() => home.pets.dog.IsAsleep && home.pets.cat.IsAsleep, atMost: 12);
        Assert.All([home.pets.dog, home.pets.cat],
            static pet => Assert.InRange(Vector3.Distance(pet.Transform.Position, pet.initialPosition.Position), 0, .3f));
    }

    [Fact]
    public void In_the_evening_tapping_any_passenger_of_the_car_lets_one_of_them_get_out()
    {
        HomeSweetHomeSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("HomeSweetHome/Day")).Wait(2);
        var home = SceneController_ADAY.Instance;
        for (int i = 0; i < 3; i++) play.Tap("Alarm clock").WaitUntil(() => home.alarm.IsTouchable);
        play.WaitUntil(() => home.car is { IsDriving: false, IsCarInScene: true }).Tap(home.kids[2].Name).Wait(2);
        Assert.Equal([true, false, false], home.kids.Select(static kid => kid.IsOutside));
        Assert.True(home.OfficeParent.IsInCar);
    }

    [Fact]
    public void Rapid_taps_on_a_full_car_do_not_keep_it_from_leaving()
    {
        HomeSweetHomeSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("HomeSweetHome/Day")).Wait(2);
        var home = SceneController_ADAY.Instance;
        foreach (var tottle in (Tottle_ADAY[])[.. home.kids, home.OfficeParent]) tottle.SitInCar();
        for (int i = 0; i < 8 && !home.car.IsDriving; i++) play.Tap("Car").Wait(.15f);
        Assert.True(home.car.IsDriving);
    }
}
