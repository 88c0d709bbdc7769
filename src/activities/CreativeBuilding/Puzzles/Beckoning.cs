namespace Mobbi.CreativeBuilding;

/// <summary>Draws attention to the large picture until somebody touches it: then it goes on.</summary>
public sealed class Beckoning : Component
{
    const float Every = 3;

    public ReferencePanel panel = null!;

    /// <summary>Whose size changes.</summary>
    public SceneObject picture = null!;

    float passed;

    protected override void OnUpdate()
    {
        passed = panel.IsEnlarged ? passed + Time.Delta : 0;
        if (passed < Every) return;
        passed = 0;
        picture.Act("Pulse");
        panel.freeBuildController.PlayPromptAudio();
    }
}
