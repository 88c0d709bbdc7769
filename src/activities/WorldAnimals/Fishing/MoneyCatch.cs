namespace Mobbi.WorldAnimals;

/// <summary>Component for a catch that plays a sound shortly after the fisherman has pulled it out, such as jingling coins.</summary>
public sealed class MoneyCatch : Catch
{
    public SoundClip moneyClip = null!;

    public override void AttachToHook()
    {
        base.AttachToHook();
        After(2, () => aSource.PlayOneShot(moneyClip));
    }
}
