namespace Toybox.Toys.Food;

/// <summary>3D model of an ice cream cone with scoops.</summary>
static class IceCreamConeModel
{
    const float ConeHeight = .62f;
    const float ScoopRadius = .25f;

    /// <summary>Vertical distance between the centres of stacked scoops, in units.</summary>
    public const float ScoopSpacing = 1.42f * ScoopRadius;

    /// <summary>Depth to which the lowest scoop sinks into the cone, in units.</summary>
    const float ScoopDepth = .04f;

    const float ConeTipRadius = .04f;
    const float ConeRimRadius = .24f;

    /// <summary>Height of the lowest scoop above the tip of the cone, in units.</summary>
    public const float ScoopY = ConeHeight - ScoopDepth;

    /// <summary>Light brown of the waffle cone.</summary>
    public static readonly Colour Waffle = Palette.Straw.Mix(Palette.Carrot, .38f);

    /// <summary>Adds an ice cream cone with scoops to the mesh.</summary>
    /// <param name="scoops">Colours of the scoops, from bottom to top.</param>
    public static void Draw(MeshBuilder mesh, params ReadOnlySpan<Colour> scoops)
    {
        DrawCone(mesh);
        for (int i = 0; i < scoops.Length; i++)
            using (mesh.PushTransform(0, ScoopY + i * ScoopSpacing, 0)) DrawScoop(mesh, scoops[i]);
    }

    /// <summary>Adds an empty ice cream cone to the mesh, standing on its tip.</summary>
    public static void DrawCone(MeshBuilder mesh)
    {
        mesh.SetPaint(Waffle.WithGloss(.25f)).AddRevolved(segments: 24, edgeRadius: .03f,
            new(0, 0), new(ConeTipRadius, 0), new(ConeRimRadius, ConeHeight), new(.2f, ConeHeight), new(0, ConeHeight - .14f));
        mesh.SetPaint(Waffle.Mix(Palette.Cocoa, .28f).WithGloss(.2f));
        if (mesh.Level == DetailLevel.Near) DrawWafflePattern(mesh);
    }

    /// <summary>Adds the waffle pattern of the cone to the mesh: two sets of crossing spiral lines.</summary>
    static void DrawWafflePattern(MeshBuilder mesh)
    {
        for (int startAngle = 0; startAngle < 360; startAngle += 45)
            foreach (float twist in stackalloc[] { -75f, 75f })
            {
                var line = Enumerable.Range(0, 4).Select(i => GetPointOnCone(startAngle, twist, relativeHeight: .12f + i * .27f));
                mesh.AddTube(radius: .011f, segments: 4, [.. line]);
            }

        static Vector3 GetPointOnCone(float startAngle, float twist, float relativeHeight)
        {
            const float Elevation = .002f;
            float radius = Blend.LerpUnclamped(ConeTipRadius, ConeRimRadius, relativeHeight) + Elevation;
            return (Angle.Direction(startAngle + twist * relativeHeight) * radius).AtHeight(relativeHeight * ConeHeight);
        }
    }

    /// <summary>
    /// Adds a scoop of ice cream with a ruffled lower edge to the mesh. The origin is where the scoop rests on the cone or on the scoop
    /// below.
    /// </summary>
    public static void DrawScoop(MeshBuilder mesh, Colour colour)
    {
        mesh.SetPaint(colour.WithGloss(.45f)).AddSphere(new(0, ScoopRadius * .75f, 0), ScoopRadius, detail: 7);
        if (mesh.Level == DetailLevel.Far) return;
        foreach (var (i, direction) in Angle.Directions(13).Index())
            mesh.AddSphere((direction * ScoopRadius * .84f).AtHeight(.035f + i % 2 * .015f), radii: new(.075f, .05f, .075f), detail: 3);
    }
}
