namespace Mobbi.AirplaneAdventures;

/// <summary>Something that drifts through the sky, from the edge that the plane flies toward.</summary>
public abstract class AbstractIncidental : Component, IPointerClick
{
    /// <summary>Seconds after which one that has never been seen, or is only passing, leaves.</summary>
    protected const float Stay = 10;

    protected ParalaxingTarget target = null!;

    public event Action<AbstractIncidental>? OnLeaveScreen;

    /// <summary>It enters at most so far beyond the edge.</summary>
    protected virtual float EntryMargin => 5;

    public virtual void Init(Camera camera, ParalaxingTarget target)
    {
        this.target = target;
        float beyond = Chance.Between(1, EntryMargin) * target.Direction;
        Transform.Position = (beyond > 0 ? camera.RightEdge(Transform.Position) : camera.LeftEdge(Transform.Position)).Add(x: beyond);
    }

    public void DidLeaveScreen() => OnLeaveScreen?.Invoke(this);

    public void OnPointerClick(PointerEvent finger) => HandleTap();

    protected virtual void HandleTap() { }

    /// <param name="speed">Units a second to the left.</param>
    protected void Drift(float speed) => Transform.Position = Transform.Position.Add(x: -speed * Time.Delta);
}
