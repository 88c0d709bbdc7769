namespace Mobbi.Sensors;

/// <summary>Hit of a ray cast by a <see cref="RaycastSensor"/>.</summary>
public class SensorData
{
    public float Distance { get; set; }

    public string? Tag { get; set; }

    public Transform? Transform { get; set; }

    public Vector3 Position { get; set; }

    public string? Name { get; set; }

    public int Layer { get; set; }

    public long TimeStamp { get; set; }

    public override string ToString() => $"[SensorData] Name=({Name}), Tag=({Tag}), Transform=({Transform}), Position=({Position})";
}
