using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Tree in the vet's yard. When tapped, it sheds leaves and shakes off pets, at most once every two seconds.</summary>
sealed class COIN_TreeShaker : AbstractTappable
{
    public ParticleSystem leaves = null!;

    Coroutine? cooldown;

    public event Action? OnTreeShake;

    protected override void HandleTap()
    {
        if (cooldown is { IsRunning: true }) return;
        cooldown = After(2, () => leaves.Stop());
        PlaySound(SFX.avet_tree_rustle_tap);
        leaves.Play();
        Transform.PunchRotation(new(0, 0, 5), seconds: 1, vibrato: 10);
        OnTreeShake?.Invoke();
    }
}
