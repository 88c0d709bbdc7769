namespace Toybox.Toys.Tools;

/// <summary>3D model of a friendly syringe, with a smile and a ball instead of a needle.</summary>
static class SyringeModel
{
    /// <summary>Draws a friendly syringe, with a smile and a ball instead of a needle.</summary>
    public static void Draw(MeshBuilder mesh, Colour juice)
    {
        DrawBarrel();
        DrawPlunger();
        DrawTip();
        DrawFace();

        void DrawBarrel()
        {
            mesh.Paint = juice.WithGloss(.9f);
            mesh.AddCylinder(new(0, .34f, 0), radius: .2f, height: .5f, edgeRadius: .06f, segments: 24);
            mesh.Paint = Palette.Milk;
            mesh.AddCylinder(new(0, .8f, 0), radius: .21f, height: .22f, edgeRadius: .04f, segments: 24);
            mesh.AddBox(0, 1.02f, 0, size: new(.62f, .09f, .26f), edgeRadius: .04f);
        }

        void DrawPlunger()
        {
            mesh.Paint = Palette.Milk;
            mesh.AddPole(radius: .06f, bottom: 1, top: 1.36f, segments: 8);
            mesh.AddCylinder(new(0, 1.34f, 0), radius: .19f, height: .09f, edgeRadius: .03f, segments: 20);
        }

        void DrawTip()
        {
            mesh.Paint = Palette.Milk;
            mesh.AddTaperedCylinder(new(0, .16f, 0), bottomRadius: .07f, topRadius: .16f, height: .2f, edgeRadius: .03f, segments: 16);
            mesh.Paint = Palette.Honey;
            mesh.AddSphere(new(0, .1f, 0), radius: .1f, detail: 4);
        }

        void DrawFace()
        {
            mesh.Paint = Palette.Night;
            mesh.ForBothSides(.075f, x => mesh.AddSphere(new(x, .66f, -.195f), radii: new(.03f, .04f, .02f), detail: 3));
            mesh.AddSmile(new(0, .57f, -.2f), halfWidth: .07f, thickness: .015f);
        }
    }
}
