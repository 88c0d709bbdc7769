namespace Toybox.Toys.Scenery;

/// <summary>Model of a barn with a gambrel roof, open doors and a light inside.</summary>
public static class Barns
{
    internal const float HalfWidth = PegsWide * Grid.PegSpacing / 2;
    internal const float FrontZ = -PegsDeep * Grid.PegSpacing / 2;
    internal const float BackZ = -FrontZ;
    internal const float TotalDepth = 2 * BackZ;
    internal const float EavesHeight = BricksHigh * Grid.BrickHeight;

    const int PegsWide = 11;
    const int PegsDeep = 8;
    const int BricksHigh = 4;

    public static void AddBarn(this MeshBuilder mesh, Colour walls, Colour trim, Colour roof)
    {
        DrawShell(mesh, walls);
        BarnRoof.Draw(mesh, roof, trim);
        BarnGable.Draw(mesh, walls, trim);
        BarnDoors.Draw(mesh, walls.Mix(Palette.Night, .12f), trim);
        DrawInside(mesh);
        using (mesh.PushTransform(new Vector3(0, 7.7f, FrontZ + .4f), yaw: 15)) Weathercock.Draw(mesh);
    }

    static void DrawShell(MeshBuilder mesh, Colour walls)
    {
        const float HalfPeg = Grid.PegSpacing / 2;
        using (mesh.PushTransform(0, 0, FrontZ + HalfPeg))
            mesh.AddWall(PegsWide, BricksHigh, walls, interlock: false, new WallOpening(3, 0, Width: 5, Height: 3));
        mesh.Paint = walls;
        // Draw the back of the barn as a plain block, because it is never visible.
        mesh.AddStandingBox(0, 0, BackZ - HalfPeg, size: new(2 * HalfWidth - .02f, EavesHeight, 2 * HalfPeg), Grid.EdgeRadius);
        foreach (float side in Drawing.BothSides)
            using (mesh.PushTransform(side * (HalfWidth - HalfPeg), 0, 0, yaw: side * -90))
                mesh.AddWall(PegsDeep - 2, BricksHigh, walls, interlock: false);
    }

    // Draws the interior of the barn. Its colours are bright and luminous, because little light reaches it.
    static void DrawInside(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Straw.Mix(Palette.Honey, .5f).WithGloss(0);
        mesh.AddStandingBox(0, 0, .2f, size: new(2 * HalfWidth - 1.2f, .08f, TotalDepth - 1.5f), edgeRadius: .02f, steps: 1);
        mesh.Paint = Palette.Straw.Mix(Palette.Carrot, .35f).WithGlow(.3f).WithGloss(0);
        mesh.AddStandingBox(0, 0, 2, size: new(2 * HalfWidth - 1.2f, EavesHeight, .1f), edgeRadius: .02f, steps: 1);
    }
}
