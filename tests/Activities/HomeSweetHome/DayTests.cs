using static Mobbi.HomeSweetHome.AlarmSystem_ADAY;

namespace Mobbi.HomeSweetHome.Tests;

public sealed class DayTests
{
    public DayTests() => HomeSweetHomeSet.Register();

    static SceneController_ADAY Home => SceneController_ADAY.Instance;

    static Animal_ADAY Dog => Home.pets.dog;

    static Animal_ADAY Cat => Home.pets.cat;

    [Fact]
    public void At_noon_the_cat_wakes_up_and_follows_the_dragged_dog()
    {
        var play = OpenScene(DayTime.Noon);
        var initialPosition = Dog.Transform.Position;

        DragDogAway(play);

        Assert.True(Vector3.Distance(initialPosition, Dog.Transform.Position) > 1);
        Assert.False(Cat.IsAsleep);
        Assert.InRange(MathF.Abs(Cat.Transform.Position.X - Dog.Transform.Position.X), 0, 1.1f);
    }

    [Fact]
    public void At_noon_both_pets_go_back_to_sleep_after_the_dog_was_dragged()
    {
        var play = OpenScene(DayTime.Noon);
        var finger = DragDogAway(play);

        finger.Lift().WaitUntil(() => Dog.IsAsleep && Cat.IsAsleep, timeout: 12);

        Assert.All([Dog, Cat],
            static pet => Assert.InRange(Vector3.Distance(pet.Transform.Position, pet.initialPosition.Position), 0, .3f));
    }

    [Fact]
    public void At_noon_a_tap_with_a_slipping_finger_makes_the_cat_wake_the_dog()
    {
        var play = OpenScene(DayTime.Noon);
        var position = play.GetTouchPoint("Cat");

        play.Touch(position).MoveTo(position + new Vector2(14, 0), seconds: .08f).Lift();

        play.WaitUntil(() => !Dog.IsAsleep, timeout: 3);
    }

    [Fact]
    public void At_night_the_dog_never_pops_up_inside_the_sleeping_cat()
    {
        var play = OpenScene(DayTime.Night);

        foreach (var _ in Home.pets.dogPBPoints)
        {
            play.Tap("Dog").Wait(1);
            Assert.True(Vector3.Distance(Dog.Transform.Position, Cat.Transform.Position) > .8f);
        }
    }

    [Fact]
    public void In_the_evening_tapping_any_passenger_of_the_car_lets_one_of_them_get_out()
    {
        var play = OpenScene(DayTime.Evening);
        play.WaitUntil(() => Home.car is { IsDriving: false, IsCarInScene: true });

        play.Tap(Home.kids[2].Name).Wait(2);

        Assert.Equal([true, false, false], Home.kids.Select(static kid => kid.IsOutside));
        Assert.True(Home.OfficeParent.IsInCar);
    }

    [Fact]
    public void A_kid_who_is_dragged_past_their_seat_and_dropped_on_another_one_gets_in()
    {
        var play = OpenScene(DayTime.Morning).Wait(20);
        var kid = Home.kids[0];

        play.Touch(kid.Name).MoveTo(new Vector2(.75f, .42f) * Screen.Size, seconds: 1).Lift();

        play.WaitUntil(() => kid.IsInCar, timeout: 8);
    }

    [Fact]
    public void Rapid_taps_on_a_full_car_do_not_keep_it_from_leaving()
    {
        const int MaxTaps = 8;
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("HomeSweetHome/Day")).Wait(2);
        foreach (var kid in Home.kids) kid.SitInCar();
        Home.OfficeParent.SitInCar();

        for (int i = 0; i < MaxTaps && !Home.car.IsDriving; i++) play.Tap("Car").Wait(.15f);

        Assert.True(Home.car.IsDriving);
    }

    [Fact]
    public void A_reset_clock_stays_in_the_morning_even_if_its_hands_were_turning()
    {
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("HomeSweetHome/Day")).Wait(2);
        var morning = Home.alarm.hourHand.LocalRotation;
        Home.alarm.animate(hours: 5);
        play.Wait(.5f);

        Home.alarm.Reset();
        play.Wait(.5f);

        Assert.Equal(morning, Home.alarm.hourHand.LocalRotation);
    }

    // Opens the scene, and taps the clock until it shows the given time of day.
    static PlaySession OpenScene(DayTime time)
    {
        var play = PlaySession.Open(PlaySet.PrepareEntryScene("HomeSweetHome/Day")).Wait(2);
        // One tap for each time of day, starting with the morning.
        int tapCount = (int)time + 1;
        for (int i = 0; i < tapCount; i++) play.Tap("Alarm clock").WaitUntil(() => Home.alarm.IsTouchable);
        return play;
    }

    // Drags the dog to the right, and returns the finger, which still holds it.
    static TestFinger DragDogAway(PlaySession play) => play.Touch("Dog").MoveTo(new Vector2(.62f, .6f) * Screen.Size).Wait(4);
}
