using static Mobbi.RacingCars.CarSelector;

namespace Mobbi.RacingCars.Tests;

public sealed class GarageTests
{
    [Fact]
    public void After_the_last_body_comes_the_first_and_the_race_is_driven_with_it()
    {
        var play = RaceOnPlay.Open("Garage");
        SetPlayerDefinedCar(BodyType.Type_10, WheelType.Type_4, CharacterType.Type_2);
        play.GoTo("Right arrow", "Race").GoTo("Left arrow", "Garage").Run(1);
        play.Tap("Body").Run(.5f);
        Assert.Equal((BodyType.Type_1, WheelType.Type_4, CharacterType.Type_2), GetPlayerDefinedCar());

        play.GoTo("Right arrow", "Race");
        Assert.Equal(BodyType.Type_1, SceneController_GPRX.Instance.car.CarComponentBuilder.Body!.bodyType);
    }

    [Fact]
    public void A_picture_that_is_pulled_towards_the_car_changes_it_once()
    {
        var play = RaceOnPlay.Open("Garage").Run(2);
        SetPlayerDefinedCar(BodyType.Type_1, WheelType.Type_4, CharacterType.Type_2);
        play.GoTo("Right arrow", "Race").GoTo("Left arrow", "Garage").Run(1);
        int pointerId = play.Press("Wheels");
        play.Move(pointerId, Screen.Size / 2).Release(pointerId).Run(.5f);
        Assert.Equal((BodyType.Type_1, WheelType.Type_5, CharacterType.Type_2), GetPlayerDefinedCar());
    }

    [Fact]
    public void Whoever_comes_back_finds_the_own_car_in_pieces_and_a_new_driver_mends_it()
    {
        var play = RaceOnPlay.Open("Garage");
        var pit = SceneController_BYRC.Instance;
        Assert.False(pit.brokenCar.Object.IsActive);
        play.GoTo("Right arrow", "Race").GoTo("Left arrow", "Garage").Run(1);
        var (body, wheels, _) = GetPlayerDefinedCar();
        Assert.Equal(body, Assert.Single(pit.brokenCar.bodies, static part => part.Object.IsActiveInHierarchy).BodyType);
        Assert.Equal(wheels, Assert.Single(pit.brokenCar.wheels, static part => part.Object.IsActiveInHierarchy).WheelType);

        play.Tap("Driver").Run(.5f);
        Assert.False(pit.brokenCar.Object.IsActive);
        Assert.True(pit.carComponentBuilder.Object.IsActiveInHierarchy);
    }

    [Fact]
    public void The_driver_screams_when_the_car_is_pulled_round_by_its_body()
    {
        var play = RaceOnPlay.Open("Garage").Run(1);
        var car = SceneController_BYRC.Instance.carComponentBuilder;
        int pointerId = play.Press(car.Body!.Object.Name);
        play.Move(pointerId, "Toolbox", .25f);
        Assert.Same(car.Character!.Face.screamDecal, car.Character.Face.faceMaterial.Decal);
    }

    [Fact]
    public void The_turntable_hums_on_under_a_finger_that_does_not_move_in_every_frame()
    {
        var play = RaceOnPlay.Open("Garage").Run(1);
        var table = SceneController_BYRC.Instance.turnTable;
        var position = play.TouchPointOf(SceneController_BYRC.Instance.carComponentBuilder.Body!.Object.Name);
        int pointerId = play.Press(position);
        play.Move(pointerId, position += new Vector2(60, 0));
        for (int i = 0; i < 30; i++)
        {
            if (i % 3 == 0) Pointers.Move(pointerId, position += new Vector2(6, 0));
            play.Run(Time.Step);
            Assert.True(table.aSource.IsPlaying);
        }
        play.Run(1);
        Assert.False(table.aSource.IsPlaying);
    }

    [Fact]
    public void The_car_turns_on_when_it_was_mended_under_the_finger_that_held_it()
    {
        var play = RaceOnPlay.Open("Garage").GoTo("Right arrow", "Race").GoTo("Left arrow", "Garage").Run(1);
        var pit = SceneController_BYRC.Instance;
        int pointerId = play.Tap("Wrench").Press("Broken car");
        play.Move(pointerId, "Toolbox").Run(4);
        Assert.False(pit.brokenCar.Object.IsActive);
        play.Release(pointerId).Run(5);
        float yaw = pit.turnTable.Transform.Angles.Y;
        play.Run(2);
        Assert.Equal(-10, Angle.Difference(yaw, pit.turnTable.Transform.Angles.Y), .5f);
    }

    [Fact]
    public void A_wrench_that_is_held_on_the_car_mends_it_and_lies_in_its_place_again()
    {
        var play = RaceOnPlay.Open("Garage").GoTo("Right arrow", "Race").GoTo("Left arrow", "Garage").Run(1);
        var pit = SceneController_BYRC.Instance;
        var home = pit.wrench.Transform.Position;
        int pointerId = play.Press("Wrench");
        play.Move(pointerId, "At work").Run(4);
        Assert.False(pit.brokenCar.Object.IsActive);
        play.Release(pointerId).Run(1);
        Assert.Equal(home, pit.wrench.Transform.Position);
        Assert.True(pit.wrench.IsDraggable);
    }

    [Fact]
    public void A_wrench_that_is_let_go_anywhere_on_the_car_mends_it()
    {
        var play = RaceOnPlay.Open("Garage").GoTo("Right arrow", "Race").GoTo("Left arrow", "Garage").Run(1);
        play.Drag("Wrench", onto: "Broken car").Run(4);
        Assert.False(SceneController_BYRC.Instance.brokenCar.Object.IsActive);
    }

    [Fact]
    public void One_two_and_three_cars_pass_in_turn_and_a_green_light_is_not_asked_again()
    {
        var play = RaceOnPlay.Open("Garage").Run(1);
        foreach (int cars in new[] { 1, 2, 3, 1 })
        {
            play.Tap("Traffic light").Run(.1f);
            Assert.Equal(cars, Scenes.FindAll<BackgroundCar_BYRC>().Count);
            play.Tap("Traffic light").Run(.1f);
            Assert.Equal(cars, Scenes.FindAll<BackgroundCar_BYRC>().Count);
            play.Run(6);
        }
    }
}
