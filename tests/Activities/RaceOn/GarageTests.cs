using static Mobbi.RacingCars.CarSelector;

namespace Mobbi.RacingCars.Tests;

public sealed class GarageTests
{
    readonly PlaySession play = RaceOnTestScenes.Open("Garage");
    readonly SceneController_BYRC pit = SceneController_BYRC.Instance;

    [Fact]
    public void The_first_body_follows_the_last_one_and_is_also_used_in_the_race()
    {
        SetPlayerDefinedCar(BodyType.Type_10, WheelType.Type_4, CharacterType.Type_2);
        ReturnFromRace();

        play.Tap("Body").Wait(.5f);
        Assert.Equal((BodyType.Type_1, WheelType.Type_4, CharacterType.Type_2), GetPlayerDefinedCar());

        play.GoTo("Right arrow", "Race");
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
    public void The_car_is_in_pieces_when_the_player_returns()
    {
        Assert.False(pit.brokenCar.Object.IsActive);

        ReturnFromRace();

        var (body, wheels, _) = GetPlayerDefinedCar();
        Assert.Equal(body, Assert.Single(pit.brokenCar.bodies, static part => part.Object.IsActiveInHierarchy).BodyType);
        Assert.Equal(wheels, Assert.Single(pit.brokenCar.wheels, static part => part.Object.IsActiveInHierarchy).WheelType);
    }

    [Fact]
    public void A_new_driver_repairs_the_car()
    {
        ReturnFromRace();

        play.Tap("Driver").Wait(.5f);

        Assert.False(pit.brokenCar.Object.IsActive);
        Assert.True(pit.carComponentBuilder.Object.IsActiveInHierarchy);
    }

    [Fact]
    public void The_driver_screams_when_the_car_is_rotated_by_its_body()
    {
        play.Wait(1);
        var car = pit.carComponentBuilder;
        var face = car.Character!.Face;

        play.Touch(car.Body!.Object.Name).MoveTo("Toolbox", seconds: .25f);

        Assert.Same(face.screamDecal, face.faceMaterial.Decal);
    }

    [Fact]
    public void The_turntable_sound_continues_if_the_finger_does_not_move_in_every_frame()
    {
        const int FramesPerMove = 3;
        play.Wait(1);
        var sound = pit.turnTable.aSource;
        var position = play.GetTouchPoint(pit.carComponentBuilder.Body!.Object.Name);
        var finger = play.Touch(position);
        position += new Vector2(60, 0);
        finger.MoveTo(position);
        for (int frame = 0; frame < 30; frame++)
        {
            if (frame % FramesPerMove == 0)
            {
                position += new Vector2(6, 0);
                Pointers.Move(finger.PointerId, position);
            }
            play.Wait(Time.FrameSeconds);
            Assert.True(sound.IsPlaying);
        }

        play.Wait(1);
        Assert.False(sound.IsPlaying);
    }

    [Fact]
    public void The_turntable_rotates_again_after_the_car_was_repaired_during_a_drag()
    {
        ReturnFromRace();
        var finger = play.Tap("Wrench").Touch("Broken car").MoveTo("Toolbox").Wait(4);
        Assert.False(pit.brokenCar.Object.IsActive);

        finger.Lift().Wait(5);
        float yaw = pit.turnTable.Transform.EulerAngles.Y;
        play.Wait(2);

        Assert.Equal(-10, Angle.Difference(yaw, pit.turnTable.Transform.EulerAngles.Y), .5f);
    }

    [Fact]
    public void A_wrench_held_on_the_car_repairs_it_and_returns_to_its_place()
    {
        ReturnFromRace();
        var initialPosition = pit.wrench.Transform.Position;
        var finger = play.Touch("Wrench").MoveTo("At work").Wait(4);
        Assert.False(pit.brokenCar.Object.IsActive);

        finger.Lift().Wait(1);
        Assert.Equal(initialPosition, pit.wrench.Transform.Position);
        Assert.True(pit.wrench.IsDraggable);
    }

    [Fact]
    public void A_wrench_dropped_anywhere_on_the_car_repairs_it()
    {
        ReturnFromRace();

        play.Drag("Wrench", onto: "Broken car").Wait(4);

        Assert.False(pit.brokenCar.Object.IsActive);
    }

    [Fact]
    public void One_and_two_and_three_cars_pass_in_turn_and_a_green_light_ignores_further_taps()
    {
        play.Wait(1);
        foreach (int carCount in new[] { 1, 2, 3, 1 })
        {
            play.Tap("Traffic light").Wait(.1f);
            Assert.Equal(carCount, Scenes.FindAll<BackgroundCar_BYRC>().Count);

            play.Tap("Traffic light").Wait(.1f);
            Assert.Equal(carCount, Scenes.FindAll<BackgroundCar_BYRC>().Count);

            play.Wait(6);
        }
    }

    /// <summary>Opens the race scene and returns to the garage, where the car is then broken.</summary>
    void ReturnFromRace() => play.GoTo("Right arrow", "Race").GoTo("Left arrow", "Garage").Wait(1);
}
