namespace Toybox.Toys.Tools;

/// <summary>3D model of a doctor's bag with a lid that opens.</summary>
static class DoctorsBagModel
{
    /// <summary>Creates a doctor's bag with a lid that opens.</summary>
    /// <param name="sign">Colour of the cross on the front.</param>
    public static Toy Create(Colour colour, Colour sign, string name)
    {
        const float Width = 1.6f;
        const float Depth = .85f;
        const float GripHeight = .42f;
        return CarryingCase.Create(name, DrawBag, DrawLid, hinge: (Y: .84f, Z: .4f), GripHeight);

        void DrawBag(MeshBuilder mesh)
        {
            mesh.Paint = colour.WithGloss(.5f);
            OpenBox.Draw(mesh, Width, height: .82f, Depth, thickness: .13f);
            using (mesh.PushTransform(0, .42f, -.43f)) DrawSign(mesh);
            DrawContents(mesh);
        }

        void DrawSign(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk;
            mesh.AddUprightDisc(radius: .27f, thickness: .05f, edgeRadius: .02f, segments: 24);
            mesh.Paint = sign;
            mesh.AddExtruded(new(0, 0, -.06f), Symbols.CreatePlus(mesh, halfWidth: .17f, thickness: .11f), thickness: .04f,
                edgeRadius: .015f);
        }

        static void DrawContents(MeshBuilder mesh)
        {
            mesh.Paint = Palette.Milk.WithGloss(.1f);
            mesh.AddCylinder(new(-.4f, .15f, 0), radius: .25f, height: .5f, edgeRadius: .04f, segments: 18);
            mesh.Paint = Palette.Poppy;
            mesh.AddCylinder(new(.1f, .15f, .1f), radius: .15f, height: .55f, edgeRadius: .05f, segments: 14);
            mesh.Paint = Palette.Honey;
            mesh.AddCylinder(new(.48f, .15f, -.05f), radius: .17f, height: .48f, edgeRadius: .05f, segments: 14);
        }

        void DrawLid(MeshBuilder mesh)
        {
            mesh.Paint = colour.Mix(Palette.Milk, .12f).WithGloss(.5f);
            mesh.AddStandingBox(new(Width + .06f, .22f, Depth + .07f), edgeRadius: .1f, steps: 3);
            mesh.Paint = Palette.Night;
            mesh.AddTube(radius: .05f, segments: 8,
                new(-.3f, .2f, 0), new(-.25f, GripHeight, 0), new(.25f, GripHeight, 0), new(.3f, .2f, 0));
            mesh.Paint = Palette.Honey;
            mesh.AddBox(0, .08f, -.46f, size: new(.2f, .18f, .08f), edgeRadius: .03f);
        }
    }
}
