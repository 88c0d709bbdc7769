namespace Mobbi;

/// <summary>
/// Notifies an <see cref="IVisibilityChangeHandler"/> when the renderer on its object becomes visible or invisible to the cameras.
/// </summary>
public sealed class VisibilityChanger : Component
{
    public IVisibilityChangeHandler? target;

    Renderer? watched;

    protected override void OnEnabled()
    {
        watched = this.Get<Renderer>();
        if (watched is null) return;
        watched.BecameVisible += HandleBecameVisible;
        watched.BecameInvisible += HandleBecameInvisible;
    }

    /// <summary>Adds a <see cref="VisibilityChanger"/> to a renderer's object, unless it already has one with the same handler.</summary>
    public static void AddTo(Renderer? renderer, IVisibilityChangeHandler target)
    {
        if (renderer is null || renderer.GetAll<VisibilityChanger>().Exists(relay => relay.target == target)) return;
        renderer.Add<VisibilityChanger>(relay => relay.target = target);
    }

    public void SetTarget(IVisibilityChangeHandler? target) => this.target = target;

    protected override void OnDisabled()
    {
        if (watched is null) return;
        watched.BecameVisible -= HandleBecameVisible;
        watched.BecameInvisible -= HandleBecameInvisible;
    }

    void HandleBecameVisible() => target.AliveOrNull()?.HandleVisibilityChanged(true);

    void HandleBecameInvisible() => target.AliveOrNull()?.HandleVisibilityChanged(false);
}
