namespace Mobbi.CreativeBuilding;

/// <summary>
/// Prompt for the player while the panel with the picture of the model is enlarged. At intervals, the panel pulses and plays a sound.
/// </summary>
public sealed class AttentionPrompt : Component
{
    /// <summary>Interval between pulses of the picture panel, in seconds.</summary>
    const float PulseInterval = 7;

    public ReferencePanel panel = null!;

    float elapsed;

    protected override void OnUpdate()
    {
        elapsed = panel.IsEnlarged ? elapsed + Time.Delta : 0;
        if (elapsed < PulseInterval) return;
        elapsed = 0;
        panel.Object.TriggerAnimation("Pulse");
        panel.freeBuildController.PlayPromptAudio();
    }
}
