namespace Toybox.Toys.Scenery;

/// <summary>
/// Prefab of a road or square with a pavement and a row of house fronts. Their windows light up in the dark. The street repeats like a <see
/// cref="Skyline"/>, so it can scroll endlessly.
/// </summary>
public sealed record StreetBackdrop : IPrefab
{
    const int HouseCount = 8;
    const float HouseWidth = Skyline.RepeatLength / HouseCount;
    const float StoreyHeight = 2.7f;

    public string Name => "Street";

    public float Width { get; init; } = 96;

    /// <summary>Z coordinate of the house fronts along the street.</summary>
    public float HousesZ { get; init; } = 14;

    /// <summary>Z coordinate at which the pavement begins. The pavement is level with the road.</summary>
    public float KerbZ { get; init; } = 7;

    /// <summary>Pattern of a paved square that replaces the road. Null for a road with white dashes.</summary>
    public Pattern? SquarePaving { get; init; }

    public Colour Road { get; init; } = new(0x8088A8);

    public Pattern Pavement { get; init; } = Pattern.Slabs(new(0xE0D2C4));

    /// <summary>Colours of the house fronts, which repeat in this order.</summary>
    public IReadOnlyList<Colour> HouseColours { get; init; } = [new(0xF8C4C8), new(0xFBE4A4), new(0xB4E2D0), new(0xCCC0EC), new(0xFAC8A0)];

    public Colour RoofColour { get; init; } = new(0xC87C78);

    /// <summary>Number of storeys of the houses. Every third house has one more.</summary>
    public int StoreyCount { get; init; } = 2;

    public void Build(SceneObject sceneObject)
    {
        sceneObject.AddScaledPrefab(new FloorPanel(SquarePaving ?? Pattern.Plain(Road)) { Width = Width, BackZ = KerbZ });
        sceneObject.AddScaledPrefab(new FloorPanel(Pavement) { Width = Width, FrontZ = KerbZ, BackZ = HousesZ + 1 });
        sceneObject.AddModelRow("Kerb", BackdropParts.CreateModel(DrawKerb), Skyline.RepeatLength, Width, KerbZ);
        for (int i = 0; i < HouseCount; i++)
        {
            float x = (i + .5f) * HouseWidth - Skyline.RepeatLength / 2;
            sceneObject.AddChild("Houses", new(x, 0, 0))
                .AddModelRow("House", BackdropParts.CreateModel(mesh => DrawHouse(mesh, i)), Skyline.RepeatLength, Width, HousesZ);
        }
    }

    void DrawKerb(MeshBuilder mesh)
    {
        const float KerbstoneLength = 4;
        for (float x = -Skyline.RepeatLength / 2; x < Skyline.RepeatLength / 2; x += KerbstoneLength)
        {
            mesh.Paint = Pavement.FirstColour.Mix(Palette.Milk, .5f).WithGloss(.2f);
            using (mesh.PushTransform(x + KerbstoneLength / 2, .1f, 0))
                mesh.AddBoxTop(width: KerbstoneLength - .04f, depth: .6f, edgeRadius: .12f);
            mesh.Paint = Palette.Milk.Mix(Road, .15f).WithGloss(.1f);
            if (SquarePaving is null) mesh.AddFlatRectangle(x + 1, -6.5f, width: 2, depth: .36f, PatternShapes.MotifHeight);
        }
    }

