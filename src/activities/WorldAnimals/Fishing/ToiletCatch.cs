namespace Mobbi.WorldAnimals;

/// <summary>Component for a toilet that the fisherman can catch. It flushes when it is pulled out of the lake.</summary>
public sealed class ToiletCatch : Catch
{
    public SoundClip toiletClip = null!;

    public override void AttachToHook()
    {
        base.AttachToHook();
        aSource.PlayOneShot(toiletClip);
    }
}
