namespace Mobbi.OnTheRoad;

/// <summary>Component for a wild animal that comes to listen to music, and runs away when touched.</summary>
public sealed class StopForTheNightAnimal : MobbiTottle
{
    /// <summary>Raised when the player taps the animal, or when a dragged camper collides with it.</summary>
    public event Action? OnCollision;

    /// <summary>Whether the animal has been touched since it appeared.</summary>
    public bool HasCollided { get; private set; }

    /// <summary>
    /// Called when a dragged camper collides with the animal: marks the animal as touched and raises <see cref="OnCollision"/>.
    /// </summary>
    public void HandleCollision()
    {
        HasCollided = true;
        OnCollision?.Invoke();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        HasCollided = false;
    }

    protected override void HandleTap() => HandleCollision();
}
