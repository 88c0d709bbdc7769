namespace Toybox.Toys.Furniture;

/// <summary>3D model of a sofa or an armchair.</summary>
static class SofaModel
{
    /// <summary>Adds a sofa or an armchair to the mesh.</summary>
    /// <param name="places">Number of seats, for one figure each. 1 for an armchair.</param>
    public static void Draw(MeshBuilder mesh, int places, Colour cloth, Colour cushions)
    {
        const float PlaceWidth = 1.72f;
        float inside = places * PlaceWidth;
        float width = inside + 1;
        DrawFeet();
        DrawFrame();
        for (int i = 0; i < places; i++) DrawPlace(i);

        void DrawFeet()
        {
            mesh.Paint = Palette.Cocoa.WithGloss(.5f);
            mesh.ForFourCorners(width / 2 - .3f, .75f, (x, z) =>
                mesh.AddTaperedCylinder(new(x, 0, z), bottomRadius: .12f, topRadius: .17f, height: .24f, edgeRadius: .04f, segments: 10));
        }

        void DrawFrame()
        {
            mesh.Paint = cloth.WithGloss(.12f);
            mesh.AddStandingBox(0, .18f, 0, size: new(width - .1f, .42f, 2), edgeRadius: .18f, steps: 3);
            using (mesh.PushTransform(new Vector3(0, .3f, .78f), pitch: 5))
                mesh.AddStandingBox(new(width - .3f, 1.85f, .6f), edgeRadius: .28f, steps: 4);
            mesh.ForBothSides(width / 2 - .26f,
                x => mesh.AddStandingBox(x, .2f, -.06f, size: new(.56f, 1.2f, 2.02f), edgeRadius: .26f, steps: 4));
        }

        // Draws a seat. The outermost seats also have a loose cushion, and an armchair has one on the left.
        void DrawPlace(int index)
        {
            float x = (index - (places - 1) / 2f) * PlaceWidth;
            DrawSeatCushion(x);
            if (index == 0) DrawLooseCushion(x, side: -1);
            else if (index == places - 1) DrawLooseCushion(x, side: 1);
        }

        void DrawSeatCushion(float x)
        {
            mesh.Paint = cloth.Mix(Palette.Milk, .16f).WithGloss(.12f);
            mesh.AddStandingBox(x, .52f, -.18f, size: new(PlaceWidth - .03f, .34f, 1.62f), edgeRadius: .15f, steps: 3);
        }

        void DrawLooseCushion(float x, int side)
        {
            using (mesh.PushTransform(new Vector3(x + side * .18f, 1.3f, .3f), pitch: -72, yaw: side * -8))
                CushionModels.DrawCushion(mesh, cushions, size: .5f);
        }
    }
}
