namespace Mobbi.Treehouse;

/// <summary>Bark, leaves and planks, of which everything up here is built. All counts in the units of toys.</summary>
static class TreeToys
{
    public static readonly Colour Bark = new(0x9A6B45), Plank = new(0xE9B872), PaleLeaf = new(0xA9D97B), Leaf = new(0x6DBE5A);

    /// <summary>Thick at its foot, on roots.</summary>
    public static void Trunk(this MeshBuilder b, Vector3 foot, Vector3 top, float radius, Colour bark)
    {
        b.In(bark.Shine(.3f)).Tube(16, t => radius * (1.25f - .45f * MathF.Sqrt(t)), foot,
            Vector3.Lerp(foot, top, .5f) + new Vector3(.12f * radius, 0, 0), top);
        foreach (var way in Angle.Directions(6, from: 20))
            b.Tube(8, t => radius * (.42f - .3f * t), foot + new Vector3(way.X, .9f, way.Y) * (radius * .7f),
                foot + new Vector3(way.X * 1.35f, .24f, way.Y * 1.35f) * radius,
                foot + new Vector3(way.X * 1.9f, -.02f, way.Y * 1.9f) * radius);
    }

    /// <summary>Soft clumps of leaves, each a little lighter than the last.</summary>
    public static void Leaves(this MeshBuilder b, Colour dark, Colour light, params ReadOnlySpan<Vector4> clumps)
    {
        for (int i = 0; i < clumps.Length; i++)
        {
            var clump = clumps[i];
            b.In(dark.Mix(light, clumps.Length > 1 ? i / (clumps.Length - 1f) : 0).Shine(.25f));
            b.Blob([new(clump.X, clump.Y, clump.Z, clump.W * .7f), .. Angle.Directions(7, from: i * 31).Select(way =>
                new Vector4(clump.X + way.X * clump.W * .58f, clump.Y + way.Y * clump.W * .34f, clump.Z, clump.W * .48f))],
                .12f * clump.W, 9);
        }
    }

    /// <summary>Boards side by side, along x.</summary>
    public static void Planks(this MeshBuilder b, Vector3 middle, float wide, float deep, Colour wood, float thick = .3f)
    {
        int count = Math.Max((int)MathF.Round(deep / .8f), 1);
        float each = deep / count;
        for (int i = 0; i < count; i++)
            b.In(wood.Mix(Bark, .12f * (i % 2)).Shine(.3f))
                .Box(middle.X, middle.Y, middle.Z + (i - (count - 1) / 2f) * each, new(wide, thick, each - .05f), .06f, 1);
    }

    /// <summary>A wall of upright boards with openings, from the ground up. Its front is at z 0.</summary>
    public static void Wall(this MeshBuilder b, Outline shape, Colour wood, params ReadOnlySpan<Outline> openings)
    {
        using (b.At(0, 0, .15f)) b.In(wood.Shine(.25f)).Extrude(shape, .3f, .06f, openings);
    }

    public static Outline Rectangle(float left, float low, float right, float high, float round = .08f) =>
        Outline.Closed(round, 2, new(left, low), new(right, low), new(right, high), new(left, high));

    /// <summary>A frame of four laths around an opening.</summary>
    public static void Frame(this MeshBuilder b, float left, float low, float right, float high, float z, Colour colour, float wide = .22f)
    {
        b.In(colour.Shine(.4f));
        foreach (float x in stackalloc[] { left, right }) b.Box(x, (low + high) / 2, z, new(wide, high - low + wide, .3f), .07f);
        foreach (float y in stackalloc[] { low, high }) b.Box((left + right) / 2, y, z, new(right - left + wide, wide, .3f), .07f);
    }
}
