namespace Toybox;

/// <summary>
/// Emission shape of a particle system: where particles spawn, and in which direction they start. It points along the object's z axis.
/// </summary>
public readonly record struct EmissionShape
{
    enum Kind : byte { Point, Cone, Sphere, Hemisphere, Box, Edge, Surface }

    Kind Type { get; init; }

    /// <summary>Half-angle of the cone, from its axis to its side, in degrees.</summary>
    public float Angle { get; init; }

    public float Radius { get; init; }

    public Vector3 Size { get; init; }

    /// <summary>Whether particles spawn only on the surface of the sphere, not inside it.</summary>
    public bool IsHollow { get; init; }

    /// <summary>Offset of the shape from the object's position, in local space.</summary>
    public Vector3 Offset { get; init; }

    /// <summary>Renderer whose surface emits the particles, or null for other shapes.</summary>
    public Renderer? Source { get; init; }

    /// <summary>Emits particles from a single point, along the object's z axis.</summary>
    public static EmissionShape Point => default;

    /// <summary>Emits particles from a disc, in a cone around the object's z axis.</summary>
    /// <param name="angle">Half-angle of the cone, in degrees.</param>
    /// <param name="radius">Radius of the disc, or 0 for a single point.</param>
    public static EmissionShape Cone(float angle, float radius = 0) => new() { Type = Kind.Cone, Angle = angle, Radius = radius };

    /// <summary>Emits particles from a sphere, outwards from its centre.</summary>
    public static EmissionShape Sphere(float radius, bool isHollow = false) =>
        new() { Type = Kind.Sphere, Radius = radius, IsHollow = isHollow };

    /// <summary>Emits particles from a hemisphere, outwards from its centre. The dome points along the object's z axis.</summary>
    public static EmissionShape Hemisphere(float radius, bool isHollow = false) =>
        new() { Type = Kind.Hemisphere, Radius = radius, IsHollow = isHollow };

    /// <summary>Emits particles from inside a box, along the object's z axis.</summary>
    public static EmissionShape Box(Vector3 size) => new() { Type = Kind.Box, Size = size };

    /// <summary>Emits particles from a line along the object's x axis, in the direction of its z axis.</summary>
    public static EmissionShape Edge(float length) => new() { Type = Kind.Edge, Size = new(length, 0, 0) };

    /// <summary>Emits particles evenly from the surface of a renderer, along its normals.</summary>
    public static EmissionShape Surface(Renderer source) => new() { Type = Kind.Surface, Source = source };

    /// <summary>
    /// Picks a random spawn position and direction. Both are in world space for a renderer's surface, otherwise in local space.
    /// </summary>
    internal (Vector3 Position, Vector3 Direction, bool IsInWorld) PickPoint(ref CosmeticRandom random)
    {
        if (Type == Kind.Surface && Source.IsAlive())
        {
            var (surfacePosition, normal) = SurfaceSampler.PickPoint(Source, ref random);
            return (surfacePosition, normal, IsInWorld: true);
        }
        var (position, direction) = Type switch
        {
            Kind.Cone => PickInCone(ref random),
            Kind.Sphere or Kind.Hemisphere => PickInSphere(ref random),
            Kind.Box or Kind.Edge => (PickInBox(ref random), Vector3.UnitZ),
            _ => (Vector3.Zero, Vector3.UnitZ),
        };
        return (Offset + position, direction, IsInWorld: false);
    }

    // The farther a particle starts from the axis, the more its direction diverges.
    (Vector3 Position, Vector3 Direction) PickInCone(ref CosmeticRandom random)
    {
        float radiusFraction = MathF.Sqrt(random.NextFloat());
        var (sin, cos) = MathF.SinCos(random.NextFloat() * MathF.Tau);
        var (sideways, forward) = MathF.SinCos(float.DegreesToRadians(Angle) * radiusFraction);
        var position = new Vector3(cos, sin, 0) * Radius * radiusFraction;
        return (position, new(cos * sideways, sin * sideways, forward));
    }

    (Vector3 Position, Vector3 Direction) PickInSphere(ref CosmeticRandom random)
    {
        var direction = random.NextDirection();
        if (Type == Kind.Hemisphere) direction.Z = MathF.Abs(direction.Z);
        float radiusFraction = IsHollow ? 1 : MathF.Cbrt(random.NextFloat());
        return (direction * Radius * radiusFraction, direction);
    }

    Vector3 PickInBox(ref CosmeticRandom random) =>
        new Vector3(random.NextFloat() - .5f, random.NextFloat() - .5f, random.NextFloat() - .5f) * Size;
}
