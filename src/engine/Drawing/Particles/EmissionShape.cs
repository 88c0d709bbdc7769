namespace Toybox;

/// <summary>Where particles are born and which way they fly. Shapes open along the object's z axis.</summary>
public readonly record struct EmissionShape
{
    enum Kind : byte { Point, Cone, Sphere, Hemisphere, Box, Edge, Surface }

    Kind Type { get; init; }

    /// <summary>Degrees that a cone opens to each side.</summary>
    public float Angle { get; init; }

    public float Radius { get; init; }

    public Vector3 Size { get; init; }

    /// <summary>Born on the skin only, not within.</summary>
    public bool IsHollow { get; init; }

    /// <summary>Moves the place of birth away from the object.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>Whose skin it is, if it is a toy's.</summary>
    public Renderer? Source { get; init; }

    /// <summary>All from one point, straight ahead.</summary>
    public static EmissionShape Point => default;

    public static EmissionShape Cone(float angle, float radius = 0) => new() { Type = Kind.Cone, Angle = angle, Radius = radius };

    public static EmissionShape Sphere(float radius, bool isHollow = false) =>
        new() { Type = Kind.Sphere, Radius = radius, IsHollow = isHollow };

    /// <summary>The half towards which the object looks.</summary>
    public static EmissionShape Hemisphere(float radius, bool isHollow = false) =>
        new() { Type = Kind.Hemisphere, Radius = radius, IsHollow = isHollow };

    /// <summary>Within a box, all straight ahead.</summary>
    public static EmissionShape Box(Vector3 size) => new() { Type = Kind.Box, Size = size };

    /// <summary>Along a line to both sides of the object, all straight ahead.</summary>
    public static EmissionShape Edge(float length) => new() { Type = Kind.Edge, Size = new(length, 0, 0) };

    /// <summary>All over a toy's skin, as much on each part as it is large, and away from it.</summary>
    public static EmissionShape Surface(Renderer source) => new() { Type = Kind.Surface, Source = source };

    /// <summary>The place and the way, relative to the object; those of a skin are in the world.</summary>
    internal (Vector3 At, Vector3 Way, bool IsInWorld) Next(ref CosmeticRandom lots)
    {
        switch (Type)
        {
            case Kind.Cone:
                float far = MathF.Sqrt(lots.Value());
                var (sin, cos) = MathF.SinCos(lots.Value() * MathF.Tau);
                var (out_, ahead) = MathF.SinCos(float.DegreesToRadians(Angle) * far);
                return (Offset + new Vector3(cos, sin, 0) * Radius * far, new(cos * out_, sin * out_, ahead), false);
            case Kind.Sphere or Kind.Hemisphere:
                var offset = lots.Direction();
                if (Type == Kind.Hemisphere) offset.Z = MathF.Abs(offset.Z);
                return (Offset + offset * Radius * (IsHollow ? 1 : MathF.Cbrt(lots.Value())), offset, false);
            case Kind.Box or Kind.Edge:
                return (Offset + new Vector3(lots.Value() - .5f, lots.Value() - .5f, lots.Value() - .5f) * Size, Vector3.UnitZ, false);
            case Kind.Surface when Source.IsAlive():
                var (position, normal) = SurfaceSampler.Pick(Source, ref lots);
                return (position, normal, true);
            default:
                return (Offset, Vector3.UnitZ, false);
        }
    }
}
