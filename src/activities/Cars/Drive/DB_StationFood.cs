namespace Mobbi.Cars;

/// <summary>A stall whose cook throws a hot dog to the driver, unless the child takes it there. There is always another one.</summary>
public sealed class DB_StationFood : DB_Station
{
    public C_Food hotdog = null!;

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

    public void ServeAnother() => Step = 1;

    public override IEnumerator<Wait> AttendToCar()
    {
        bool isServed = hotdog.Object.GetAbove<C_Human>() == Driver;
        hotdog.Interactable = false;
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

    // Whoever touches the hot dog wants it eaten.
    protected override void OnCreated() => hotdog.Chosen += () => attendant.HandleTap(new());

    IEnumerator<Wait> ThrowHotdog()
    {
        attendant.PickUp();
        yield return Wait.Seconds(.4f);
        hotdog.PlaceInHand(attendant.holdProp);
        yield return attendant.TurnTo(Driver.Transform, .2f);
        attendant.Throw();
        yield return Wait.Seconds(.3f);
        yield return hotdog.FlyTo(Driver.holdProp);
        hotdog.PlaceInHand(Driver.holdProp);
    }
}
