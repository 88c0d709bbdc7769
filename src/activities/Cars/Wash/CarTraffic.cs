namespace Mobbi.Cars;

/// <summary>Drives dirty cars into the washing bay, and clean cars off-screen.</summary>
sealed class CarTraffic(CarWashController controller)
{
    /// <summary>Distance beyond the screen edges at which dirty cars appear and clean cars disappear, in units.</summary>
    const float OffscreenMargin = 4.2f;

    Camera Camera => Camera.GetCameraOf(controller);

    /// <summary>Drives a car from beyond the left edge of the screen to its stopping position in the washing bay.</summary>
    public void DriveIn(CarWashCar car, Vector3 stop, Action onArrived)
    {
        car.Transform.Position = Camera.GetLeftEdge(stop, distance: OffscreenMargin);
        Sound.RaiseEvent(car.CarEngineLoop, car.Transform);
        car.driver.Drive(isDriving: true);
        car.Transform.MoveTo(stop, seconds: 2.5f).WithEase(Ease.OutBack).WhenDone(() =>
        {
            car.driver.Drive(isDriving: false);
            Sound.RaiseEvent(CarWashController.AudioId.StopThisLoop, car.Transform);
            onArrived();
        });
    }

    /// <summary>Drives a car off the right edge of the screen, and then destroys it.</summary>
    public void DriveOff(CarWashCar car, Action onGone)
    {
        controller.PlayAudio(car.CarEngineRev);
        controller.PlayAudio(CarWashController.AudioId.TyreSkid);
        car.driver.Drive(isDriving: true);
        var exit = Camera.GetRightEdge(car.Transform.Position, distance: OffscreenMargin);
        car.Transform.MoveTo(exit, seconds: 1.5f).WithEase(Ease.InBack).WhenDone(() =>
        {
            car.Object.Destroy();
            onGone();
        });
    }
}
