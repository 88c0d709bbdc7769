namespace Mobbi.Cars;

/// <summary>Departure of a finished car, which drives off by itself or is flung off-screen by the player.</summary>
/// <param name="part">Part of the car that moves. The other part is attached to it.</param>
/// <param name="top">Top of the car, which determines its speed and sounds.</param>
/// <param name="exit">Off-screen position where the departure ends.</param>
sealed class CarDeparture(BuildACarCarComponent part, BuildACarCarComponentTop top, Vector3 exit)
{
    static BuildACarController Controller => BuildACarController.Instance!;

    Transform Car => part.Transform;

    ComponentType_Top Sounds => top.componentTypeTop;

    /// <summary>Coroutine that moves the car off-screen, with engine sounds.</summary>
    /// <param name="dragVelocity">Horizontal pointer speed with which the player flings the car, in pixels per frame. 0 if the car drives
    /// off by itself.</param>
    public IEnumerator<Wait> Run(float dragVelocity)
    {
        bool isFlung = dragVelocity > 0;
        PlayAudio(Sounds.RevSound);
        yield return Wait.For(isFlung ? SpeedAway(dragVelocity) : StartEngineAndLeave());
        PlayAudio(BuildACarController.AudioId.StopThisLoop);
    }

    /// <summary>
    /// Coroutine that moves a flung car off-screen while it slows down to its normal speed. The customer runs after the car.
    /// </summary>
    IEnumerator<Wait> SpeedAway(float dragVelocity)
    {
        const float SpeedPerPixel = .1f;
        const float Deceleration = 1;
        PlayAudio(Sounds.EngineLoopSound);
        Controller.CustomerRunOff();
        float speed = top.driveSpeed + SpeedPerPixel * dragVelocity;
        while (Car.Position.X < exit.X)
        {
            Car.Position = Car.Position.Add(x: speed * Time.Delta);
            speed = Math.Clamp(speed - Deceleration * Time.Delta, top.driveSpeed, 2 * top.driveSpeed);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Coroutine that sounds the horn and drives the car off-screen. The car first rolls back slightly.</summary>
    IEnumerator<Wait> StartEngineAndLeave()
    {
        const float TypicalDistance = 6.5f;
        yield return Wait.Seconds(.4f);
        PlayAudio(Sounds.HornSound);
        PlayAudio(Sounds.EngineLoopSound);
        var start = Car.Position;
        yield return part.Over(TypicalDistance / top.driveSpeed, progress =>
            Car.Position = start + (exit - start) * Ease.InBack.Evaluate(progress));
    }

    void PlayAudio(string id) => Controller.PlayAudio(id, Car);
}
