namespace Mobbi.AirplaneAdventures;

/// <summary>Exhaust trail behind the plane, which grows longer with the plane's speed.</summary>
public sealed class PropulsionTextureController : Component
{
    const int NumPositions = 10;
    const float Propulsion = 12;

    public LineRenderer line = null!;

    public void DoUpdate(ParalaxingTarget target)
    {
        var trail = -Transform.Right * (target.MovementSpeed * Time.Delta * Propulsion);
        for (int i = 0; i < line.Count; i++)
            line[i] = Vector3.Lerp(line[i], Transform.Position + trail * i / (NumPositions - 1), 1f / (i + 1));
    }

    protected override void OnCreated()
    {
        line.Count = NumPositions;
        for (int i = 0; i < NumPositions; i++) line[i] = Transform.Position;
    }
}
