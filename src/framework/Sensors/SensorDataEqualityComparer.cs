using System.Runtime.CompilerServices;

namespace Mobbi.Sensors;

/// <summary>Equality comparer for sensor hits. Hits on the same transform are equal.</summary>
public class SensorDataEqualityComparer : IEqualityComparer<SensorData>
{
    public bool Equals(SensorData? x, SensorData? y) => x?.Transform == y?.Transform;

    public int GetHashCode(SensorData obj) => RuntimeHelpers.GetHashCode(obj.Transform);
}
