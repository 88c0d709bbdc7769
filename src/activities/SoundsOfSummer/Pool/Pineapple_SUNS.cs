namespace Mobbi.SoundsOfSummer;

/// <summary>Pineapple in the palm. It falls down when the palm is shaken. Then, the player can drag it to a few places.</summary>
public sealed class Pineapple_SUNS : BaseProp
{
    const float FallSeconds = 1.2f;
    const float TurnSeconds = .2f;

    /// <summary>Attach point under the palm. The pineapple falls there, and returns there when it is dropped elsewhere.</summary>
    public AttachPoint landing = null!;

    Tweener? fall;

    /// <summary>Lets the pineapple fall from the palm, or jump back under it from another place.</summary>
    public void JumpTo()
    {
        // A pineapple that the player is dragging stays where it is.
        if (IsDragging || landing.IsOccupiedBy(this) || fall is { IsAlive: true }) return;
        Detach();
        touchInput.IsEnabled = true;
        Transform.RotateTo(landing.Transform.Rotation, TurnSeconds);
        fall = Transform.JumpTo(landing.Transform.Position, 1, FallSeconds).While(() => !IsDragging).WhenDone(() => AttachToPoint(landing));
    }

    protected override void HandleTap()
    {
        Sound.PlayIfIdle("sfx_wood_knock", Transform);
        Object.Animate("Wobble");
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        SetOriginPoint(landing);
        // As long as the pineapple is in the palm, touches go through it to the palm.
        touchInput.IsEnabled = false;
    }
}
