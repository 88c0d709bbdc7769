namespace Mobbi.WorldAnimals;

/// <summary>It still flushes.</summary>
public sealed class ToiletCatch : Catch
{
    public SoundClip toiletClip = null!;

    public override void AttachToHook()
    {
        base.AttachToHook();
        aSource.PlayOneShot(toiletClip);
    }
}
