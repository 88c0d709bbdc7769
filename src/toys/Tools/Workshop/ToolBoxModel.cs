namespace Toybox.Toys.Tools;

/// <summary>3D model of a toolbox with tools inside and a lid that opens.</summary>
static class ToolBoxModel
{
    /// <summary>Creates a toolbox with tools inside and a lid that opens.</summary>
    public static Toy Create(Colour colour)
    {
        const float GripHeight = .5f;
        return CarryingCase.Create("Tool box", DrawBoxAndContents, DrawLid, hinge: (Y: .76f, Z: .44f), GripHeight);

        void DrawBoxAndContents(MeshBuilder mesh)
        {
            DrawBox(mesh);
            DrawContents(mesh);
        }

        void DrawBox(MeshBuilder mesh)
        {
            mesh.Paint = colour;
            OpenBox.Draw(mesh, width: 1.9f, height: .75f, depth: .95f, thickness: .12f);
            mesh.Paint = Palette.Honey;
            mesh.ForBothSides(.5f, x => mesh.AddBox(x, .66f, -.5f, size: new(.16f, .26f, .08f), edgeRadius: .03f));
        }

        static void DrawContents(MeshBuilder mesh)
        {
            using (mesh.PushTransform(new Vector3(.2f, .3f, .1f), roll: 76, scale: .72f)) HammerModel.Draw(mesh, Palette.Honey);
            using (mesh.PushTransform(new Vector3(.65f, .45f, -.15f), roll: 80, scale: .7f)) ScrewdriverModel.Draw(mesh, Palette.Ocean);
            using (mesh.PushTransform(new Vector3(-.1f, .45f, .15f), roll: -74, scale: .6f)) SpannerModel.Draw(mesh, Palette.Lagoon);
        }

        void DrawLid(MeshBuilder mesh)
        {
            mesh.Paint = colour.Mix(Palette.Milk, .12f);
            mesh.AddStandingBox(new(1.96f, .28f, 1.02f), edgeRadius: .12f, steps: 3);
            mesh.Paint = Palette.Night;
            mesh.AddTube(radius: .06f, segments: 8,
                new(-.4f, .26f, 0), new(-.34f, GripHeight, 0), new(.34f, GripHeight, 0), new(.4f, .26f, 0));
        }
    }
}
