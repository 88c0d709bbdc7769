namespace Mobbi.WinterHoliday;

/// <summary>A window that a tap lights, and another one puts out.</summary>
public sealed class LightUpWindow : Component, IPointerClick
{
    static readonly Colour dark = new(0x2C3C78);
    static readonly Colour amber = new(0xFFC860);

    public bool isLitUp;

    /// <summary>Somebody inside says something, while the switch clicks.</summary>
    public SoundClip[] turnOnClips = [];

    public SoundClip turnOnClip = null!;
    public SoundClip turnOffClip = null!;

    public SoundSource aSource = null!;

    public ModelRenderer pane = null!;

    /// <summary>What falls out onto the snow.</summary>
    public Glow shine = null!;

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        isLitUp = !isLitUp;
        Show();
        aSource.PlayOneShot(isLitUp ? turnOnClip : turnOffClip);
        if (isLitUp) aSource.PlayOneShot(Chance.Pick(turnOnClips));
    }

    protected override void OnStarted() => Show();

    void Show()
    {
        pane.Colour = isLitUp ? amber : dark;
        shine.IsEnabled = isLitUp;
    }
}
