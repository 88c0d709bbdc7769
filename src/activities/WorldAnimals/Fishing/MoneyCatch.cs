namespace Mobbi.WorldAnimals;

/// <summary>Jingles once it hangs there.</summary>
public sealed class MoneyCatch : Catch
{
    public SoundClip moneyClip = null!;

    public override void AttachToHook()
    {
        base.AttachToHook();
        After(2, () => aSource.PlayOneShot(moneyClip));
    }
}
