using static Mobbi.AtTheVet.YardColours;

namespace Mobbi.AtTheVet;

/// <summary>
/// 3D model of the clock tower in the vet's yard, and its perches for pets. Positions are relative to the foot of the tower.
/// </summary>
static class ClockTower
{
    const float BalconyHeight = 4.05f;
    const float WallTop = 7.2f;

    /// <summary>Positions of the pet perches on the tower's balcony.</summary>
    public static readonly Vector3[] BalconyPerches = [new(-.75f, BalconyHeight + .3f, -1.2f), new(.75f, BalconyHeight + .3f, -1.2f)];

    /// <summary>Position of the bird perch on the tip of the tower.</summary>
    public static readonly Vector3 TipPerch = new(0, 9.55f, 0);

    public static Toy Toy { get; } = SvgPictures.CreateToy("Clock tower", static mesh =>
    {
        DrawSteps(mesh);
        DrawWalls(mesh);
        mesh.DrawAt(new(0, BalconyHeight, 0), DrawBalcony);
        mesh.SetPaint(Cream).AddStandingBox(0, WallTop, 0, new(3, .35f, 2.7f), edgeRadius: .1f);
        using (mesh.PushTransform(new Vector3(0, 6.05f, -1.1f), scale: 1.12f)) mesh.AddClock(LightBlue);
        mesh.DrawAt(new(0, WallTop + .3f, 0), DrawRoof);
    });

    static void DrawSteps(MeshBuilder mesh)
    {
        mesh.SetPaint(Cream).AddStandingBox(0, 0, -.2f, new(5, .55f, 3.4f), edgeRadius: .12f);
        mesh.AddStandingBox(0, .55f, -.2f, new(4.6f, .6f, 2.6f), edgeRadius: .12f);
    }

    // Adds the brick walls to the mesh. Every second brick of a row is lighter.
    static void DrawWalls(MeshBuilder mesh)
    {
        const float BrickSpacing = .72f;
        const float RowHeight = .36f;
        // The balcony covers the rows between these.
        int[] visibleRows = [0, 1, 2, 3, 6, 7, 8];
        mesh.SetPaint(Brick).AddStandingBox(0, 1.1f, 0, new(2.5f, 6.2f, 2.2f), edgeRadius: .14f);
        mesh.SetPaint(Brick.Mix(Palette.Milk, .2f));
        foreach (int row in visibleRows)
            for (int column = -1; column <= 1; column++)
            {
                bool isLight = (row + column) % 2 == 0;
                if (isLight) mesh.AddBox(column * BrickSpacing, 1.7f + row * RowHeight, -1.09f, new(.56f, .2f, .06f), edgeRadius: .03f);
            }
    }

    static void DrawBalcony(MeshBuilder mesh)
    {
        const float FloorHeight = .3f;
        const float RailingZ = -1.75f;
        mesh.SetPaint(Cream).AddStandingBox(0, 0, -.55f, new(3.5f, FloorHeight, 2.6f), edgeRadius: .08f);
        mesh.SetPaint(LightBlue);
        for (int bar = -3; bar <= 3; bar++) mesh.AddStandingBox(bar * .54f, FloorHeight, RailingZ, new(.14f, .5f, .1f), edgeRadius: .04f);
        mesh.SetPaint(Cream).AddBox(0, .85f, RailingZ, new(3.5f, .14f, .16f), edgeRadius: .05f);
    }

    static void DrawRoof(MeshBuilder mesh)
    {
        mesh.SetPaint(LightBlue).AddRevolved(segments: 4, edgeRadius: .1f, new(0, 0), new(2, 0), new(0, 2));
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 1.95f, 0), radius: .2f, detail: 6);
    }
}
