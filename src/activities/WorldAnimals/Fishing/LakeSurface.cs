namespace Mobbi.WorldAnimals;

/// <summary>Calm water surface that splashes where the player taps it.</summary>
public sealed class LakeSurface : Component, IPointerDown, IBackdrop
{
    static readonly WorldSingleton<LakeSurface> instances = new();

    /// <summary>Magnitude of the splash from a tap.</summary>
    public float fingerSplashMagnitude = 1;

    /// <summary>Y coordinate of the water surface.</summary>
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
