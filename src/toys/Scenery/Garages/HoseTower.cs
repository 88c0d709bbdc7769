namespace Toybox.Toys.Scenery;

/// <summary>3D model of a fire station's hose tower, where hoses hang to dry, with a bell below its roof.</summary>
static class HoseTower
{
    public static void Draw(MeshBuilder mesh)
    {
        const float Height = 8.6f, Depth = 2.4f;
        mesh.Paint = Palette.Poppy.WithGloss(.45f);
        mesh.AddStandingBox(new(2.2f, Height, Depth), edgeRadius: .14f);
        mesh.DrawAt(new(0, Height - .1f, 0), DrawBellRoof);
        float[] windowHeights = [1.6f, 4, 6.3f];
        foreach (float y in windowHeights)
            mesh.DrawAt(new(0, y, -Depth / 2), static mesh => mesh.AddHouseWindow(width: .95f, height: 1.2f));
    }

    /// <summary>Draws the top of a fire station's hose tower: a pointed roof on four posts, and a bell below it.</summary>
    static void DrawBellRoof(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddStandingBox(new(2.6f, .3f, 2.8f), edgeRadius: .12f);
        foreach (var post in stackalloc Vector3[] { new(-.9f, .2f, -1), new(-.9f, .2f, 1), new(.9f, .2f, -1), new(.9f, .2f, 1) })
            mesh.AddStandingBox(post.X, post.Y, post.Z, size: new(.24f, 1.3f, .24f), edgeRadius: .07f, steps: 1);
        mesh.DrawAt(new(0, .55f, 0), DrawBell);
        mesh.Paint = Palette.Night.Mix(Palette.Ocean, .3f);
        mesh.DrawAt(new(0, 1.45f, 0), static mesh => mesh.AddCrystal(radius: 1.95f, height: 1.25f, sides: 4, top: .06f, edgeRadius: .08f));
    }

    static void DrawBell(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Honey;
        mesh.AddRevolved(segments: 20, edgeRadius: .05f, new(.55f, 0), new(.4f, .35f), new(.3f, .75f), new(0, .85f));
    }
}
