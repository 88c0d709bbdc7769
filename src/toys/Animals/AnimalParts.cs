namespace Toybox.Toys.Animals;

/// <summary>Shapes and meshes that several species share, such as wool, manes, horns and wings.</summary>
static class AnimalParts
{
    /// <summary>Returns a copy of the model with all vertices moved by an offset.</summary>
    public static Model WithOffset(this Model model, Vector3 offset)
    {
        if (offset == default) return model;
        return model.ConvertMeshes(MoveVertices, bounds => new(bounds.Min + offset, bounds.Max + offset));

        Mesh MoveVertices(Mesh mesh) =>
            new([.. mesh.Vertices.Select(v => v with { Position = v.Position + offset })], mesh.Indices, mesh.BodyIndexCount);
    }

    /// <summary>Creates the shape of a sheep's wool: an ellipsoid covered with curls.</summary>
    public static Shape CreateWool(Vector3 size, int count, float curlRadius)
    {
        var centres = Sdf.PointsOnSphere(count).Select(p => p * (size - new Vector3(curlRadius * .5f)));
        return Sdf.Ellipsoid(size.X * .9f, size.Y * .9f, size.Z * .9f)
            .UnionWith(.06f, Sdf.SphereCluster(curlRadius, blendDistance: .06f, [.. centres]));
    }

    /// <summary>Creates a lion's mane: a disc behind the face with a ring of petals.</summary>
    public static Shape CreateLionMane(int petals, float radius, float petalRadius)
    {
        var disc = Sdf.Ellipsoid(radius, radius, .6f).At(0, 0, -.34f);
        return disc.UnionWith(.12f, [.. Angle.Directions(petals, startAngle: 90).Select(CreatePetal)]);

        Shape CreatePetal(Vector2 direction) => Sdf.Ellipsoid(petalRadius, petalRadius, .46f).At(new(direction * radius, -.14f));
    }

    /// <summary>Creates a horse's mane: a crest down the neck, and a forelock.</summary>
    /// <param name="neck">Length of the crest down the neck.</param>
    public static ExtraPart[] CreateMane(Colour colour, float neck = .5f) =>
    [
        new(Joint.Neck, Sdf.CapsuleChain(radius: .2f, endRadius: .18f, new(0, .06f, -.46f), new(0, neck * .8f, -.26f),
            new(0, neck + .24f, -.06f)), colour),
        new(Joint.Head, Sdf.CapsuleChain(radius: .27f, endRadius: .18f, new(0, .2f, -.86f), new(0, .84f, -.5f), new(0, .98f, .14f),
            new(.04f, .66f, .66f)), colour),
    ];

    /// <summary>Creates the comb and the wattle of a chicken.</summary>
    public static ExtraPart[] CreateComb(float size) =>
    [
        new(Joint.Head,
            Sdf.SmoothUnion(.08f, Sdf.Sphere(.3f * size).At(0, .88f, .38f), Sdf.Sphere(.36f * size).At(0, .92f + .14f * size, .02f),
            Sdf.Sphere(.3f * size).At(0, .86f, -.34f)).Scaled(.62f, 1, 1), Palette.Poppy),
        new(Joint.Head, Sdf.Ellipsoid(.13f, .22f * size, .13f).At(0, -.54f, .94f), Palette.Poppy),
    ];

    /// <summary>Creates a ridge along an animal's back: a row of rounded spikes or plates between two points.</summary>
    /// <param name="lastScale">Size of the last spike, relative to the first.</param>
    public static Shape CreateRidge(int count, Vector3 from, Vector3 to, Vector3 size, float lastScale = 1) =>
        Sdf.SmoothUnion(.03f, [.. Enumerable.Range(0, count).Select(i =>
        {
            float progress = i / MathF.Max(count - 1f, 1);
            var radii = size * float.Lerp(1, lastScale, progress);
            return Sdf.Ellipsoid(radii.X, radii.Y, radii.Z).At(Vector3.Lerp(from, to, progress));
        })]);

    /// <summary>Creates a symmetric pair of horns, tusks or antennae.</summary>
    /// <param name="points">Centre line of the right horn, from the head to the tip.</param>
    public static ExtraPart CreateHorns(Paint paint, float baseRadius, float tipRadius, params Vector3[] points) => new(Joint.Head, mesh =>
    {
        mesh.Paint = paint;
        foreach (float side in stackalloc[] { -1f, 1f })
            mesh.AddTube(segments: 8, t => float.Lerp(baseRadius, tipRadius, t),
                [.. points.Select(position => position with { X = position.X * side })]);
    });

