namespace Mobbi.RecycleAndGo;

/// <summary>Bin truck that drives past from time to time. Its driver waves at the player.</summary>
public sealed class SO_Truck : ScreenCrosser2022
{
    const float WaveDelay = 4;

    public MobbiTottle driver = null!;

    public AttachPoint seatPoint = null!;

    public override void HandleVisibilityChanged(bool isVisible)
    {
        if (isVisible) After(WaveDelay, Wave);
        base.HandleVisibilityChanged(isVisible);
    }

    protected override void OnStarted() => driver.AttachToPoint(seatPoint);

    protected override void HandleTap()
    {
        base.HandleTap();
        Wave();
    }

    void Wave() => driver.WaveAtCamera();
}
