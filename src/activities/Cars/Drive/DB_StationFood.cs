namespace Mobbi.Cars;

/// <summary>
/// Roadside hot-dog stall. The cook throws a hot dog to the driver, or the player drags it there. The stall never runs out of hot dogs.
/// </summary>
public sealed class DB_StationFood : DB_Station
{
    public C_Food hotdog = null!;

    public override void ShowNeed() => car.NeedFood();

    public override void ResetStation()
    {
        base.ResetStation();
        hotdog.Reset();
    }

    public override void Greet()
    {
        hotdog.Reset(Driver);
        attendant.WaveAt(Driver.Transform);
        After(.6f, Driver.Hungry);
    }

    /// <summary>Restarts the service if the driver has already eaten, so that the driver gets another hot dog.</summary>
    public override void HandleAttendantTap()
    {
        if (IsComplete) Step = FirstStep;
    }

    public override IEnumerator<Wait> AttendToCar()
    {
        // The player may already have dragged the hot dog to the driver.
        bool isServed = hotdog.Object.GetInParents<C_Human>() == Driver;
        hotdog.IsInteractable = false;
        if (!isServed) yield return Wait.For(ThrowHotdog());
        yield return Driver.Eat(hotdog);
        hotdog.Reset(Driver);
        Step++;
    }

    public override void Goodbye()
    {
        hotdog.Reset();
        base.Goodbye();
    }

    // A tap on the hot dog has the same effect as a tap on the cook.
    protected override void OnCreated() => hotdog.Chosen += attendant.RaiseTap;

    IEnumerator<Wait> ThrowHotdog()
    {
        attendant.PickUp();
        yield return Wait.Seconds(.4f);
        hotdog.PlaceInHand(attendant.holdProp);
        yield return attendant.TurnTo(Driver.Transform, seconds: .2f);
        attendant.Throw();
        yield return Wait.Seconds(.3f);
        yield return hotdog.FlyTo(Driver.holdProp);
        hotdog.PlaceInHand(Driver.holdProp);
    }
}
