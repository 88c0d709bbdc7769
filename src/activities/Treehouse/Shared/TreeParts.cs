namespace Mobbi.Treehouse;

/// <summary>Extension methods that build parts of the treehouse models. Dimensions are in toy units.</summary>
static class TreeParts
{
    public static readonly Colour Bark = new(0x9A6B45);
    public static readonly Colour Plank = new(0xE9B872);
    public static readonly Colour PaleLeaf = new(0xA9D97B);
    public static readonly Colour Leaf = new(0x6DBE5A);

    /// <summary>Adds a tapering tree trunk with roots to the mesh.</summary>
    public static void AddTrunk(this MeshBuilder mesh, Vector3 foot, Vector3 top, float radius, Colour bark)
    {
        var middle = Vector3.Lerp(foot, top, .5f) + new Vector3(.12f * radius, 0, 0);
        mesh.SetPaint(bark.WithGloss(.3f)).AddTube(16, t => radius * (1.25f - .45f * MathF.Sqrt(t)), foot, middle, top);
        foreach (var direction in Angle.Directions(6, startAngle: 20)) AddRoot(mesh, foot, direction, radius);
    }

    static void AddRoot(MeshBuilder mesh, Vector3 foot, Vector2 direction, float trunkRadius)
    {
        var start = foot + new Vector3(direction.X, .9f, direction.Y) * (trunkRadius * .7f);
        var bend = foot + new Vector3(direction.X * 1.35f, .24f, direction.Y * 1.35f) * trunkRadius;
        var tip = foot + new Vector3(direction.X * 1.9f, -.02f, direction.Y * 1.9f) * trunkRadius;
        mesh.AddTube(8, t => trunkRadius * (.42f - .3f * t), start, bend, tip);
    }

    /// <summary>Adds round clumps of leaves or cloud to the mesh, each slightly lighter than the one before.</summary>
    public static void AddClumps(this MeshBuilder mesh, Colour dark, Colour light, params ReadOnlySpan<Clump> clumps)
    {
        for (int i = 0; i < clumps.Length; i++)
        {
            float lightness = clumps.Length > 1 ? i / (clumps.Length - 1f) : 0;
            mesh.SetPaint(dark.Mix(light, lightness).WithGloss(.25f));
            AddClump(mesh, clumps[i], startAngle: i * 31);
        }
    }

    // Adds a large ball with a ring of smaller balls around it.
    static void AddClump(MeshBuilder mesh, Clump clump, float startAngle)
    {
        float radius = clump.Radius;
        Vector4 centreBall = new(clump.X, clump.Y, clump.Z, radius * .7f);
        var outerBalls = Angle.Directions(7, startAngle: startAngle).Select(direction =>
            new Vector4(clump.X + direction.X * radius * .58f, clump.Y + direction.Y * radius * .34f, clump.Z, radius * .48f));
        mesh.AddMetaballs([centreBall, .. outerBalls], blendDistance: .12f * radius, detail: 9);
    }

    /// <summary>Adds a row of planks along the x axis to the mesh.</summary>
    public static void AddPlanks(this MeshBuilder mesh, Vector3 centre, float width, float depth, Colour wood, float thickness = .3f)
    {
        int count = Math.Max((int)MathF.Round(depth / .8f), 1);
        float boardDepth = depth / count;
        for (int i = 0; i < count; i++)
        {
            float z = centre.Z + (i - (count - 1) / 2f) * boardDepth;
            mesh.SetPaint(wood.Mix(Bark, .12f * (i % 2)).WithGloss(.3f));
            mesh.AddBox(centre.X, centre.Y, z, new(width, thickness, boardDepth - .05f), edgeRadius: .06f, steps: 1);
        }
    }

    /// <summary>Adds a wooden wall with openings for doors and windows to the mesh. Its front is at z = 0.</summary>
    public static void AddWall(this MeshBuilder mesh, Outline shape, Colour wood, params ReadOnlySpan<Outline> openings)
    {
        using (mesh.PushTransform(0, 0, .15f))
            mesh.SetPaint(wood.WithGloss(.25f)).AddExtruded(shape, thickness: .3f, edgeRadius: .06f, openings);
    }

    public static Outline Rectangle(float left, float bottom, float right, float top, float cornerRadius = .08f) =>
        Outline.RoundedClosed(cornerRadius, steps: 2, new(left, bottom), new(right, bottom), new(right, top), new(left, top));

    /// <summary>Adds a wooden frame around an opening to the mesh.</summary>
    public static void AddWoodFrame(this MeshBuilder mesh, float left, float bottom, float right, float top, float z, Colour colour,
        float width = .22f)
    {
        mesh.SetPaint(colour.WithGloss(.4f));
        foreach (float x in stackalloc[] { left, right })
            mesh.AddBox(x, (bottom + top) / 2, z, new(width, top - bottom + width, .3f), edgeRadius: .07f);
        foreach (float y in stackalloc[] { bottom, top })
            mesh.AddBox((left + right) / 2, y, z, new(right - left + width, width, .3f), edgeRadius: .07f);
    }
}
