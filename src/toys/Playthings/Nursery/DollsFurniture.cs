namespace Toybox.Toys.Playthings;

/// <summary>3D models of the furniture in a doll's house.</summary>
static class DollsFurniture
{
    const float LowerFloorY = .12f;
    const float UpperFloorY = 1.27f;
    const float TableX = -.7f;

    /// <summary>
    /// Draws the furniture of a doll's house: a bed and a bath on the upper floor, and a table with two chairs and a sofa on the lower
    /// floor.
    /// </summary>
    public static void Draw(MeshBuilder mesh)
    {
        DrawBed(mesh);
        DrawBath(mesh);
        DrawTable(mesh);
        DrawChairs(mesh);
        DrawSofa(mesh);
    }

    static void DrawBed(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Sky).AddStandingBox(-.82f, UpperFloorY, 0, size: new(.85f, .24f, .5f), edgeRadius: .07f);
        mesh.SetPaint(Palette.Milk).AddStandingBox(-1.1f, UpperFloorY + .15f, 0, size: new(.25f, .16f, .42f), edgeRadius: .06f);
    }

    static void DrawBath(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Milk).AddStandingBox(.5f, UpperFloorY, 0, size: new(.8f, .3f, .45f), edgeRadius: .12f);
        mesh.SetPaint(Palette.Sky).AddStandingBox(.5f, UpperFloorY + .23f, 0, size: new(.62f, .08f, .3f), edgeRadius: .03f, steps: 1);
    }

    static void DrawTable(MeshBuilder mesh)
    {
        Vector2[] profile = [new(0, 0), new(.07f, 0), new(.07f, .35f), new(.36f, .37f), new(.36f, .44f), new(0, .44f)];
        mesh.SetPaint(Palette.Honey).AddRevolved(new(TableX, LowerFloorY, 0), segments: 18, edgeRadius: .03f, profile);
    }

    static void DrawChairs(MeshBuilder mesh) => mesh.SetPaint(Palette.Poppy)
        .ForBothSides(.462f, x => mesh.AddStandingBox(TableX + x, LowerFloorY, -.1f, size: new(.2f, .26f, .2f), edgeRadius: .05f));

    static void DrawSofa(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Leaf).AddStandingBox(.85f, LowerFloorY, .1f, size: new(.75f, .3f, .4f), edgeRadius: .1f);
        mesh.AddStandingBox(.85f, LowerFloorY, .3f, size: new(.75f, .55f, .16f), edgeRadius: .07f);
    }
}
