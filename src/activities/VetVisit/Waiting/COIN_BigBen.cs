using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Clock tower in the vet's yard. When tapped, it hops, rings and startles all figures.</summary>
sealed class COIN_BigBen : AbstractTappable
{
    Tweener? hop;

    public event Action? OnBigBenTap;

    protected override void HandleTap()
    {
        COIN_SceneController.Yard.ResetTimeout();
        Sound.Restart(SFX.avet_bigben_ring);
        if (hop is { IsAlive: true }) return;
        CameraEffects.Instance?.ShakeCamera();
        hop = Transform.PunchPosition(new(0, .3f, 0), seconds: .5f, vibrato: 0, elasticity: 0);
        Transform.PunchRotation(new(0, 0, 15), seconds: .5f);
        OnBigBenTap?.Invoke();
    }
}
