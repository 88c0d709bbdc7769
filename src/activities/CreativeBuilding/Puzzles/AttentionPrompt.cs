namespace Mobbi.CreativeBuilding;

/// <summary>Draws attention to the large picture until somebody touches it: then it goes on.</summary>
public sealed class AttentionPrompt : Component
{
    const float Interval = 7;

    public ReferencePanel panel = null!;

    float elapsed;

    protected override void OnUpdate()
    {
        elapsed = panel.IsEnlarged ? elapsed + Time.Delta : 0;
        if (elapsed < Interval) return;
        elapsed = 0;
        panel.Object.Animate("Pulse");
        panel.freeBuildController.PlayPromptAudio();
    }
}
