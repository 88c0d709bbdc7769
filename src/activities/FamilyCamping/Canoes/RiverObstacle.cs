namespace Mobbi.FamilyCamping;

/// <summary>A rock that drifts down a lane, and the base of all else that does. A touch makes the canoe in its lane dodge.</summary>
public class RiverObstacle : Component, IPointerDown
{
    /// <summary>The layer on which canoes look ahead.</summary>
    public const int Layer = 13;

    /// <summary>Units a second along x when the river is at its fastest.</summary>
    public float paralaxSpeed = 1;

    public int ActiveLane { get; private set; }

    protected static CanoeAdventureController Controller => CanoeAdventureController.Instance!;

    public void SetActiveLane(int lane) => ActiveLane = lane;

    /// <summary>A canoe has run into it.</summary>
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
        if (!Controller.IsTransitionCompelte) return;
        Drift();
        if (Transform.Position.X < Camera.For(this).EdgesAt(Transform.Position).Left - 2.3f) Controller.RemoveObstacle(this);
    }
}
