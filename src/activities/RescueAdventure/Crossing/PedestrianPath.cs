using Mobbi.Paths;

namespace Mobbi.RescueAdventure;

/// <summary>One way to the other side, and who is on it.</summary>
public sealed class PedestrianPath : Component
{
    public WayPath path = null!;

    /// <summary>No more at the same time.</summary>
    public int maxPedestrians = 2;

    readonly List<PathFollowingPedestrian> pedestrians = [];
    readonly List<PathFollowingPedestrian> pedestriansInTraffic = [];

    /// <summary>Somebody steps onto the road, and nobody of this path was there.</summary>
    public event Action? PedestriansEnteredTraffic;

    /// <summary>The last one has left it.</summary>
    public event Action? PedestriansExitedTraffic;

    public bool HasSomebodyToCross => pedestrians.Exists(static pedestrian => pedestrian.IsBeforeStreet);

    public int PedestriansInTrafficCount => pedestriansInTraffic.Count;

    public int PedestriansWaitingCount => pedestrians.Count(static pedestrian => pedestrian.IsWaiting);

    public bool IsTrafficClear
    {
        get;
        set
        {
            field = value;
            foreach (var pedestrian in pedestrians) pedestrian.IsSafeToWalk = value;
        }
    }

    public void AddPedestrian(SceneObject template)
    {
        if (pedestrians.Count >= maxPedestrians) return;
        var pedestrian = template.Copy(isActive: true).Require<PathFollowingPedestrian>();
        pedestrians.Add(pedestrian);
        pedestrian.SetPath(this);
        pedestrian.IsSafeToWalk = IsTrafficClear;
        pedestrian.StartFollowing();
    }

    /// <summary>He has left the road too, even if somebody stood before the mark on the other side, and hid it from him.</summary>
    public void RemovePedestrian(PathFollowingPedestrian pedestrian)
    {
        if (!pedestrians.Remove(pedestrian)) return;
        pedestrian.Object.Destroy();
        RemovePedestrianFromTraffic(pedestrian);
    }

    public void Clear()
    {
        pedestriansInTraffic.Clear();
        while (pedestrians.Count > 0) RemovePedestrian(pedestrians[0]);
    }

    /// <summary>Whoever has been removed may take one last step, and would stay on the road for good.</summary>
    public void AddPedestrianToTraffic(PathFollowingPedestrian pedestrian)
    {
        if (!pedestrians.Contains(pedestrian) || pedestriansInTraffic.Contains(pedestrian)) return;
        if (pedestriansInTraffic.Count == 0) PedestriansEnteredTraffic?.Invoke();
        pedestriansInTraffic.Add(pedestrian);
    }

    public void RemovePedestrianFromTraffic(PathFollowingPedestrian pedestrian)
    {
        if (pedestriansInTraffic.Remove(pedestrian) && pedestriansInTraffic.Count == 0) PedestriansExitedTraffic?.Invoke();
    }
}
