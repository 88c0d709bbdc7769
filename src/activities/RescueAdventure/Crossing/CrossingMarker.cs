namespace Mobbi.RescueAdventure;

/// <summary>Component for an invisible collider across the pedestrian crossing, which pedestrians detect ahead of them.</summary>
public sealed class CrossingMarker : Component
{
    public MarkerType type;

    public enum MarkerType
    {
        /// <summary>Marker at the kerb. Its collider is enabled while vehicles are driving.</summary>
        StopForTraffic,

        /// <summary>Marker at the edge of the road.</summary>
        InTraffic,

        /// <summary>Marker on the far side of the road, where pedestrians celebrate.</summary>
        Celebrate,
    }
}
