using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>
/// Prefab of a table top with a cloth. It fills the view of a camera at <see cref="CameraPosition"/> that looks at the centre of the table.
/// </summary>
public sealed record TableBackdrop(Pattern Cloth) : IPrefab
{
    /// <summary>
    /// Camera position above the table. The camera looks down at a slight angle, so that toys show their sides, and its view is 25 by 14
    /// units. Multiply the position by the toy size of the scene.
    /// </summary>
    public static readonly Vector3 CameraPosition = new(0, 24, -5);

    // Corner of the table with the largest x and z. The table is centred on the origin.
    static readonly Vector2 tableCorner = new(32, 20);

    public string Name => "Table top";

    /// <summary>Pattern of the table top around the cloth.</summary>
    public Pattern Table { get; init; } = Pattern.Boards(new(0xD8A068)) with { Size = 2 };

    /// <summary>Width and depth of the cloth. Null to cover the whole table.</summary>
    public Vector2? ClothSize { get; init; }

    public void Build(SceneObject sceneObject)
    {
        Vector2 clothCorner = ClothSize / 2 ?? tableCorner;
        PatternTiling.ForPattern(Cloth).AddTiles(sceneObject, -clothCorner, clothCorner);
        CollisionShape.Box(new(2 * tableCorner.X, 2, 2 * tableCorner.Y), new(0, -1, 0)).AddTo(sceneObject);
        sceneObject.Add<PlayingField>();
        sceneObject.Add<ParticleFloor>().pattern = Cloth;
        if (ClothSize is null) return;
        AddTableAround(sceneObject, clothCorner);
        sceneObject.AddModel("Hem", BackdropParts.CreateModel(mesh => DrawHem(mesh, clothCorner)));
    }

    void AddTableAround(SceneObject sceneObject, Vector2 clothCorner)
    {
        var table = PatternTiling.ForPattern(Table);
        table.AddTiles(sceneObject, -tableCorner, new(tableCorner.X, -clothCorner.Y));
        table.AddTiles(sceneObject, new(-tableCorner.X, clothCorner.Y), tableCorner);
        table.AddTiles(sceneObject, new(-tableCorner.X, -clothCorner.Y), new(-clothCorner.X, clothCorner.Y));
        table.AddTiles(sceneObject, new(clothCorner.X, -clothCorner.Y), new(tableCorner.X, clothCorner.Y));
    }

    void DrawHem(MeshBuilder mesh, Vector2 clothCorner)
    {
        mesh.Paint = Cloth.SecondColour.WithGloss(.1f);
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: 90);
        mesh.AddExtruded(CreateOutline(margin: .25f), thickness: .16f, edgeRadius: .07f, CreateOutline(margin: -.1f));

        Outline CreateOutline(float margin)
        {
            Vector2 corner = clothCorner + new Vector2(margin);
            return Symbols.CreateRectangle(mesh, 2 * corner.X, 2 * corner.Y, cornerRadius: .25f, -corner.Y);
        }
    }
}
