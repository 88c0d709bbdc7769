namespace Mobbi.RacingCars.Tests;

public sealed class TurntableTests : GarageFixture
{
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
        const int FrameCount = 30;
        const int FramesPerMove = 3;
        play.Wait(1);
        var sound = pit.turnTable.aSource;
        var position = play.GetTouchPoint(pit.carComponentBuilder.Body!.Object.Name);
        var finger = play.Touch(position).MoveTo(position.Add(x: 60));

        for (int frame = 0; frame < FrameCount; frame++)
        {
            if (frame % FramesPerMove == 0) Pointers.Move(finger.PointerId, finger.Position.Add(x: 6));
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
}
