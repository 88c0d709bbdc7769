namespace Mobbi.OnTheRoad;

/// <summary>Wild animal that comes to listen to music, and runs away when touched.</summary>
public sealed class StopForTheNightAnimal : MobbiTottle
{
    /// <summary>AI agent that steers the animal around obstacles.</summary>
    public SteeredAiAgent agent = null!;

    /// <summary>Raised when the player taps the animal, or when a dragged camper bumps into it.</summary>
    public event Action? OnCollision;

    /// <summary>Whether the animal has been tapped or bumped into since it appeared.</summary>
    public bool HasCollided { get; private set; }

    /// <summary>
    /// Marks the animal as touched, and raises <see cref="OnCollision"/>. Called when a dragged camper bumps into the animal.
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
