namespace Mobbi;

/// <summary>Destroys its object after a delay.</summary>
public class AutoDeleteComponent : Component
{
    /// <summary>Delay before the component's object is destroyed, in seconds.</summary>
    public float lifetime = 1;

    protected override void OnStarted() => After(lifetime, Object.Destroy);
}
