using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a drum, with parts that are also used for other instruments.</summary>
static class DrumModel
{
    /// <summary>Creates a drum.</summary>
    /// <param name="hasSticks">Whether the drum has two sticks, which play while the animator parameter "IsWorking" is true.</param>
    public static Toy Create(Colour shell, Colour trim, bool hasSticks)
    {
        const float Radius = .75f, Height = .85f;
        var model = ToyRig.Create(mesh =>
        {
            DrawShell(mesh, Radius, Height, shell, trim);
            if (mesh.Level != DetailLevel.Far) DrawCords(mesh.SetPaint(trim), Radius, Height);
        });
        var stick = Model.Create(mesh => DrawStick(mesh, new(.7f, .42f, -.1f), new(-.12f, .02f, 0), Palette.Poppy));
        if (hasSticks) model.AddLimbPair(Joint.ArmRight, Joint.Body, new(.3f, .93f, -.05f), stick);
        return Toy.CreateWorkingToy("Drum", model, seconds: 1,
        [
            Rotate(Joint.ArmRight, z: Beat(-26, cycles: 4)),
            Rotate(Joint.ArmLeft, z: Beat(26, cycles: 4, phase: .5f)),
            Squash(Joint.Body, Bounce(.02f, count: 8)),
        ]);
    }

    /// <summary>Draws the body of a drum: its shell, its drumhead and two rims.</summary>
    public static void DrawShell(MeshBuilder mesh, float radius, float height, Colour shellColour, Colour rimColour)
    {
        Vector2[] shell = [new(0, .04f), new(radius, .04f), new(radius, height - .04f), new(0, height - .04f)];
        Vector2[] drumhead = [new(0, 0), new(radius * .97f, 0), new(radius * .95f, .05f), new(0, .05f)];
        mesh.SetPaint(shellColour).AddRevolved(segments: 34, edgeRadius: .03f, shell);
        mesh.SetPaint(Palette.Milk.WithGloss(.25f)).AddRevolved(new(0, height - .06f, 0), segments: 34, edgeRadius: .02f, drumhead);
        mesh.Paint = rimColour;
        float[] rimHeights = [.06f, height - .07f];
        foreach (float y in rimHeights)
            using (mesh.PushTransform(0, y, 0)) mesh.AddFlatRing(radius + .01f, thickness: .06f, segments: 30);
    }

    // Adds cords that run in a zigzag between the two rims.
    static void DrawCords(MeshBuilder mesh, float drumRadius, float height)
    {
        float radius = drumRadius + .02f;
        int count = (int)(drumRadius * 11);
        for (int i = 0; i < count; i++)
        {
            var low = GetDirection(i).AtRadius(radius, .08f);
            var top = GetDirection(i + .5f).AtRadius(radius, height - .1f);
            var next = GetDirection(i + 1).AtRadius(radius, .08f);
            mesh.AddTube(radius: .022f, segments: 4, low, top);
            mesh.AddTube(radius: .022f, segments: 4, top, next);
        }

        Vector2 GetDirection(float index) => Angle.Direction(index * 360f / count);
    }

    /// <summary>Adds a drumstick or beater with a coloured tip to the mesh.</summary>
    public static void DrawStick(MeshBuilder mesh, Vector3 from, Vector3 to, Colour tip)
    {
        mesh.SetPaint(Materials.VarnishedPine).AddTube(radius: .035f, segments: 7, from, to);
        mesh.SetPaint(tip).AddSphere(to, radius: .08f, detail: 4);
    }
}
