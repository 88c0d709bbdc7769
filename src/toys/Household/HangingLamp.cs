namespace Toybox.Toys.Household;

/// <summary>
/// Ceiling lamp that the player switches on and off by tapping. Create it with <see cref="CeilingPrefabs.AddHangingLamp"/>.
/// </summary>
public class HangingLamp : HangingObject, IPointerClick
{
    public SceneObject lightGroup = null!;

    /// <summary>Lit bulb and its glow, which are active while the lamp is on.</summary>
    public SceneObject lightRays = null!;

    public SoundSource soundSource = null!;
    public SoundClip? lightOn;
    public SoundClip? lightOff;

    bool isActive = true;

    public bool IsToggledOn { get; private set; }

    protected override SceneObject Group => lightGroup;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (isActive) ToggleLight();
    }

    public void ToggleLight()
    {
        IsToggledOn = !IsToggledOn;
        lightRays.IsActive = IsToggledOn;
        soundSource.PlayOneShot(IsToggledOn ? lightOn : lightOff);
    }

    public void Reveal()
    {
        isActive = true;
        Lower();
    }

    /// <summary>Switches the ceiling lamp off and raises it off-screen.</summary>
    public void Hide()
    {
        isActive = false;
        IsToggledOn = false;
        lightRays.IsActive = false;
        Raise();
    }
}
