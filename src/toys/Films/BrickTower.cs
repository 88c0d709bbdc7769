namespace Toybox.Toys.Films;

/// <summary>Brick tower in the welcome video. The tutorial hand adds a brick and a roof to it.</summary>
sealed class BrickTower
{
    static readonly Colour stone = Palette.Milk.Mix(Palette.Plum, .36f);

    readonly SceneObject tower;

    public BrickTower(Scene scene)
    {
        Vector3 position = new(-3.4f, 0, 1);
        Vector3 storey = new(0, Grid.BrickHeight, 0);
        tower = AddShape(scene, "Tower", stone, mesh => mesh.AddBrick(width: 4, depth: 4), position);
        AddShape(scene, "Storey", Palette.Poppy, mesh => mesh.AddRoundBrick(width: 2), storey, tower.Transform);
        var brick = AddShape(scene, "Brick", Palette.Honey, mesh => mesh.AddRoundBrick(width: 2));
        var roof = AddShape(scene, "Roof", Palette.Ocean, mesh => mesh.AddCone());
        Brick = new(brick, WelcomeTimes.BrickStart, position + 2 * storey);
        Roof = new(roof, WelcomeTimes.RoofStart, position + 3 * storey);
    }

    public CarriedObject Brick { get; }

    public CarriedObject Roof { get; }

    public void ShowAt(float time)
    {
        Brick.ShowAt(time);
        Roof.ShowAt(time);
        CarriedObject.Squash(tower, MathF.Max(Brick.GetImpact(time), Roof.GetImpact(time)) * .5f);
    }

    static SceneObject AddShape(Scene scene, string name, Colour colour, Action<MeshBuilder> draw, Vector3 position = default,
        Transform? parent = null)
    {
        Toy shape = new() { Name = name, Model = Model.Create(draw), Colour = colour, CollisionShapes = [] };
        return scene.Add(shape, position, parent: parent);
    }
}
