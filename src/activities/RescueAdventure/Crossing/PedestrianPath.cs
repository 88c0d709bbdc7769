using Mobbi.Paths;

namespace Mobbi.RescueAdventure;

/// <summary>Path across the road, which spawns and tracks the pedestrians on it.</summary>
public sealed class PedestrianPath : Component
{
    public WayPath path = null!;

    /// <summary>Maximum number of pedestrians on this path at the same time.</summary>
    public int maxPedestrians = 2;

    readonly List<PathFollowingPedestrian> pedestrians = [];
    readonly List<PathFollowingPedestrian> pedestriansInTraffic = [];

    /// <summary>Raised when a pedestrian of this path steps onto the road and no other pedestrian of this path is on it.</summary>
    public event Action? PedestriansEnteredTraffic;

    /// <summary>Raised when the last pedestrian of this path leaves the road.</summary>
    public event Action? PedestriansExitedTraffic;

    /// <summary>Whether any pedestrian on this path has yet to step onto the road.</summary>
    public bool HasSomebodyToCross => pedestrians.Exists(static pedestrian => pedestrian.IsBeforeStreet);

    public int PedestriansInTrafficCount => pedestriansInTraffic.Count;

    public int PedestriansWaitingCount => pedestrians.Count(static pedestrian => pedestrian.IsWaiting);

    /// <summary>Whether the traffic has stopped, so that pedestrians may cross.</summary>
    public bool IsTrafficClear
    {
        get;
        set
        {
            field = value;
            foreach (var pedestrian in pedestrians) pedestrian.IsSafeToWalk = value;
        }
    }

    /// <summary>Spawns a pedestrian from a prefab at the start of the path. Has no effect if the path is full.</summary>
    public void AddPedestrian(SceneObject template)
    {
        if (pedestrians.Count >= maxPedestrians) return;
        var pedestrian = template.Copy(isActive: true).Require<PathFollowingPedestrian>();
        pedestrians.Add(pedestrian);
        pedestrian.SetPath(this);
        pedestrian.IsSafeToWalk = IsTrafficClear;
        pedestrian.StartFollowing();
    }

    /// <summary>
    /// Destroys a pedestrian at the end of the path. Also marks them as off the road, in case another pedestrian hid the marker on the
    /// opposite side from their raycast.
    /// </summary>
    public void RemovePedestrian(PathFollowingPedestrian pedestrian)
    {
        if (!pedestrians.Remove(pedestrian)) return;
        pedestrian.Object.Destroy();
        RemovePedestrianFromTraffic(pedestrian);
    }

    /// <summary>Destroys all pedestrians on the path without raising events.</summary>
    public void Clear()
    {
        pedestriansInTraffic.Clear();
        while (pedestrians.Count > 0) RemovePedestrian(pedestrians[0]);
    }

    /// <summary>Registers a pedestrian who has stepped onto the road.</summary>
    public void AddPedestrianToTraffic(PathFollowingPedestrian pedestrian)
    {
        // Ignores a pedestrian who has been removed but still takes a last step in the same frame.
        if (!pedestrians.Contains(pedestrian) || pedestriansInTraffic.Contains(pedestrian)) return;
        if (pedestriansInTraffic.Count == 0) PedestriansEnteredTraffic?.Invoke();
        pedestriansInTraffic.Add(pedestrian);
    }

    /// <summary>Unregisters a pedestrian who has left the road.</summary>
    public void RemovePedestrianFromTraffic(PathFollowingPedestrian pedestrian)
    {
        bool wasInTraffic = pedestriansInTraffic.Remove(pedestrian);
        if (wasInTraffic && pedestriansInTraffic.Count == 0) PedestriansExitedTraffic?.Invoke();
    }
}
