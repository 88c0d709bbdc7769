namespace Toybox.Toys.Playthings;

/// <summary>3D model of a music box dancer.</summary>
static class MusicBoxDancer
{
    /// <summary>Adds a music box dancer to the mesh.</summary>
    public static void Draw(MeshBuilder mesh)
    {
        Vector2[] pedestal = [new(0, 0), new(.14f, 0), new(.14f, .04f), new(0, .04f)];
        Vector2[] dress = [new(0, .02f), new(.22f, 0), new(.07f, .14f), new(.06f, .26f), new(0, .27f)];
        mesh.SetPaint(Palette.Honey).AddRevolved(segments: 18, edgeRadius: .02f, pedestal);
        mesh.SetPaint(Palette.Blossom).AddRevolved(new(0, .1f, 0), segments: 20, edgeRadius: .02f, dress);
        DrawHeadAndLimbs(mesh);
        DrawHairWithBun(mesh);
    }

    static void DrawHeadAndLimbs(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Straw.Mix(Palette.Carrot, .25f).WithGloss(.3f)).AddSphere(new(0, .44f, 0), radius: .085f, detail: 5);
        foreach (float side in Drawing.BothSides) DrawRaisedArm(side);
        // The dancer stands on one leg.
        mesh.AddPole(radius: .025f, bottom: .03f, top: .14f, segments: 5);

        void DrawRaisedArm(float side) =>
            mesh.AddTube(radius: .022f, segments: 5, new(side * .05f, .3f, 0), new(side * .12f, .45f, 0), new(side * .03f, .6f, 0));
    }

    static void DrawHairWithBun(MeshBuilder mesh)
    {
        mesh.SetPaint(Palette.Cocoa).AddSphere(new(0, .47f, .02f), radius: .085f, detail: 4);
        mesh.AddSphere(new(0, .56f, .02f), radius: .04f, detail: 3);
    }
}
