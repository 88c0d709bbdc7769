namespace Mobbi.TrainSetGo;

/// <summary>Swings its load once all the way round when it is tapped.</summary>
public sealed class Crane : AbstractTappable
{
    const float Seconds = 3;

    public Transform jib = null!;

    Glide? swing;

    protected override void HandleTap()
    {
        Sound.PlayOnce("sfx_crane_ratchet", Transform);
        if (swing is not { IsAlive: true }) swing = jib.SpinBy(new(0, 360, 0), Seconds).Eased(Ease.InOutBack);
    }
}
