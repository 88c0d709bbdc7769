namespace Mobbi.WinterHoliday;

/// <summary>Window of Santa's cabin. A tap switches its light on or off.</summary>
public sealed class LightUpWindow : Component, IPointerClick
{
    static readonly Colour dark = new(0x2C3C78);
    static readonly Colour amber = new(0xFFC860);

    public bool isLitUp;

    /// <summary>Voices from inside the cabin. A random one is played when the light is switched on.</summary>
    public SoundClip[] turnOnClips = [];

    public SoundClip turnOnClip = null!;
    public SoundClip turnOffClip = null!;

    public SoundSource aSource = null!;

    public ModelRenderer pane = null!;

    /// <summary>Glow of the lit window.</summary>
    public Glow shine = null!;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        isLitUp = !isLitUp;
        UpdateLight();
        aSource.PlayOneShot(isLitUp ? turnOnClip : turnOffClip);
        if (isLitUp) aSource.PlayOneShot(GameRandom.Pick(turnOnClips));
    }

    protected override void OnStarted() => UpdateLight();

    void UpdateLight()
    {
        pane.Colour = isLitUp ? amber : dark;
        shine.IsEnabled = isLitUp;
    }
}
