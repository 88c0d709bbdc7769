using static Mobbi.RacingCars.CarSelector;

namespace Mobbi.RacingCars.Tests;

public sealed class PartSelectionTests : GarageFixture
{
    [Fact]
    public void The_first_body_follows_the_last_one()
    {
        SetPlayerDefinedCar(BodyType.Type_10, WheelType.Type_4, CharacterType.Type_2);
        ReturnFromRace();

        play.Tap("Body").Wait(.5f);

        Assert.Equal((BodyType.Type_1, WheelType.Type_4, CharacterType.Type_2), GetPlayerDefinedCar());
    }

    [Fact]
    public void The_chosen_body_is_used_in_the_race()
    {
        SetPlayerDefinedCar(BodyType.Type_10, WheelType.Type_4, CharacterType.Type_2);
        ReturnFromRace();

        play.Tap("Body").Wait(.5f).GoTo("Right arrow", "Race");

        Assert.Equal(BodyType.Type_1, SceneController_GPRX.Instance.car.CarComponentBuilder.Body!.bodyType);
    }

    [Fact]
    public void Dragging_a_picture_towards_the_car_changes_the_car_once()
    {
        play.Wait(2);
        SetPlayerDefinedCar(BodyType.Type_1, WheelType.Type_4, CharacterType.Type_2);
        ReturnFromRace();

        play.Touch("Wheels").MoveTo(Screen.Size / 2).Lift().Wait(.5f);

        Assert.Equal((BodyType.Type_1, WheelType.Type_5, CharacterType.Type_2), GetPlayerDefinedCar());
    }

    [Fact]
    public void A_tap_on_the_top_of_a_wheel_changes_the_wheels()
    {
        play.Wait(2);
        var (body, wheels, character) = GetPlayerDefinedCar();
        var backWheel = pit.carComponentBuilder.Wheels.Require<CarWheels>().wheels[^1].Wheel;

        play.Tap(backWheel.Position.Add(y: .25f)).Wait(.5f);

        Assert.Equal((body, wheels + 1, character), GetPlayerDefinedCar());
    }
}
