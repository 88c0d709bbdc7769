namespace Mobbi.TrainSetGo;

/// <summary>
/// Generates the layout of a plot of land: the track, a landmark with objects in front of it, trees on the hills, and flowers near the
/// camera. The plot's index seeds the random numbers, so that the layout is always the same.
/// </summary>
/// <param name="index">Index of the plot.</param>
sealed class PlotLayout(int index)
{
    const int PlotsPerSection = (int)Railway.SectionLength / LandPlot.Width;

    // Distances of the landmark and its foreground objects behind the rails, in units.
    const float LandmarkDistance = 12;
    const float RightForegroundDistance = 8;
    const float LeftForegroundDistance = 7;

    // Distances of the flowers in front of the rails, in units.
    const float MiddleFlowerDistance = 7.6f;
    const float OuterFlowerDistance = 8.2f;

    // Distance by which a landmark is moved away from a station or another place in the middle of the section, in units.
    const float OutwardShift = 3;

    // Distance by which a landmark is moved towards the middle of the section on open land, in units.
    const float InwardShift = 6;

    static readonly Toy track = new()
    {
        Name = "Track",
        Role = RenderRole.Backdrop,
        Model = Model.Create(static mesh => mesh.AddStraightTrack(LandPlot.Width + .1f)),
    };

    readonly List<PlacedToy> placedToys = [];
    readonly Random random = new(index);

    float CentreX => LandPlot.GetCentreX(index);

    public IReadOnlyList<PlacedToy> Create()
    {
        int section = index / PlotsPerSection;
        // Side of the section on which the plot is: -1 (left), 0 (middle) or 1 (right).
        int side = index % PlotsPerSection - 1;
        // The middle of a section can be occupied by a station or by another place beside the line.
        bool isMiddleTaken = Railway.Stations.Contains(section) || WaysidePlaces.HasPlaceInSection(section);
        AddGround();
        if (side != 0)
        {
            float shift = isMiddleTaken ? OutwardShift : -InwardShift;
            AddLandmark(RegionMap.CreateLandmarks(section, side), x: side * shift, side);
        }
        var region = RegionMap.GetRegion(section);
        AddTrees(ridge: 0, size: .6f, region.HillObjects());
        AddTrees(ridge: 1, size: .5f, region.HillObjects());
        if (!isMiddleTaken) AddFlowers(region.GroundCover(), side: 0);
        else if (side != 0) AddFlowers(region.GroundCover(), side);
        return placedToys;
    }

    void AddGround()
    {
        // The ground fills so much of the screen that it needs full detail at all distances.
        var builder = new MeshBuilder(DetailLevel.Near);
        GroundMesh.Draw(builder, CentreX, LandPlot.Width);
        var mesh = builder.Build();
        var toy = new Toy { Name = "Ground", Role = RenderRole.Backdrop, Model = Model.Create(_ => mesh) };
        placedToys.Add(new(toy, default));
        placedToys.Add(new(track, new(0, 0, Railway.GetRailsZ(CentreX)), Railway.GetYaw(CentreX)));
    }

    // Adds the plot's landmark, which is the first of the objects, with the others in front of it.
    void AddLandmark(Toy[] toys, float x, int side)
    {
        var landmark = toys[0];
        AddToy(landmark, x, LandmarkDistance, GetLargestSize(landmark), side);
        AddForeground(toys[1..], x, side);
    }

    void AddToy(Toy toy, float x, float distanceBehindRails, float size, int side)
    {
        var position = new Vector3(x, 0, Railway.GetRailsZ(CentreX + x) + distanceBehindRails);
        float yaw = toy.HasProceduralAnimation ? 180 + 30 * side : 8 * side;
        placedToys.Add(new(toy, position, yaw, size));
    }

    // Returns the scale at which a landmark is as large as the screen allows.
    static float GetLargestSize(Toy landmark)
    {
        const float MaxHeight = 8;
        const float MaxWidth = 12;
        var bounds = landmark.Bounds.Max - landmark.Bounds.Min;
        return MathF.Min(MaxHeight / bounds.Y, MaxWidth / bounds.X);
    }

