namespace Mobbi.Cars;

/// <summary>A stall whose cook throws a hot dog to the driver. There is always another one.</summary>
public sealed class DB_StationFood : DB_Station
{
    public C_Food hotdog = null!;

    public override void ResetStation()
    {
        base.ResetStation();
        hotdog.BeNew();
    }

    public override void Greet()
    {
        attendant.WaveAt(Driver.Transform);
        Run(Utils.DoAfter(.6f, Driver.Hungry));
    }

    public override IEnumerator<Wait> AttendToCar()
    {
        attendant.PickUp();
        yield return Wait.Seconds(.4f);
        hotdog.LieIn(attendant.holdProp);
        attendant.TurnTo(Driver.Transform, .2f);
        yield return Wait.Seconds(.6f);
        attendant.Throw();
        yield return Wait.Seconds(.8f);
        yield return hotdog.FlyTo(Driver.holdProp);
        Driver.Catch();
        hotdog.LieIn(Driver.holdProp);
        bool isEaten = false;
        Driver.EventEaten += HandleEaten;
        Driver.Eat(hotdog);
        yield return Wait.Until(() => isEaten);
        Driver.EventEaten -= HandleEaten;
        hotdog.BeNew();
        Step++;

        void HandleEaten(C_Human driver) => isEaten = true;
    }

    // Whoever taps the hot dog wants it served.
    protected override void OnCreated() => hotdog.OnHandleTapEvent += attendant.HandleTap;
}
