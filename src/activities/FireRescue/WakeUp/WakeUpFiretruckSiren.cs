using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>The blue lights and their wail.</summary>
sealed class WakeUpFiretruckSiren : Component
{
    // Flashes a second.
    const float SwingsPerSecond = 2.2f;

    /// <summary>One is bright while the other is dark.⧉2</summary>
    public Glow left = null!;
    public Glow right = null!;

    public float brightness = 2.2f;

    public bool IsOn { get; private set; }

    public void ToggleSiren(bool on)
    {
        right.IsEnabled = on;
        left.IsEnabled = on;
        IsOn = on;
        Firehouse.PlayAudio(on ? AudioId.StartFiretruckSiren : AudioId.StopFiretruckSiren);
    }

    protected override void OnStarted() => left.IsEnabled = right.IsEnabled = IsOn;

    protected override void OnUpdate()
    {
        if (!IsOn) return;
        float swing = MathF.Sin((float)Time.Now * SwingsPerSecond * MathF.Tau);
        left.Intensity = brightness * MathF.Max(swing, 0);
        right.Intensity = brightness * MathF.Max(-swing, 0);
    }
}
