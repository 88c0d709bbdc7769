namespace Toybox.Toys.Household;

/// <summary>A ceiling lamp that a tap switches on and off. See <see cref="HouseholdPrefabs.WithHangingLamp"/>.</summary>
public class HangingLamp : HangingThing, IPointerClick
{
    public SceneObject lightGroup = null!;

    /// <summary>The lit bulb and its shine, shown while the lamp is on.</summary>
    public SceneObject lightRays = null!;

    public SoundSource aSource = null!;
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
        lightRays.IsActive = IsToggledOn = !IsToggledOn;
        aSource.PlayOneShot(IsToggledOn ? lightOn : lightOff);
    }

    public void Reveal()
    {
        isActive = true;
        Lower();
    }

    /// <summary>Raises it out of view. It is off when it comes back.</summary>
    public void Hide()
    {
        isActive = false;
        IsToggledOn = false;
        lightRays.IsActive = false;
        Raise();
    }
}
