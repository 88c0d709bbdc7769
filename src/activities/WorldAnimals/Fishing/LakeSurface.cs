namespace Mobbi.WorldAnimals;

/// <summary>Still water that splashes where a finger touches it.</summary>
public sealed class LakeSurface : Component, IPointerDown, IBackdrop
{
    static readonly WorldSingleton<LakeSurface> instances = new();

    /// <summary>The size of those splashes.</summary>
    public float fingerSplashMagnitude = 1;

    public float waterLevel;
    public SoundSource aSource = null!;

    public static LakeSurface? Instance => instances.Current;

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        SplashController.Instance.DoSplash(pointer.WorldPosition, fingerSplashMagnitude);
        aSource.PlayOneShot(SplashController.Instance.RandomSplashClip);
    }

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);
}
