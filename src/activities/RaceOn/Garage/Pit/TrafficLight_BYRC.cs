namespace Mobbi.RacingCars;

/// <summary>Traffic light in the garage. A tap turns it green for a few seconds, and cars drive past outside.</summary>
public sealed class TrafficLight_BYRC : AbstractTappable
{
    const float GreenSeconds = 4;

    public SceneObject redLight = null!;
    public SceneObject greenLight = null!;

    /// <summary>Visible part of the traffic light, which hops.</summary>
    public Transform group = null!;

    Coroutine? hop;

    /// <summary>Raised when the traffic light turns green.</summary>
    public event Action? OnInteraction;

    public ParticleSystem VFX { get; set; } = null!;

    public bool IsGreen { get; private set; }

    public void HandleTimeout()
    {
        PlaySound(SFX.rem_mobbi_prompt_01);
        Transform.Wobble();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SetGreen(isGreen: false);
    }

    // The coroutine that turns the light red again stops when the object is deactivated.
    protected override void OnDisabled() => SetGreen(isGreen: false);

    protected override void HandleTap()
    {
        if (IsGreen) return;
        PlaySound(SFX.rcrs_traffic_light_green);
        SetGreen(isGreen: true);
        Hop.ForTools.StartInPlace(this, ref hop, group);
        SceneController_BYRC.Instance.ResetTimeout();
        VFX.Play();
        OnInteraction?.Invoke();
        After(GreenSeconds, () => SetGreen(isGreen: false));
    }

    void SetGreen(bool isGreen)
    {
        greenLight.IsActive = isGreen;
        IsGreen = isGreen;
        redLight.IsActive = !isGreen;
    }
}
