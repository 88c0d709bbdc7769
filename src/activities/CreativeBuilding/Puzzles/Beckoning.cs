namespace Mobbi.CreativeBuilding;

/// <summary>Draws attention to the large picture until somebody touches it: then it goes on.</summary>
public sealed class Beckoning : Component
{
    const float Every = 7;

    public ReferencePanel panel = null!;

    float passed;

    protected override void OnUpdate()
    {
        passed = panel.IsEnlarged ? passed + Time.Delta : 0;
        if (passed < Every) return;
        passed = 0;
        panel.Object.Act("Pulse");
        panel.freeBuildController.PlayPromptAudio();
    }
}
