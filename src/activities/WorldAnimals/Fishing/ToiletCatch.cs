namespace Mobbi.WorldAnimals;

/// <summary>Toilet that the fisherman can catch. It flushes when pulled out of the lake.</summary>
public sealed class ToiletCatch : Catch
{
    public SoundClip toiletClip = null!;

    public override void AttachToHook()
    {
        base.AttachToHook();
        aSource.PlayOneShot(toiletClip);
    }
}