    /// <summary>
    /// Creates a method that draws the right wing of a bat or dragon: skin between four fingers, with a scalloped edge. The wing extends
    /// along the x axis.
    /// </summary>
    public static Action<MeshBuilder> CreateMembrane(float size, Colour skin, Colour bones) => mesh =>
    {
        using var _ = mesh.PushTransform(default, scale: size);
        Vector2 wrist = new(.34f, .5f);
        Vector2[] tips = [new(1.12f, .44f), new(1.0f, .02f), new(.7f, -.26f), new(.3f, -.34f)];
        List<Vector2> outline = [new(0, -.12f), new(0, .1f), wrist, tips[0]];
        for (int i = 1; i < tips.Length; i++) AddScallop(tips[i - 1], tips[i]);
        mesh.Paint = skin.WithGloss(.35f);
        mesh.AddExtruded(mesh.RoundedOutline(.05f, [.. outline]), thickness: .09f, edgeRadius: .035f);
        mesh.Paint = bones.WithGloss(.35f);
        mesh.AddTube(radius: .07f, segments: 6, new(0, -.04f, 0), new(.14f, .3f, 0), new(wrist, 0));
        foreach (var tip in tips[..3]) mesh.AddTaperedTube(startRadius: .06f, endRadius: .025f, segments: 6,
            new(wrist, 0), new(tip * .97f, 0));

        // The edge of the wing curves inward between two fingertips.
        void AddScallop(Vector2 firstTip, Vector2 secondTip)
        {
            Vector2 centre = (firstTip + secondTip) / 2;
            Vector2 deepestPoint = centre + (wrist * .7f - centre) * .24f;
            outline.Add(GetEdgePoint(firstTip));
            outline.Add(GetEdgePoint(secondTip));
            outline.Add(secondTip);

            // Two steps towards the deepest point, which round the scallop more than a single one would.
            Vector2 GetEdgePoint(Vector2 tip) => Vector2.Lerp(Vector2.Lerp(tip, deepestPoint, .6f), deepestPoint, .4f);
        }
    };

    /// <summary>
    /// Creates a paint mask of irregular round spots, mirrored in x. Uses cellular noise with one jittered spot in each cell of a grid.
    /// </summary>
    public static Shape CreateSpeckles(float spacing, float radius) => position =>
    {
        var cellPosition = new Vector3(MathF.Abs(position.X), position.Y, position.Z) / spacing;
        return GetNearestSpeckleDistance(cellPosition) * spacing - radius;
    };

    static float GetNearestSpeckleDistance(Vector3 cellPosition)
    {
        const float MaxDistance = 3;
        float nearestSquared = MaxDistance * MaxDistance;
        int cellX = (int)MathF.Floor(cellPosition.X);
        int cellY = (int)MathF.Floor(cellPosition.Y);
        int cellZ = (int)MathF.Floor(cellPosition.Z);
        for (int x = cellX - 1; x <= cellX + 1; x++)
            for (int y = cellY - 1; y <= cellY + 1; y++)
                for (int z = cellZ - 1; z <= cellZ + 1; z++)
                    nearestSquared = MathF.Min(nearestSquared, Vector3.DistanceSquared(cellPosition, GetSpeckleInCell(x, y, z)));
        return MathF.Sqrt(nearestSquared);
    }

    // Returns the centre of the only speckle in a cell of the grid, which lies anywhere in the middle half of the cell.
    static Vector3 GetSpeckleInCell(int x, int y, int z)
    {
        uint hash = HashCell(x, y, z);
        var jitter = new Vector3(hash >> 24, hash >> 16 & 255, hash >> 8 & 255) / 255;
        return new Vector3(x, y, z) + jitter * .5f + new Vector3(.25f);
    }

    static uint HashCell(int x, int y, int z) => (uint)(x * 73856093 ^ y * 19349663 ^ z * 83492791) * 2654435761;

    /// <summary>
    /// Creates a method that draws quills on an ellipsoid, slanted backwards. The lowest level of detail has a third as many quills, which
    /// are thicker.
    /// </summary>
    public static Action<MeshBuilder> CreateQuills(Vector3 size, int count, float length, Paint paint, float thickness = .085f) => mesh =>
    {
        const int Sides = 5;
        mesh.Paint = paint;
        int drawnCount = mesh.Level == DetailLevel.Far ? count / 3 : count;
        float drawnThickness = drawnCount < count ? thickness * 1.5f : thickness;
        foreach (var spherePoint in Sdf.PointsOnSphere(drawnCount))
        {
            if (spherePoint.Y < -.35f || spherePoint.Z > .62f) continue;
            Vector3 direction = Vector3.Normalize(spherePoint / size + new Vector3(0, .1f, -.9f));
            Vector3 foot = spherePoint * size - direction * drawnThickness;
            Vector3 side = Vector3.Normalize(Vector3.Cross(direction, Vector3.UnitY));
            Vector3 up = Vector3.Cross(direction, side);
            uint tip = mesh.AddVertex(foot + direction * (length + drawnThickness), direction);
            var spokes = Angle.Directions(Sides).Select(spoke => side * spoke.X + up * spoke.Y);
            uint[] ring = [.. spokes.Select(spoke => mesh.AddVertex(foot + spoke * drawnThickness, spoke))];
            for (int i = 0; i < Sides; i++) mesh.AddTriangle(ring[i], ring[(i + 1) % Sides], tip);
        }
    };

    /// <summary>Creates the paint region of the plates on a tortoise's shell: one plate on top and six around it.</summary>
    public static Shape CreateShellPlates(float size) => position =>
    {
        float azimuth = MathF.Atan2(position.Z, position.X);
        float elevation = MathF.Atan2(position.Y, new Vector2(position.X, position.Z).Length());
        if (position.Y < .12f) return .1f;
        if (elevation > 1.02f) return new Vector2(position.X, position.Z).Length() - size * .62f;
        float plateAzimuth = MathF.IEEERemainder(azimuth, MathF.Tau / 6);
        return new Vector2(plateAzimuth * 1.1f, (elevation - .56f) * 1.05f).Length() * .7f - size * .62f;
    };
}
