namespace Toybox.Toys.Tools;

/// <summary>3D model of a workbench.</summary>
static class WorkbenchModel
{
    /// <summary>Draws a workbench with a vice, and a wall of tools behind it.</summary>
    public static void Draw(MeshBuilder mesh, Colour wood, Colour trim)
    {
        DrawTable();
        DrawToolWall();
        DrawVice();
        mesh.Paint = Palette.Straw.Mix(Palette.Milk, .2f).WithGloss(.3f);
        mesh.AddStandingBox(.7f, 1.68f, -.3f, size: new(1.3f, .14f, .34f), edgeRadius: .04f);

        void DrawTable()
        {
            mesh.Paint = wood.WithGloss(.4f);
            mesh.ForFourCorners(1.7f, .7f, (x, z) => mesh.AddStandingBox(x, 0, z, size: new(.3f, 1.5f, .3f), edgeRadius: .08f));
            mesh.AddStandingBox(0, .4f, 0, size: new(3.4f, .14f, 1.5f), edgeRadius: .05f);
            mesh.AddStandingBox(0, 1.42f, 0, size: new(3.9f, .26f, 1.9f), edgeRadius: .1f);
        }

        void DrawToolWall()
        {
            mesh.Paint = trim;
            mesh.AddStandingBox(0, 1.6f, .86f, size: new(3.8f, 1.5f, .14f), edgeRadius: .06f);
            using (mesh.PushTransform(new Vector3(-1.05f, 2.2f, .72f), scale: .8f)) SawModel.Draw(mesh, Palette.Honey);
            using (mesh.PushTransform(new Vector3(.35f, 1.95f, .72f), scale: .8f)) HammerModel.Draw(mesh, Palette.Poppy);
            using (mesh.PushTransform(new Vector3(1.05f, 1.95f, .72f), scale: .75f)) SpannerModel.Draw(mesh, Palette.Ocean);
        }

        void DrawVice()
        {
            const float X = -1.45f;
            const float ScrewY = 1.78f;
            mesh.Paint = Materials.Steel;
            mesh.AddStandingBox(X, 1.66f, -.75f, size: new(.5f, .3f, .3f), edgeRadius: .07f);
            mesh.AddStandingBox(X, 1.66f, -1.15f, size: new(.5f, .3f, .18f), edgeRadius: .06f);
            mesh.AddTube(radius: .05f, segments: 7, new(X, ScrewY, -.8f), new(X, ScrewY, -1.5f));
            mesh.AddCrossbar(radius: .035f, left: -1.65f, right: -1.25f, segments: 6, y: ScrewY, z: -1.48f);
        }
    }
}
