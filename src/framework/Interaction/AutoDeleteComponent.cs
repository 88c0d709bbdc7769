namespace Mobbi;

/// <summary>Its object goes after a while.</summary>
public class AutoDeleteComponent : Component
{
    /// <summary>Seconds.</summary>
    public float lifetime = 1;

    protected override void OnStarted() => After(lifetime, Object.Destroy);
}
