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

    public string Name => "Table top";

    /// <summary>Pattern of the table top around the cloth.</summary>
    public Pattern Table { get; init; } = Pattern.Boards(new(0xD8A068)) with { Size = 2 };

    /// <summary>Width and depth of the cloth, or null for a cloth that covers the whole table.</summary>
    public Vector2? ClothSize { get; init; }

    public void Build(SceneObject sceneObject)
    {
        Vector2 tableHalf = new(32, 20);
        Vector2 half = ClothSize / 2 ?? tableHalf;
        PatternTiling.ForPattern(Cloth).AddTiles(sceneObject, -half, half);
        CollisionShape.Box(new(2 * tableHalf.X, 2, 2 * tableHalf.Y), new(0, -1, 0)).AddTo(sceneObject);
        sceneObject.Add<PlayingField>();
        sceneObject.Add<ParticleFloor>().pattern = Cloth;
        if (ClothSize is null) return;
        var table = PatternTiling.ForPattern(Table);
        table.AddTiles(sceneObject, -tableHalf, new(tableHalf.X, -half.Y));
        table.AddTiles(sceneObject, new(-tableHalf.X, half.Y), tableHalf);
        table.AddTiles(sceneObject, new(-tableHalf.X, -half.Y), new(-half.X, half.Y));
        table.AddTiles(sceneObject, new(half.X, -half.Y), new(tableHalf.X, half.Y));
        sceneObject.AddModel("Hem", BackdropParts.CreateModel(mesh =>
        {
            mesh.Paint = Cloth.SecondColour.WithGloss(.1f);
            Outline Rim(float margin) =>
                Symbols.CreateRectangle(mesh, 2 * (half.X + margin), 2 * (half.Y + margin), cornerRadius: .25f, -half.Y - margin);
            using (mesh.PushTransform(Vector3.Zero, pitch: 90)) mesh.AddExtruded(Rim(.25f), thickness: .16f, edgeRadius: .07f, Rim(-.1f));
        }));
    }
}
