namespace Mobbi.FamilyCamping;

/// <summary>
/// Rock that drifts down a lane of the river, and base class of the other obstacles. A touch makes the canoe in its lane dodge.
/// </summary>
public class RiverObstacle : Component, IPointerDown
{
    /// <summary>Physics layer on which the canoes look for obstacles ahead.</summary>
    public const int Layer = 13;

    /// <summary>Speed along x when the river has its maximum speed, in units per second.</summary>
    public float paralaxSpeed = 1;

    /// <summary>Index of the lane, from the farthest to the nearest.</summary>
    public int ActiveLane { get; private set; }

    protected static CanoeAdventureController Controller => CanoeAdventureController.Instance!;

    public void SetActiveLane(int lane) => ActiveLane = lane;

    /// <summary>Called when a canoe hits the obstacle.</summary>
    public virtual void Collision() { }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        Controller.SpawnSplash(Transform.Position.Add(z: -.5f), .6f);
        Controller.CheckForCanoe(ActiveLane)?.DodgeObstacle();
    }

    protected virtual void Drift() =>
        Transform.Position = Transform.Position.Add(x: paralaxSpeed * Controller.sceneMultiplier * Time.Delta);

    protected override void OnUpdate()
    {
        const float DistanceFromView = 2.3f;
        if (!Controller.IsTransitionCompelte) return;
        Drift();
        float leftEdge = Camera.For(this).EdgesAt(Transform.Position).Left;
        if (Transform.Position.X < leftEdge - DistanceFromView) Controller.RemoveObstacle(this);
    }
}