    // Adds characters and objects in front of the landmark, alternately on its right and left, each farther out than the one before. The
    // ground directly behind the track stays free, so that the riders stand out.
    void AddForeground(Toy[] toys, float landmarkX, int side)
    {
        const float FirstOffset = 3.6f;
        const float Spacing = 1.6f;
        const float Size = 1.2f;
        for (int i = 0; i < toys.Length; i++)
        {
            bool isOnRight = i % 2 == 0;
            float offset = FirstOffset + Spacing * i;
            float x = isOnRight ? landmarkX + offset : landmarkX - offset;
            AddToy(toys[i], x, isOnRight ? RightForegroundDistance : LeftForegroundDistance, Size, side);
        }
    }

    // Adds trees just behind a ridge of hills, which hides their feet even on a slope.
    void AddTrees(int ridge, float size, Toy[] kinds)
    {
        const int TreeCount = 2;
        if (kinds.Length == 0) return;
        for (int i = 0; i < TreeCount; i++)
        {
            var toy = kinds[(index * TreeCount + i) % kinds.Length];
            float x = GetRandomSpreadX(i, TreeCount);
            float scale = size * GetRandomRange(.9f, 1.2f);
            var position = FindPlaceOnRidge(ridge, toy, x, scale);
            placedToys.Add(new(toy, position, GetRandomRange(-12, 12), scale));
        }
    }

    float GetRandomSpreadX(int i, int count) => (i + GetRandomRange(.2f, .8f)) / count * LandPlot.Width - LandPlot.Width / 2;

    float GetRandomRange(float min, float max) => float.Lerp(min, max, random.NextSingle());

    // Returns the position of a tree just behind a ridge, sunk into the ground so far that neither side of its foot is in the air.
    Vector3 FindPlaceOnRidge(int ridge, Toy toy, float x, float scale)
    {
        const float MaxHalfWidth = 3;
        const float FootFraction = .6f;
        float worldX = CentreX + x;
        float halfFootWidth = MathF.Min(toy.Bounds.Max.X, MaxHalfWidth) * scale * FootFraction;
        var groundOnLeft = GroundMesh.GetRidgePoint(ridge, worldX - halfFootWidth);
        var groundOnRight = GroundMesh.GetRidgePoint(ridge, worldX + halfFootWidth);
        float sinkDepth = .15f + .2f * halfFootWidth;
        float distanceBehindRidge = .3f + halfFootWidth;
        return new(x, MathF.Min(groundOnLeft.Y, groundOnRight.Y) - sinkDepth, groundOnLeft.Z + distanceBehindRidge);
    }

    // Adds a few flowers to the plot near the camera, too low to hide the wheels of the train. If the side is not 0, the flowers stay in
    // the outer half of the plot.
    void AddFlowers(Toy[] kinds, int side)
    {
        const int ClumpCount = 3;
        const float MaxInwardOffset = 4;
        for (int i = 0; i < ClumpCount; i++)
        {
            float x = GetRandomSpreadX(i, ClumpCount);
            bool isNearSectionMiddle = x * side < -MaxInwardOffset;
            if (!isNearSectionMiddle) AddFlowerClump(kinds, x, side);
        }
    }

    // Adds a flower of each kind side by side. The one in the middle is the largest, and stands slightly behind the others.
    void AddFlowerClump(Toy[] kinds, float x, int side)
    {
        const float Spacing = .9f;
        for (int i = 0; i < kinds.Length; i++)
        {
            bool isInMiddle = i == 1;
            float flowerX = x + (i - 1) * Spacing;
            if (isInMiddle) AddToy(kinds[i], flowerX, -MiddleFlowerDistance, size: 1, side);
            else AddToy(kinds[i], flowerX, -OuterFlowerDistance, size: .8f, side);
        }
    }
}
