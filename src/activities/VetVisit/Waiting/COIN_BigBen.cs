using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>The clock tower. It hops and rings so loudly that everybody jumps.</summary>
sealed class COIN_BigBen : AbstractTappable
{
    Tweener? wobble;

    public event Action? OnBigBenTap;

    protected override void HandleTap()
    {
        COIN_SceneController.Yard.ResetTimeout();
        Sound.Restart(SFX.avet_bigben_ring);
        if (wobble is { IsAlive: true }) return;
        CameraEffects.Instance?.ShakeCamera();
        wobble = Transform.Punch(new(0, .3f, 0), .5f, vibrato: 0, elasticity: 0);
        Transform.PunchRotation(new(0, 0, 15), .5f);
        OnBigBenTap?.Invoke();
    }
}
