namespace Mobbi;

/// <summary>Tells somebody else when the cameras find or lose the renderer on its object.</summary>
public sealed class VisibilityChanger : Component
{
    public IVisibilityChangeHandler? target;

    Renderer? watched;

    /// <summary>Adds one to a renderer, unless one there tells the same target already.</summary>
    public static void AddTo(Renderer? renderer, IVisibilityChangeHandler target)
    {
        if (renderer is null || renderer.GetAll<VisibilityChanger>().Exists(relay => relay.target == target)) return;
        renderer.Add<VisibilityChanger>(relay => relay.target = target);
    }

    public void SetTarget(IVisibilityChangeHandler? target) => this.target = target;

    protected override void OnEnabled()
    {
        watched = this.Get<Renderer>();
        if (watched is null) return;
        watched.BecameVisible += HandleBecameVisible;
        watched.BecameInvisible += HandleBecameInvisible;
    }

    protected override void OnDisabled()
    {
        if (watched is null) return;
        watched.BecameVisible -= HandleBecameVisible;
        watched.BecameInvisible -= HandleBecameInvisible;
    }

    void HandleBecameVisible() => target.OrNull()?.HandleVisibilityChanged(true);

    void HandleBecameInvisible() => target.OrNull()?.HandleVisibilityChanged(false);
}
