using System.Runtime.CompilerServices;

namespace Mobbi.Sensors;

/// <summary>Compares hits by the transform of the detected object.</summary>
public class SensorDataEqualityComparer : IEqualityComparer<SensorData>
{
    public bool Equals(SensorData? x, SensorData? y) => x?.Transform == y?.Transform;

    public int GetHashCode(SensorData obj) => RuntimeHelpers.GetHashCode(obj.Transform);
}
