namespace Mobbi.RacingCars;

/// <summary>Touch area of the whole car. Receives touches that miss the individual parts. A tap on it changes the wheels.</summary>
public sealed class Car_BYRC : TableHandle_BYRC
{
    protected override void OnCreated()
    {
        base.OnCreated();
        // The area covers the chassis, which is part of the wheels.
        OnTap += this.Require<CarComponentBuilder_BYRC>().HandleWheelsTapped;
    }
}
