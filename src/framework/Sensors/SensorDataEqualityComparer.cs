using System.Runtime.CompilerServices;

namespace Mobbi.Sensors;

/// <summary>Equality comparer for sensor hits. Two hits are equal if they belong to the same transform.</summary>
public class SensorDataEqualityComparer : IEqualityComparer<SensorData>
{
    public bool Equals(SensorData? x, SensorData? y) => x?.Transform == y?.Transform;

    public int GetHashCode(SensorData obj) => RuntimeHelpers.GetHashCode(obj.Transform);
}
