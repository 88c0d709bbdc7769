namespace Mobbi.RescueAdventure;

/// <summary>Invisible trigger across the pedestrian crossing. Pedestrians detect it with a raycast, and react to its type.</summary>
public sealed class CrossingMarker : Component
{
    public MarkerType type;

    public enum MarkerType
    {
        /// <summary>Kerb, where pedestrians wait. The marker's collider is enabled only while traffic is moving.</summary>
        StopForTraffic,

        /// <summary>Edge of the road, where pedestrians start to cross.</summary>
        InTraffic,

        /// <summary>Opposite side of the road, where pedestrians celebrate.</summary>
        Celebrate,
    }
}
