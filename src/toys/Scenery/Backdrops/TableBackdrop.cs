using Mobbi;

namespace Toybox.Toys.Scenery;

/// <summary>
/// A table top with a cloth on it, which fills the picture of a camera that stands at <see cref="CameraPosition"/> and looks at its middle.
/// </summary>
public sealed record TableBackdrop(Pattern Cloth) : IPrefab
{
    /// <summary>Leans a little, so that toys show a side. From here the picture is 25 by 14 units; times the toy size.</summary>
    public static readonly Vector3 CameraPosition = new(0, 24, -5);

    public string Name => "Table top";

    /// <summary>What shows around the cloth.</summary>
    public Pattern Table { get; init; } = Pattern.Boards(new(0xD8A068)) with { Size = 2 };

    /// <summary>Width and depth of the cloth; without, it covers all.</summary>
    public Vector2? ClothSize { get; init; }

    public void Build(SceneObject sceneObject)
    {
        Vector2 all = new(32, 20);
        Vector2 half = ClothSize / 2 ?? all;
        PatternTiling.Of(Cloth).Tile(sceneObject, -half, half);
        CollisionShape.Box(new(2 * all.X, 2, 2 * all.Y), new(0, -1, 0)).AddTo(sceneObject);
        sceneObject.Add<PlayingField>();
        sceneObject.Add<ParticleFloor>().pattern = Cloth;
        if (ClothSize is null) return;
        var table = PatternTiling.Of(Table);
        table.Tile(sceneObject, -all, new(all.X, -half.Y));
        table.Tile(sceneObject, new(-all.X, half.Y), all);
        table.Tile(sceneObject, new(-all.X, -half.Y), new(-half.X, half.Y));
        table.Tile(sceneObject, new(half.X, -half.Y), new(all.X, half.Y));
        sceneObject.Show("Hem", BackdropParts.Draw(mesh =>
        {
            mesh.Paint = Cloth.SecondColour.Shine(.1f);
            Outline Rim(float wider) => Symbols.Box(mesh, 2 * (half.X + wider), 2 * (half.Y + wider), .25f, -half.Y - wider);
            using (mesh.At(Vector3.Zero, pitch: 90)) mesh.Extrude(Rim(.25f), .16f, .07f, Rim(-.1f));
        }));
    }
}
