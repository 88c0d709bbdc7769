using static Toybox.Toys.Motion.Tracks;

namespace Toybox.Toys.Playthings;

/// <summary>Model of a drum.</summary>
static class DrumModel
{
    /// <summary>Creates a drum.</summary>
    /// <param name="hasSticks">Whether the drum has two sticks, which play while the animator parameter "IsWorking" is true.</param>
    public static Toy Create(Colour shell, Colour trim, bool hasSticks)
    {
        var model = Bodywork.CreateStandingRig(mesh => DrawShell(mesh, radius: .75f, height: .85f, shell, trim, strings: true));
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
    public static void DrawShell(MeshBuilder mesh, float radius, float height, Colour shell, Colour trim, bool strings = false)
    {
        mesh.SetPaint(shell).AddRevolved(segments: 34, edgeRadius: .03f, new(0, .04f), new(radius, .04f), new(radius, height - .04f),
            new(0, height - .04f));
        mesh.SetPaint(Palette.Milk.WithGloss(.25f)).AddRevolved(new(0, height - .06f, 0), segments: 34, edgeRadius: .02f,
            new(0, 0), new(radius * .97f, 0), new(radius * .95f, .05f), new(0, .05f));
        foreach (float y in stackalloc[] { .06f, height - .07f })
            using (mesh.PushTransform(0, y, 0)) mesh.SetPaint(trim).AddFlatRing(radius + .01f, thickness: .06f, segments: 30);
        mesh.SetPaint(trim);
        if (mesh.Level == DetailLevel.Far || !strings) return;
        DrawStrings(mesh, radius, height);
    }

    static void DrawStrings(MeshBuilder mesh, float radius, float height)
    {
        int count = (int)(radius * 11);
        for (int i = 0; i < count; i++)
        {
            Vector2 low = Angle.Direction(i * 360f / count) * (radius + .02f);
            Vector2 top = Angle.Direction((i + .5f) * 360f / count) * (radius + .02f);
            Vector2 next = Angle.Direction((i + 1) * 360f / count) * (radius + .02f);
            mesh.AddTube(radius: .022f, segments: 4, new(low.X, .08f, low.Y), new(top.X, height - .1f, top.Y));
            mesh.AddTube(radius: .022f, segments: 4, new(top.X, height - .1f, top.Y), new(next.X, .08f, next.Y));
        }
    }

    /// <summary>Draws a drumstick or beater with a coloured tip.</summary>
    public static void DrawStick(MeshBuilder mesh, Vector3 from, Vector3 to, Colour tip)
    {
        mesh.SetPaint(Materials.VarnishedPine).AddTube(radius: .035f, segments: 7, from, to);
        mesh.SetPaint(tip).AddSphere(to, radius: .08f, detail: 4);
    }
}
