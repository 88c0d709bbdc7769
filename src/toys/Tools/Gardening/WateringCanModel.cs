namespace Toybox.Toys.Tools;

/// <summary>3D model of a watering can.</summary>
static class WateringCanModel
{
    /// <summary>Adds a watering can to the mesh.</summary>
    /// <param name="rose">Colour of the rose (sprinkler head).</param>
    public static void Draw(MeshBuilder mesh, Colour colour, Colour rose)
    {
        DrawCan();
        using (mesh.PushTransform(new Vector3(-1.03f, .93f, 0), roll: 34)) DrawRose();
        DrawHandle();
        mesh.Paint = Palette.Milk;
        mesh.AddExtruded(new(.02f, .38f, -.535f), Garden.CreatePetals(mesh, 5, inner: .08f, outer: .2f), thickness: .05f, edgeRadius: .02f);

        void DrawCan()
        {
            mesh.Paint = colour;
            mesh.AddTaperedCylinder(bottomRadius: .55f, topRadius: .52f, height: .78f, edgeRadius: .08f, segments: 30);
            mesh.Paint = colour.Mix(Palette.Night, .35f);
            mesh.AddRevolved(new(.05f, .77f, 0), segments: 22, edgeRadius: .01f, new(0, 0), new(.3f, 0), new(0, .02f));
            mesh.Paint = colour;
            mesh.AddTube(segments: 10, t => .13f - .04f * t, new(-.45f, .25f, 0), new(-.8f, .55f, 0), new(-1.05f, .95f, 0));
        }

        void DrawRose()
        {
            mesh.Paint = rose;
            mesh.AddRevolved(segments: 22, edgeRadius: .03f, new(0, 0), new(.1f, 0), new(.27f, .18f), new(0, .2f));
            if (mesh.Level == DetailLevel.Far) return;
            mesh.Paint = Palette.Night;
            foreach (var direction in Angle.Directions(6))
                mesh.AddSphere(direction.AtRadius(.15f, .2f), radii: new(.025f, .012f, .025f), detail: 2);
        }

        void DrawHandle()
        {
            mesh.Paint = colour;
            mesh.AddTube(radius: .07f, segments: 8,
                new(-.3f, .74f, 0), new(-.22f, 1.18f, 0), new(.4f, 1.2f, 0), new(.82f, .85f, 0), new(.78f, .35f, 0), new(.5f, .22f, 0));
        }
    }
}
