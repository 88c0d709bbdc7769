using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>Flashing blue lights and siren of the fire truck.</summary>
sealed class WakeUpFiretruckSiren : Component
{
    // Frequency of the fire truck's blue lights, in flashes per second.
    const float SwingsPerSecond = 2.2f;

    /// <summary>Left blue light, which alternates with the right one.</summary>
    public Glow left = null!;

    /// <summary>Right blue light, which alternates with the left one.</summary>
    public Glow right = null!;

    public float brightness = 2.2f;

    public bool IsOn { get; private set; }

    public void ToggleSiren(bool isOn)
    {
        right.IsEnabled = isOn;
        left.IsEnabled = isOn;
        IsOn = isOn;
        Firehouse.PlayAudio(isOn ? AudioId.StartFiretruckSiren : AudioId.StopFiretruckSiren);
    }

    protected override void OnStarted()
    {
        right.IsEnabled = IsOn;
        left.IsEnabled = IsOn;
    }

    protected override void OnUpdate()
    {
        if (!IsOn) return;
        float swing = MathF.Sin((float)Time.Now * SwingsPerSecond * MathF.Tau);
        left.Intensity = brightness * MathF.Max(swing, 0);
        right.Intensity = brightness * MathF.Max(-swing, 0);
    }
}
