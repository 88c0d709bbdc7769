namespace Mobbi.Treehouse;

/// <summary>Bark, leaves and planks, of which everything up here is built. All counts in the units of toys.</summary>
static class TreeToys
{
    public static readonly Colour Bark = new(0x9A6B45);
    public static readonly Colour Plank = new(0xE9B872);
    public static readonly Colour PaleLeaf = new(0xA9D97B);
    public static readonly Colour Leaf = new(0x6DBE5A);

    /// <summary>Thick at its foot, on roots.</summary>
    public static void AddTrunk(this MeshBuilder mesh, Vector3 foot, Vector3 top, float radius, Colour bark)
    {
        mesh.In(bark.Shine(.3f)).AddTube(16, t => radius * (1.25f - .45f * MathF.Sqrt(t)), foot,
            Vector3.Lerp(foot, top, .5f) + new Vector3(.12f * radius, 0, 0), top);
        foreach (var direction in Angle.Directions(6, from: 20))
            mesh.AddTube(8, t => radius * (.42f - .3f * t), foot + new Vector3(direction.X, .9f, direction.Y) * (radius * .7f),
                foot + new Vector3(direction.X * 1.35f, .24f, direction.Y * 1.35f) * radius,
                foot + new Vector3(direction.X * 1.9f, -.02f, direction.Y * 1.9f) * radius);
    }

    /// <summary>Soft clumps of leaves, each a little lighter than the last.</summary>
    public static void AddLeaves(this MeshBuilder mesh, Colour dark, Colour light, params ReadOnlySpan<Vector4> clumps)
    {
        for (int i = 0; i < clumps.Length; i++)
        {
            var clump = clumps[i];
            mesh.In(dark.Mix(light, clumps.Length > 1 ? i / (clumps.Length - 1f) : 0).Shine(.25f));
            mesh.AddMetaballs([new(clump.X, clump.Y, clump.Z, clump.W * .7f), .. Angle.Directions(7, from: i * 31).Select(direction =>
                new Vector4(clump.X + direction.X * clump.W * .58f, clump.Y + direction.Y * clump.W * .34f, clump.Z, clump.W * .48f))],
                .12f * clump.W, 9);
        }
    }

    /// <summary>Boards side by side, along x.</summary>
    public static void AddPlanks(this MeshBuilder mesh, Vector3 centre, float width, float depth, Colour wood, float thickness = .3f)
    {
        int count = Math.Max((int)MathF.Round(depth / .8f), 1);
        float each = depth / count;
        for (int i = 0; i < count; i++)
            mesh.In(wood.Mix(Bark, .12f * (i % 2)).Shine(.3f))
                .Box(centre.X, centre.Y, centre.Z + (i - (count - 1) / 2f) * each, new(width, thickness, each - .05f), .06f, 1);
    }

    /// <summary>A wall of upright boards with openings, from the ground up. Its front is at z 0.</summary>
    public static void Wall(this MeshBuilder mesh, Outline shape, Colour wood, params ReadOnlySpan<Outline> openings)
    {
        using (mesh.At(0, 0, .15f)) mesh.In(wood.Shine(.25f)).Extrude(shape, .3f, .06f, openings);
    }

    public static Outline Rectangle(float left, float low, float right, float height, float round = .08f) =>
        Outline.Closed(round, 2, new(left, low), new(right, low), new(right, height), new(left, height));

    /// <summary>A frame of four laths around an opening.</summary>
    public static void AddWoodFrame(this MeshBuilder mesh, float left, float low, float right, float height, float z, Colour colour,
        float width = .22f)
    {
        mesh.In(colour.Shine(.4f));
        foreach (float x in stackalloc[] { left, right }) mesh.Box(x, (low + height) / 2, z, new(width, height - low + width, .3f), .07f);
        foreach (float y in stackalloc[] { low, height }) mesh.Box((left + right) / 2, y, z, new(right - left + width, width, .3f), .07f);
    }
}
