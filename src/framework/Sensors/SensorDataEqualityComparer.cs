using System.Runtime.CompilerServices;

namespace Mobbi.Sensors;

/// <summary>Takes all that was met of one object for the same.</summary>
public class SensorDataEqualityComparer : IEqualityComparer<SensorData>
{
    public bool Equals(SensorData? x, SensorData? y) => x?.Transform == y?.Transform;

    public int GetHashCode(SensorData obj) => RuntimeHelpers.GetHashCode(obj.Transform);
}
