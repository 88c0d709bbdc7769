namespace Mobbi.RacingCars;

/// <summary>3D model of a board with three tools on the garage wall.</summary>
static class ToolWall
{
    public static readonly Toy Board = new()
    {
        Name = "Tool wall",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Sky.Mix(Palette.Milk, .3f)).AddBox(0, 0, 0, new(3.4f, 2.5f, .16f), edgeRadius: .08f);
            AddTool(mesh, Toy.Spanner(Palette.Poppy), x: -1);
            AddTool(mesh, Toy.Hammer(Palette.Honey), x: 0);
            AddTool(mesh, Toy.Screwdriver(Palette.Ocean), x: 1);
        }),
    };

    static void AddTool(MeshBuilder mesh, Toy tool, float x)
    {
        using (mesh.PushTransform(new Vector3(x, -.85f, -.16f), scale: .82f)) mesh.AddModel(tool.Model!);
    }
}
