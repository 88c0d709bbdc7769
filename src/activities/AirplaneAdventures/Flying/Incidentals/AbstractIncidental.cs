namespace Mobbi.AirplaneAdventures;

/// <summary>Base class for objects that drift through the sky, such as balloons and birds. They spawn ahead of the plane.</summary>
public abstract class AbstractIncidental : Component, IPointerClick
{
    /// <summary>Maximum lifetime of the object, in seconds. Objects that are still visible may stay longer.</summary>
    protected const float MaxLifetime = 10;

    protected ParalaxingTarget target = null!;

    public event Action<AbstractIncidental>? OnLeaveScreen;

    /// <summary>Maximum distance off-screen at which the object spawns, in units.</summary>
    protected virtual float EntryMargin => 5;

    public virtual void Init(Camera camera, ParalaxingTarget target)
    {
        this.target = target;
        float distance = GameRandom.Range(1, EntryMargin) * target.Direction;
        var edge = distance > 0 ? camera.GetRightEdge(Transform.Position) : camera.GetLeftEdge(Transform.Position);
        Transform.Position = edge.Add(x: distance);
    }

    public void DidLeaveScreen() => OnLeaveScreen?.Invoke(this);

    public void OnPointerClick(PointerEvent pointer) => HandleTap();

    protected virtual void HandleTap() { }

    /// <summary>Moves the object to the left at the given speed. Must be called once per frame.</summary>
    protected void Drift(float unitsPerSecond) => Transform.Position = Transform.Position.Add(x: -unitsPerSecond * Time.Delta);
}
