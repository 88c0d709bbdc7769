namespace Mobbi;

/// <summary>Destroys the object it is on after a delay.</summary>
public class AutoDeleteComponent : Component
{
    /// <summary>Delay before the object is destroyed, in seconds.</summary>
    public float lifetime = 1;

    protected override void OnStarted() => After(lifetime, Object.Destroy);
}