    void DrawHouse(MeshBuilder mesh, int houseIndex)
    {
        const float HalfWidth = HouseWidth / 2;
        bool hasMansardRoof = houseIndex % 2 == 1;
        int doorColumn = houseIndex % 3;
        bool isTall = doorColumn == 1;
        int storeys = StoreyCount + (isTall ? 1 : 0);
        float height = storeys * StoreyHeight + .5f + (hasMansardRoof ? .4f : 0);
        Vector2[] gable = GetGable();
        var wall = HouseColours[houseIndex % HouseColours.Count];
        using var _ = mesh.PushTransform(0, 0, hasMansardRoof ? .3f : 0);
        DrawWindowsAndDoor();
        DrawRoof();
        DrawFront();

        // Returns the corners of the house front's upper edge, from right to left.
        Vector2[] GetGable() => hasMansardRoof
            ? [new(HalfWidth, height), new(HalfWidth - 1, height + 1.3f), new(1 - HalfWidth, height + 1.3f), new(-HalfWidth, height)]
            : [new(HalfWidth, height), new(0, height + 2), new(-HalfWidth, height)];

        void DrawWindowsAndDoor()
        {
            const int ColumnCount = 3;
            const float ColumnSpacing = 1.75f;
            const float LitProbability = .55f;
            var doorPaint = wall.Mix(RoofColour, .4f).Mix(Palette.Plum, .3f).WithGloss(.4f);
            var glass = Palette.Sky.Mix(wall, .35f).Mix(Palette.Ocean, .15f).WithGloss(.8f);
            for (int storey = 0; storey < storeys; storey++)
                for (int column = 0; column < ColumnCount; column++)
                    using (mesh.PushTransform((column - 1) * ColumnSpacing, storey * StoreyHeight, 0))
                    {
                        bool isLit = PatternShapes.GetRandomFraction(houseIndex, storey, HouseCount, seed: column) < LitProbability;
                        if (storey == 0 && column == doorColumn) DrawOpening(mesh, bottom: 0, height: 2.4f, doorPaint);
                        else DrawOpening(mesh, bottom: 1, height: 1.4f, isLit ? glass.WithGlow(.9f) : glass);
                    }
        }

        void DrawRoof()
        {
            mesh.Paint = RoofColour.Mix(wall, .25f).WithGloss(.25f);
            if (hasMansardRoof)
            {
                using (mesh.PushTransform(0, 0, .2f)) mesh.AddExtruded(mesh.RoundedOutline(.15f, gable), thickness: 1.2f, edgeRadius: .15f);
            }
            else
            {
                for (int i = 0; i < 2; i++) mesh.AddTube(radius: .26f, segments: 12, new(gable[i], -.1f), new(gable[i + 1], -.1f));
            }
            DrawChimney();
        }

        void DrawChimney() => mesh.AddStandingBox(1.7f, height, 1.4f, new(.7f, 2.1f, .7f), edgeRadius: .1f);

        void DrawFront()
        {
            using var _ = mesh.PushTransform(0, 0, .5f);
            var front = mesh.RoundedOutline(.1f, [new(-HalfWidth, -.3f), new(HalfWidth, -.3f), .. gable]);
            mesh.Paint = wall.WithGloss(.15f);
            mesh.AddExtruded(front, thickness: 1, edgeRadius: .12f);
        }
    }

    /// <summary>Draws a door or window of a house front, with a round top and a white frame.</summary>
    static void DrawOpening(MeshBuilder mesh, float bottom, float height, Paint inside)
    {
        const float HalfWidth = .46f, HalfFrameWidth = .6f;
        using var _ = mesh.PushTransform(new Vector3(0, bottom, 0), pitch: -90);
        Vector2 archCentre = new(0, height - .45f);
        mesh.Paint = inside;
        mesh.AddMotif(archCentre, CreateArch(HalfWidth), y: .06f);
        mesh.Paint = Palette.Milk.WithGloss(.2f);
        mesh.AddMotif(archCentre, CreateArch(HalfFrameWidth), y: .03f);

        // Returns the outline of the opening, relative to the centre of its arch.
        IEnumerable<Vector2> CreateArch(float halfWidth)
        {
            float foot = -height + .95f - halfWidth;
            var arch = Angle.DirectionsBetween(0, 180, steps: 6).Select(direction => direction * halfWidth);
            return [new(-halfWidth, foot), new(halfWidth, foot), .. arch];
        }
    }
}
