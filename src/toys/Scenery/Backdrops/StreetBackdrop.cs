namespace Toybox.Toys.Scenery;

/// <summary>
/// Prefab of a road or square with a pavement and a row of house fronts, whose windows light up in the dark. It repeats like a
/// <see cref="Skyline"/>, so that it can scroll endlessly.
/// </summary>
public sealed record StreetBackdrop : IPrefab
{
    const int HouseCount = (int)(Skyline.RepeatLength / TownHouse.Width);

    public string Name => "Street";

    public float Width { get; init; } = 96;

    /// <summary>Z coordinate of the house fronts along the street.</summary>
    public float HousesZ { get; init; } = 14;

    /// <summary>Z coordinate of the kerb, where the pavement begins. The pavement is level with the road.</summary>
    public float KerbZ { get; init; } = 7;

    /// <summary>Paving pattern of a town square that replaces the road. Null for a road with white lane markings.</summary>
    public Pattern? SquarePaving { get; init; }

    public Colour RoadColour { get; init; } = new(0x8088A8);

    public Pattern Pavement { get; init; } = Pattern.Slabs(new(0xE0D2C4));

    /// <summary>Colours of the house fronts, used in a repeating sequence.</summary>
    public IReadOnlyList<Colour> HouseColours { get; init; } = [new(0xF8C4C8), new(0xFBE4A4), new(0xB4E2D0), new(0xCCC0EC), new(0xFAC8A0)];

    public Colour RoofColour { get; init; } = new(0xC87C78);

    /// <summary>Number of storeys per house. Every third house has one more.</summary>
    public int StoreyCount { get; init; } = 2;

    public void Build(SceneObject sceneObject)
    {
        var road = SquarePaving ?? Pattern.Plain(RoadColour);
        sceneObject.AddScaledPrefab(new FloorPanel(road) { Width = Width, BackZ = KerbZ });
        sceneObject.AddScaledPrefab(new FloorPanel(Pavement) { Width = Width, FrontZ = KerbZ, BackZ = HousesZ + TownHouse.WallThickness });
        AddRepeating(sceneObject, "Kerb", KerbZ, DrawKerb);
        for (int i = 0; i < HouseCount; i++)
        {
            var houses = sceneObject.AddChild("Houses", new(GetCentreX(i, TownHouse.Width), 0, 0));
            AddRepeating(houses, "House", HousesZ, CreateHouse(i).Draw);
        }
    }

    // Adds a model and repeats it along the whole street.
    void AddRepeating(SceneObject parent, string name, float z, Action<MeshBuilder> draw) =>
        parent.AddModelRow(name, BackdropParts.CreateModel(draw), Skyline.RepeatLength, Width, z);

    // Returns the x coordinate of the centre of a part. The repeated section of the street is divided into parts of equal length.
    static float GetCentreX(int index, float partLength) => (index + .5f) * partLength - Skyline.RepeatLength / 2;

    TownHouse CreateHouse(int index) => new()
    {
        Number = index,
        StoreyCount = index % 3 == 1 ? StoreyCount + 1 : StoreyCount,
        DoorColumn = index % TownHouse.ColumnCount,
        Roof = index % 2 == 0 ? RoofShape.Gable : RoofShape.Mansard,
        WallColour = HouseColours[index % HouseColours.Count],
        RoofColour = RoofColour,
    };

    void DrawKerb(MeshBuilder mesh)
    {
        const float StoneLength = 4;
        for (int i = 0; i < Skyline.RepeatLength / StoneLength; i++)
        {
            using var _ = mesh.PushTransform(GetCentreX(i, StoneLength), 0, 0);
            DrawKerbstone(mesh, StoneLength);
            if (SquarePaving is null) DrawLaneMark(mesh, length: StoneLength / 2);
        }
    }

    void DrawKerbstone(MeshBuilder mesh, float length)
    {
        const float Joint = .04f;
        const float Height = .1f;
        using var _ = mesh.PushTransform(0, Height, 0);
        mesh.Paint = Pavement.FirstColour.Mix(Palette.Milk, .5f).WithGloss(.2f);
        mesh.AddBoxTop(width: length - Joint, depth: .6f, edgeRadius: .12f);
    }

    void DrawLaneMark(MeshBuilder mesh, float length)
    {
        const float DistanceFromKerb = 6.5f;
        mesh.Paint = Palette.Milk.Mix(RoadColour, .15f).WithGloss(.1f);
        mesh.AddFlatRectangle(-length / 2, -DistanceFromKerb, length, depth: .36f, PatternShapes.MotifHeight);
    }
}
