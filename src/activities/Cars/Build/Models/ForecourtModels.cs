using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>3D models for the workshop's forecourt: the pad where the cars are built, and a stack of spare tyres.</summary>
static class ForecourtModels
{
    /// <summary>3D model of the pad where the cars are built, chequered with a red border.</summary>
    public static readonly Toy Pad = CreateProp("Pad", static mesh =>
    {
        const int Columns = 6;
        const int Rows = 4;
        const float TileSize = .95f;
        const float Border = .5f;
        mesh.Paint = WorkshopModel.Red;
        mesh.AddStandingBox(0, 0, 0, new(Columns * TileSize + Border, .05f, Rows * TileSize + Border), edgeRadius: .02f, steps: 1);
        for (int column = 0; column < Columns; column++)
            for (int row = 0; row < Rows; row++)
            {
                bool isDark = (column + row) % 2 == 0;
                float x = (column - (Columns - 1) / 2f) * TileSize;
                float z = (row - (Rows - 1) / 2f) * TileSize;
                mesh.Paint = isDark ? new Colour(0x4A5580) : Palette.Milk;
                using (mesh.PushTransform(x, .06f, z)) mesh.AddBoxTop(TileSize, TileSize, edgeRadius: .01f);
            }
    }, collisionShapes: []);

    /// <summary>3D model of a stack of spare tyres.</summary>
    public static readonly Toy TyreStack = new()
    {
        Name = "Tyres",
        Model = Model.Create(static mesh =>
        {
            for (int i = 0; i < 3; i++)
            {
                float x = i % 2 == 0 ? -.08f : .08f;
                using (mesh.PushTransform(new Vector3(x, .3f + .56f * i, 0), roll: 90))
                    mesh.AddWheel(.85f - .05f * i, thickness: .56f, i == 1 ? Palette.Honey : Palette.Milk);
            }
        }),
        CollisionShapes = [CollisionShape.Box(new(1.8f, 1.8f, 1.8f), new(0, .9f, 0))],
    };
}
