namespace Mobbi.OnTheRoad;

/// <summary>A wild animal that likes music, and is shy.</summary>
public sealed class StopForTheNightAnimal : MobbiTottle
{
    public event Action? OnCollision;

    /// <summary>Somebody has come too near since it came.</summary>
    public bool HasCollided { get; private set; }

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
