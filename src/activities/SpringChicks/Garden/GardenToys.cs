namespace Mobbi.SpringToLife;

/// <summary>3D models of the giant flowers in the garden. Each flower is assembled from four parts.</summary>
static class GardenToys
{
    /// <summary>Offset from each part of a giant flower to the part above it, in the local space of the lower part.</summary>
    public static readonly Vector3[] JointOffsets = [new(0, .5f, 0), new(.22f, 2, 0), new(-.22f, 1.75f, 0)];

    static readonly Colour freshGreen = Palette.Lime.Mix(Palette.Leaf, .35f);

    /// <summary>3D model of a giant flower's sprout: two thick leaves that stick out of the soil.</summary>
    public static readonly Model Sprout = Model.Create(DrawSprout);

    public static readonly Model LowStem = CreateStem(JointOffsets[1], leafHeightFraction: .55f, leafSide: 1);
    public static readonly Model HighStem = CreateStem(JointOffsets[2], leafHeightFraction: .45f, leafSide: -1);

    // Model of a daisy's blossom with a face, about three units wide.
    public static readonly Model Daisy = CreateFlower(Palette.Poppy, Palette.Honey, petalCount: 9, innerRadius: .95f, outerRadius: 1.55f);

    /// <summary>3D model of a daffodil head with a face, about three units wide.</summary>
    public static readonly Model Daffodil =
        CreateFlower(Palette.Honey, Palette.Carrot, petalCount: 6, innerRadius: .7f, outerRadius: 1.65f);

    /// <summary>3D model of a violet head with a face, about three units wide.</summary>
    public static readonly Model Violet = CreateFlower(new(0x4F8DEB), Palette.Milk, petalCount: 5, innerRadius: .8f, outerRadius: 1.6f);

    /// <summary>3D model of a rose head with a face, about three units wide.</summary>
    public static readonly Model Rose = CreateFlower(new(0xF06AA6), Palette.Straw, petalCount: 7, innerRadius: 1.05f, outerRadius: 1.5f);

    /// <summary>3D model of the loose soil around a giant flower.</summary>
    public static readonly Model Soil = Model.Create(DrawSoil);

    static void DrawSprout(MeshBuilder mesh)
    {
        mesh.Paint = freshGreen.WithGloss(.5f);
        mesh.ForBothSides(1, side =>
        {
            using var leaf = mesh.PushTransform(new Vector3(.2f * side, .1f, -.1f), yaw: side * 12, roll: -42 * side);
            DrawLeaf(mesh, length: 1.5f, width: .5f);
        });
        mesh.AddSphere(new(0, .3f, 0), new Vector3(.32f, .42f, .32f), detail: 6);
    }

    // Adds a leaf of a giant flower, which extends along the y axis, to the mesh.
    static void DrawLeaf(MeshBuilder mesh, float length, float width) =>
        mesh.AddSphere(new(0, length / 2, 0), new Vector3(width / 2, length / 2, .12f), detail: 7);

    static void DrawSoil(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Night, .15f).WithGloss(.05f);
        mesh.AddSphere(default, new Vector3(1.05f, .2f, .75f), detail: 7);
        foreach (var direction in Angle.Directions(7, startAngle: 20))
        {
            Vector3 clod = new(direction.X * .95f, .05f, direction.Y * .65f);
            mesh.AddSphere(clod, new Vector3(.2f, .14f, .17f), detail: 3);
        }
    }

    /// <summary>Creates the model of a giant flower's stem with one leaf.</summary>
    /// <param name="tip">Position of the stem's upper end, relative to its base.</param>
    /// <param name="leafHeightFraction">Height of the leaf, as a fraction of the stem's height.</param>
    /// <param name="leafSide">-1 for a leaf on the left, 1 for a leaf on the right.</param>
    static Model CreateStem(Vector3 tip, float leafHeightFraction, float leafSide) => Model.Create(mesh =>
    {
        Vector3 bend = new(tip.X * 1.6f, tip.Y * .5f, 0);
        mesh.Paint = freshGreen.Mix(Palette.Leaf, .3f).WithGloss(.4f);
        mesh.AddTube(radius: .15f, segments: 10, default, bend, tip);
        mesh.Paint = freshGreen.WithGloss(.5f);
        using (mesh.PushTransform(new Vector3(tip.X * 1.3f, tip.Y * leafHeightFraction, -.05f), yaw: 15 * leafSide, roll: -58 * leafSide))
            DrawLeaf(mesh, length: 1.55f, width: .62f);
        mesh.AddSphere(tip, radius: .2f, detail: 5);
    });

    /// <summary>Creates the model of a giant flower's head, with petals and a face.</summary>
    /// <param name="innerRadius">Distance from the centre to the notches between the petals.</param>
    /// <param name="outerRadius">Distance from the centre to the tips of the petals.</param>
    static Model CreateFlower(Colour petals, Colour heart, int petalCount, float innerRadius, float outerRadius) => Model.Create(mesh =>
    {
        using var blossom = mesh.PushTransform(0, outerRadius * .8f, 0);
        var frontPetals = Garden.CreatePetals(mesh, petalCount, innerRadius, outerRadius);
        var backPetals = Garden.CreatePetals(mesh, petalCount, innerRadius * .95f, outerRadius * .98f);
        mesh.Paint = petals.Mix(Palette.Night, .12f).WithGloss(.4f);
        using (mesh.PushTransform(new Vector3(0, 0, .16f), roll: 180f / petalCount))
            mesh.AddExtruded(backPetals, thickness: .16f, edgeRadius: .07f);
        mesh.Paint = petals.WithGloss(.5f);
        mesh.AddExtruded(frontPetals, thickness: .24f, edgeRadius: .11f);
        DrawFlowerFace(mesh, heart);
    });

    static void DrawFlowerFace(MeshBuilder mesh, Colour colour)
    {
        Vector3 eye = new(.085f, .13f, .05f);
        Vector3 cheek = new(.11f, .08f, .04f);
        var smile = Angle.DirectionsBetween(208, 332, steps: 8)
            .Select(static direction => new Vector3(direction.X * .3f, .02f + direction.Y * .3f, -.39f));
        mesh.Paint = colour.WithGloss(.4f);
        mesh.AddSphere(new(0, 0, -.1f), new Vector3(.74f, .74f, .3f), detail: 9);
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(.25f, x => mesh.AddSphere(new(x, .14f, -.37f), eye, detail: 5));
        mesh.AddTube(radius: .045f, segments: 6, [.. smile]);
        mesh.Paint = Palette.Blossom.Mix(colour, .3f);
        mesh.ForBothSides(.46f, x => mesh.AddSphere(new(x, -.08f, -.32f), cheek, detail: 4));
    }
}
