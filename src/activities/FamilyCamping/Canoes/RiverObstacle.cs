namespace Mobbi.FamilyCamping;

/// <summary>
/// Rock that drifts down a lane of the river towards the canoes, and base class for the other obstacles. Touching it makes the canoe in its
/// lane dodge.
/// </summary>
public class RiverObstacle : Component, IPointerDown
{
    /// <summary>Physics layer of the river obstacles. Canoes raycast against it to detect obstacles ahead.</summary>
    public const int Layer = 13;

    /// <summary>Velocity along the x axis at maximum river speed, in units per second.</summary>
    public float paralaxSpeed = 1;

    /// <summary>Index of the obstacle's lane. Lane 0 is the farthest from the camera.</summary>
    public int ActiveLane { get; private set; }

    protected static CanoeAdventureController Controller => CanoeAdventureController.Instance!;

    public void SetActiveLane(int lane) => ActiveLane = lane;

    /// <summary>Called when a canoe hits the obstacle.</summary>
    public virtual void Collision() { }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        Controller.SpawnSplash(Transform.Position.Add(z: -.5f), size: .6f);
        Controller.CheckForCanoe(ActiveLane)?.DodgeObstacle();
    }

    protected virtual void Drift() =>
        Transform.Position = Transform.Position.Add(x: paralaxSpeed * Controller.sceneMultiplier * Time.Delta);

    protected override void OnUpdate()
    {
        const float DistanceFromView = 2.3f;
        if (!Controller.IsTransitionCompelte) return;
        Drift();
        float leftEdge = Camera.GetCameraOf(this).GetEdges(Transform.Position).Left;
        if (Transform.Position.X < leftEdge - DistanceFromView) Controller.RemoveObstacle(this);
    }
}
