namespace Mobbi;

/// <summary>Printed faces, as places of the little mark that a face reads.</summary>
public static class HumanExpression
{
    public static readonly Vector3
        Smiling = new(0, .0075f, 0),
        EmbarrassedRed = new(-.005f, .00375f, 0),
        Laughing2 = new(-.0075f, .00125f, 0),
        Surprised = new(-.0025f, -.00125f, 0);
}
